import { Button, type Finger } from '../../engine';
import { Popup } from '../Popup';

/** Seconds after which a finger rests there. */
const longest = 1;

/**
 * The screen beside a panel. Only a short touch that begins there presses it: people hold a phone in both hands, and a
 * thumb at its edge is lifted sooner or later. Meanwhile the other hand's touches count.
 */
export class Beside extends Button {
  static override id = 'Beside';

  protected override released(finger: Finger) {
    finger.stopped = true;
    const isShort = finger.type === 'touchend' && finger.age < longest;
    if (isShort && finger.origin === this.node && this.part(Popup).isOpen) this.press();
  }
}
