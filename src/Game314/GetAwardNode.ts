/*
 * Shows one prize in a popup: `SetAwardInfo` fills in picture and amount, and the confirm button
 * closes it.
 */
import {
  AnimationPlayer,
  Component,
  type DigitLabel,
  type Node,
  repeatForever,
  rotateBy,
  type Sprite,
} from '../engine';
import { Popup } from '../Public/Popup';
import { AudioUtils314 } from './AudioUtils314';
import { prizePicture } from './art/atlas314';
import { AwardTypeEnum } from './common/GameMessage314';

/** Shows what was won, until the player has seen it. */
export class GetAwardNode extends Component {
  static override id = 'GetAwardNode';
  m_pFontAward!: DigitLabel;
  m_pImageAward!: Sprite;
  m_pAniBg!: Node;
  rays!: Node;

  get clip() {
    return this.m_pAniBg.getComponent(AnimationPlayer)!;
  }

  SetAwardInfo(type: number, amount: number) {
    const picture = prizePicture(type);
    // An unknown type keeps the former picture but blanks the amount. Otherwise 100 gold reads
    // 'x100', and a Vip prize of 3 'VIP3'.
    if (picture) this.m_pImageAward.picture = picture;
    const sign = type === AwardTypeEnum.Award_Vip ? 'VIP' : 'x';
    this.m_pFontAward.text = picture ? `${sign}${amount}` : '';
  }

  OnClickConfirm() {
    AudioUtils314.playBtnClick();
    this.part(Popup).close();
  }

  override onEnable() {
    this.rays.runAction(repeatForever(rotateBy(24, 360)));
  }

  /**
   * The turning never ends by itself, so without this each showing would add another.
   */
  override onDisable() {
    this.rays.stopAllActions();
  }
}
