import { call, type Node, scaleTo, sequence } from '../../../engine';

/** Turns a card over in place; `dress` sets its other side. */
export function turnCard(card: Node, dress: () => void) {
  card.stopAllActions();
  card.runAction(sequence(scaleTo(0.1, 0, 1), call(dress), scaleTo(0.1, 1)));
}
