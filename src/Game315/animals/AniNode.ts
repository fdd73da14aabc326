import { MSG_CLICK_ANI_EVENT, MSG_DOWN_START_ANI_EVENT } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import {
  Component,
  delay,
  easeInOut,
  type Finger,
  type Node,
  repeatForever,
  rotateTo,
  type Sprite,
  scaleTo,
  sequence,
} from '../../engine';
import { head } from '../art/portraits';
import { g_GameData } from '../common/GameClientData315';
import { ZodiacEnum } from '../common/GameMessage315';

/** Seconds until the mallet lands, and for which the animal then looks hurt. */
const LANDING = 0.1;
const HURT = 0.4;

/** The breathing of an animal. Each has a speed of its own. */
function breath() {
  const seconds = 0.6 + 0.4 * Math.random();
  const move = (x: number, y: number) => scaleTo(seconds, x, y).eased(easeInOut);
  return repeatForever(sequence(move(1.015, 0.965), move(1, 1)));
}

/** Leans the head to one side for a while, then to the other. */
function look() {
  const side = Math.random() < 0.5 ? -4 : 4;
  const lean = (to: number) => sequence(delay(0.5 + Math.random()), rotateTo(0.4, to).eased(easeInOut));
  return repeatForever(sequence(lean(side), lean(-side)));
}

/** An animal that stands in its hole for some seconds. */
export abstract class AniNode extends Component {
  abstract readonly mark_id: number;
  m_pHoleNum = 0;
  body!: Node;
  head!: Sprite;
  private endStanding: (() => void) | null = null;
  private endWincing: (() => void) | null = null;

  override onLoad() {
    for (const type of ['touchend', 'touchcancel']) this.node.on(type, this.tap, this);
  }

  /** A hidden animal stops its timers. */
  override onDisable() {
    this.KillUnschedule();
    this.rest();
    g_GameData.m_bStandAni[this.m_pHoleNum][this.mark_id] = false;
  }

  PlayAnimate(clip: string, _target: object | null, _selector: null, seconds: number) {
    if (clip.endsWith('hit')) this.wince();
    else this.stand(seconds);
  }

  StopStandAni() {
    if (!this.endStanding) return;
    this.node.active = false;
    NotificationCenter.postNotification(MSG_DOWN_START_ANI_EVENT, this.mark_id, this.m_pHoleNum);
  }

  KillUnschedule() {
    this.endStanding?.();
    this.endWincing?.();
    this.endStanding = this.endWincing = null;
  }

  private stand(seconds: number) {
    this.node.active = true;
    this.KillUnschedule();
    this.wake();
    this.endStanding = this.after(Math.max(1, seconds), () => this.StopStandAni());
  }

  /** Shows the pain of a hit. An animal that is not standing in its hole shows nothing. */
  private wince() {
    if (!this.node.active) return;
    this.endWincing?.();
    this.endWincing = this.after(LANDING, () => {
      this.rest();
      this.head.picture = head(this.mark_id, 'hit');
      this.body.runAction(sequence(scaleTo(0.05, 1.08, 0.82), delay(0.07), scaleTo(0.12, 1)));
      this.endWincing = this.after(HURT, () => this.wake());
    });
  }

  private wake() {
    this.rest();
    this.head.picture = head(this.mark_id);
    this.body.runAction(breath());
    this.head.node.runAction(look());
  }

  private rest() {
    for (const node of [this.body, this.head.node]) node.stopAllActions();
    this.body.scale = 1;
    this.head.node.rotation = 0;
  }

  /** Hits the animal by hand, which ends the auto mode. */
  private tap({ isLifted }: Finger) {
    if (!isLifted) return;
    g_GameData.m_bAutoPlay = false;
    NotificationCenter.postNotification(MSG_CLICK_ANI_EVENT, this.mark_id, this.m_pHoleNum);
  }
}

/** A class for each animal, "AniNode_0" to "AniNode_11". */
export const aniNodes = Array.from({ length: ZodiacEnum.Zodiac_count }, (_, animal) => {
  return class extends AniNode {
    static override id = `AniNode_${animal}`;
    readonly mark_id = animal;
  };
});
