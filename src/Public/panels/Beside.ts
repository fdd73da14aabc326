import { Button, type Finger } from '../../engine';

/** Seconds after which a finger rests there. */
const longest = 1;
/** The most that one frame adds to a touch. Longer ones bring time from before it, as after the page was hidden. */
const longestFrame = 0.25;

/**
 * The screen beside a panel. Only a short touch that begins there presses it: people hold a phone in both hands, and a
 * thumb at its edge is lifted sooner or later. Meanwhile the other hand's touches count.
 */
export class Beside extends Button {
  static override id = 'Beside';
  /** The seconds for which each finger has been down. */
  private readonly ages = new Map<Finger, number>();

  override onEnable() {
    super.onEnable();
    // A button follows its first finger alone.
    for (const type of ['touchstart', 'touchend', 'touchcancel']) {
      this.node.off(type, undefined, this);
      this.node.on(type, this.follow, this);
    }
  }

  override onDisable() {
    super.onDisable();
    this.ages.clear();
  }

  override update(dt: number) {
    for (const [finger, age] of this.ages) this.ages.set(finger, age + Math.min(dt, longestFrame));
  }

  private follow(finger: Finger) {
    if (finger.type === 'touchstart') {
      if (finger.origin === this.node) this.ages.set(finger, 0);
      return;
    }
    const isShort = (this.ages.get(finger) ?? longest) < longest;
    this.ages.delete(finger);
    if (!isShort || finger.type !== 'touchend') return;
    // Two fingers that are lifted together press once.
    this.ages.clear();
    this.press();
  }
}
