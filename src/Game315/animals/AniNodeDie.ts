/*
 * Shows a short burst on its own node: it grows, stays, fades out and then switches the node off.
 */
import { Component, call, delay, easeOut, fadeTo, scaleTo, sequence } from '../../engine';

/** The puff of dust where an animal was caught. */
export class AniNodeDie extends Component {
  static override id = 'AniNodeDie';

  PlayAnimate(_clip: string, _target: null, _selector: null) {
    const { node } = this;
    node.active = true;
    // Otherwise a sequence still running would go on fading and hide the new puff.
    node.stopAllActions();
    node.opacity = 255;
    node.scale = 0.4;
    const vanish = call(() => {
      node.active = false;
    });
    node.runAction(sequence(scaleTo(0.16, 1).eased(easeOut), delay(0.35), fadeTo(0.3, 0), vanish));
  }
}
