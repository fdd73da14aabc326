import {
  Component,
  delay,
  easeIn,
  fadeIn,
  fadeOut,
  hide,
  moveTo,
  type Point,
  place,
  scaleTo,
  sequence,
  show,
  spawn,
} from '../engine';
import { FishAudioUtils } from './FishAudioUtils';

/** A treasure that comes out of the water, is shown for a moment, and flies to the player who caught it. */
export abstract class Flight extends Component {
  init() {
    this.node.visible = false;
  }

  protected fly(from: Point, to: Point) {
    FishAudioUtils.playMusic('treasure');
    this.node.stopAllActions();
    this.node.scale = 0.4;
    this.node.runAction(
      sequence(
        place(from.x, from.y),
        show(),
        spawn(fadeIn(0.1), scaleTo(0.25, 1)),
        delay(1.2),
        spawn(moveTo(0.6, to.x, to.y).eased(easeIn), scaleTo(0.6, 0.4)),
        fadeOut(0.15),
        hide(),
      ),
    );
  }
}
