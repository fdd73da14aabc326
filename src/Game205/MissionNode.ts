import {
  Component,
  easeIn,
  easeOut,
  Label,
  moveTo,
  type Node,
  type PictureSource,
  type Point,
  Sprite,
  scaleTo,
  spawn,
} from '../engine';
import type { MissionInfo2 } from '../mahjong/tableRecords';
import { kit } from './kit';

/** Seconds after which the popup goes by itself. */
const shownFor = 5;

/** What the hand's missions pay. It comes out of the mission button and goes back into it. */
export class MissionNode extends Component {
  static override id = 'MissionNode';
  m_pImgBack!: Node;
  m_pFanAtlas!: PictureSource;
  m_vBig: Point = { x: 0, y: 0 };
  m_vSmall: Point = { x: 0, y: 0 };

  override onLoad(): void {
    const { node } = this;
    this.m_vBig = { x: node.x, y: node.y };
    this.findButton();
    node.setPosition(this.m_vSmall.x, this.m_vSmall.y);
    node.scale = 0;
  }

  SetMissionInfo2({ nTSJGift, nZAGGift, nTQXGift }: MissionInfo2): void {
    this.showGift(0, 'shuangji', nTSJGift);
    this.showGift(1, 'ziangang', nZAGGift);
    this.showGift(2, 'qixing', nTQXGift);
  }

  ShowLayer(show: boolean): void {
    const { node } = this;
    node.active = true;
    node.stopAllActions();
    this.unschedule(this.leave);
    this.findButton();
    const { x, y } = show ? this.m_vBig : this.m_vSmall;
    const ease = show ? easeOut : easeIn;
    node.runAction(spawn(moveTo(0.2, x, y).eased(ease), scaleTo(0.2, show ? 1 : 0).eased(ease)));
    if (show) this.scheduleOnce(this.leave, shownFor);
  }

  onClickEvent(): void {
    kit.sounds.playMusic('btn');
    this.ShowLayer(false);
  }

  private leave(): void {
    this.ShowLayer(false);
  }

  /** The button keeps to the screen's edge, so its place is not the same for ever. */
  private findButton(): void {
    const button = this.node.parent?.find('ButtonMission');
    button?.realign();
    if (button) this.m_vSmall = { x: button.x, y: button.y };
  }

  private showGift(cell: number, frame: string, gift: number): void {
    const back = this.m_pImgBack.child(`ImageMBack${cell}`);
    back.active = gift > 0;
    back.child(`ImageMission${cell}`).getComponent(Sprite)!.picture = this.m_pFanAtlas(frame);
    back.child(`TextGift${cell}`).getComponent(Label)!.text = gift;
  }
}
