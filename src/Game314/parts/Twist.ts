import { fill } from '../../base/record';
import { type Concern, reader } from '../../table/Concern';
import { AudioUtils314 } from '../AudioUtils314';
import {
  CheckBoxEnum,
  SUB_C_PLAY_ANI_STOP,
  SUB_C_PLAY_NIU_YI_NIU,
  struct_ani_stop,
  struct_play_niu,
} from '../common/GameMessage314';
import type { GameScene314 } from '../GameScene314';

const BALLS = 15;
const COLOURS = 5;
const TUMBLE_SECONDS = 5.5;

/**
 * The course of a twist, from the knob to the ball in the door. The server sends the prize after that. The
 * twist goes on while a lost connection is restored.
 */
export class Twist implements Concern {
  private stopTumble = () => {};
  /** Whether the server still has to hear that the ball has dropped. The prize waits for that. */
  private isToReport = false;

  constructor(private readonly scene: GameScene314) {}

  readonly plays = {
    [SUB_C_PLAY_NIU_YI_NIU]: reader(struct_play_niu, ({ int_chair_id }) => {
      if (this.scene.isOwn(int_chair_id)) this.tumble();
    }),
  };
  readonly obeys = {
    扭: () => this.ask(),
    chekLuck: () => {
      this.scene.m_pCheckBoxLuck.isChecked = true;
    },
  };

  load() {
    this.scene.m_pBtnNYN.interactable = false;
    this.scene.m_pBallDownNode.clip.on('finished', this.tellDrop, this);
  }

  /** Reports after a lost line. */
  refresh() {
    if (this.isToReport) this.report();
  }

  /** Asks for a twist and locks the knob until the server unlocks it. */
  private ask() {
    const { scene } = this;
    if (!scene.mayPlayNow) return;
    scene.m_pBtnNYN.interactable = false;
    if (!scene.m_pCheckBoxLuck.isChecked) return;
    const twist = { play_level: CheckBoxEnum.CheckBoxLuck, int_chair_id: scene.get_self_chair_id() };
    scene.sendPlay(SUB_C_PLAY_NIU_YI_NIU, fill(struct_play_niu, twist));
  }

  private tumble() {
    this.stopTumble();
    this.scene.purse.settle();
    this.scene.m_pBallAniNode.playTestAni(BALLS);
    this.stopTumble = this.scene.after(TUMBLE_SECONDS, () => this.drop());
  }

  private drop() {
    const { m_pBallAniNode: box, m_pBallDownNode: ball } = this.scene;
    box.playBallAniStop();
    ball.changeBallColor(Math.floor(COLOURS * Math.random()));
    ball.node.active = true;
    ball.clip.play('BallDownClip');
    AudioUtils314.playMusic('drop');
  }

  private tellDrop() {
    const { scene } = this;
    scene.after(0.1, () => {
      scene.m_pBallDownNode.node.active = false;
    });
    this.report();
  }

  private report() {
    const end = fill(struct_ani_stop, { int_chair_id: this.scene.get_self_chair_id() });
    this.isToReport = !this.scene.sendPlay(SUB_C_PLAY_ANI_STOP, end);
  }
}
