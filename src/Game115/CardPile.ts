import { Component, type Label, type Node } from '../engine';

/** From so many cards on a pile is thicker, and held by another strap. */
const thickerFrom = [2, 5, 8, 11, 16];
const strongerFrom = [2, 3, 8, 11, 16];

const levelOf = (steps: readonly number[], count: number) => steps.filter((from) => count >= from).length;

/** Equal cards of a hand that lie on each other, and how many they are. */
export class CardPile extends Component {
  static override id = 'CardPile115';
  /** From the thinnest and the weakest on. */
  cardHou: Node[] = [];
  cardColor: Node[] = [];
  cardNum!: Label;
  /** 张, after the number. */
  unit!: Label;
  /** What each strap is written on with. */
  inks: number[] = [];

  /** A single card has neither strap nor number. */
  setCardTop(count: number): void {
    const strength = levelOf(strongerFrom, count);
    show(this.cardHou, levelOf(thickerFrom, count));
    show(this.cardColor, strength);
    const { node } = this.cardNum;
    node.active = strength > 0;
    if (!node.active) return;
    this.cardNum.text = count;
    // Number and word stand together in the middle of what the next pile leaves free.
    node.x = count > 9 ? -10 : -20;
    this.cardNum.color = this.unit.color = this.inks[strength - 1];
  }
}

function show(nodes: readonly Node[], level: number) {
  for (const [i, node] of nodes.entries()) node.active = i === level - 1;
}
