import { digits } from '../../../art/digits';
import {
  Component,
  DigitLabel,
  delay,
  easeOut,
  fadeIn,
  fadeOut,
  moveTo,
  type Node,
  type NodeData,
  part,
  sequence,
  spawn,
  use,
} from '../../../engine';

const height = 100;

/** Seconds in which an amount appears, stays and fades. */
type Times = readonly [appears: number, stays: number, fades: number];

/** Lets a node rise to its parent's place, and fade. */
export function riseUp(node: Node, [appears, stays, fades]: Times = [0, 2, 2]) {
  node.stopAllActions();
  node.setPosition(0, -height);
  node.opacity = 0;
  const coming = spawn(fadeIn(appears), moveTo(0.5, 0, 0).eased(easeOut));
  node.runAction(sequence(coming, delay(stays), fadeOut(fades)));
}

/** What a play or a hand has brought a player, or cost them: an amount that rises at the seat, and fades. */
export class RisingAmount extends Component {
  static override id = 'RisingAmount';
  label!: DigitLabel;

  override onLoad() {
    this.clear();
  }

  show(amount: number, times?: Times) {
    const { label } = this;
    label.digits = digits(amount > 0 ? 'gain' : 'loss');
    label.text = amount > 0 ? `+${amount}` : amount;
    const room = this.node.width || Infinity;
    label.node.scale = Math.min(1, room / label.node.width);
    riseUp(label.node, times);
  }

  clear() {
    const { node } = this.label;
    node.stopAllActions();
    node.opacity = 0;
  }
}

/** The amounts of all seats, at these places. Where a place has a width, longer amounts shrink to it. */
export const risingAmounts = (places: readonly NodeData[]) =>
  places.map(
    (place, view): NodeData => ({
      ...place,
      name: `gain${view}`,
      components: [use(RisingAmount, { label: part(DigitLabel, 'amount') })],
      children: [
        { name: 'amount', anchor: place.anchor, components: [use(DigitLabel, { digits: digits('gain') })] },
      ],
    }),
  );
