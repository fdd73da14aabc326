import { Component, type Label, type Node } from '../engine';

/** Numbers of cards from which a pile is thicker, and from which it has another strap. */
const thickerFrom = [2, 5, 8, 11, 16];
const strongerFrom = [2, 3, 8, 11, 16];

const levelOf = (steps: readonly number[], count: number) => steps.filter((from) => count >= from).length;

/** A pile of equal cards in the hand, with their number. */
export class CardPile extends Component {
  static override id = 'CardPile115';
  /** Pictures from the thinnest pile on, and from the weakest strap on. */
  cardHou: Node[] = [];
  cardColor: Node[] = [];
  cardNum!: Label;
  /** The word 张 after the number. */
  unit!: Label;
  /** Text colour for each strap. */
  inks: number[] = [];

  /** Shows the number of cards. A single card has neither strap nor number. */
  setCardTop(count: number) {
    const strength = levelOf(strongerFrom, count);
    show(this.cardHou, levelOf(thickerFrom, count));
    show(this.cardColor, strength);
    const { node } = this.cardNum;
    node.active = strength > 0;
    if (!node.active) return;
    this.cardNum.text = count;
    // Number and word are centred together in the part that the next pile leaves visible.
    node.x = count > 9 ? -10 : -20;
    this.cardNum.color = this.unit.color = this.inks[strength - 1];
  }
}

function show(nodes: readonly Node[], level: number) {
  for (const [i, node] of nodes.entries()) node.active = i === level - 1;
}
