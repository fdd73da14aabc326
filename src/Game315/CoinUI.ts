import {
  Component,
  delay,
  easeIn,
  easeOut,
  moveTo,
  type Point,
  place,
  removeSelf,
  sequence,
  show,
} from '../engine';

/** A coin that flies from the hole to the player who won it. */
export class CoinUI extends Component {
  static override id = 'CoinUI';

  PlayAnimate(start: Point, end: Point, _clip: string, _target: null, _selector: null, wait: number) {
    const { node } = this;
    node.visible = false;
    node.runAction(
      sequence(
        delay(wait),
        place(start.x, start.y),
        show(),
        moveTo(0.18, start.x, start.y + 46).eased(easeOut),
        moveTo(0.6, end.x, end.y).eased(easeIn),
        removeSelf(),
      ),
    );
  }
}
