import type { Node } from '../../../engine';
import { CardFan } from '../../widgets/hands/CardFan';
import { layOnTop, PlayedRow } from '../../widgets/hands/PlayedRow';
import { turnCard } from './turnCard';

/** Of the hand that the deal gives each player. */
const dealtHand = 17;

/**
 * All cards of a table where one plays against the others: the own hand, what was played, and the cards at
 * the bottom of the deal. It judges nothing and tells the table of every change of the selection.
 */
export abstract class LandlordCards extends CardFan {
  /** By view. */
  outCardNode: Node[] = [];
  dipaiNode!: Node;
  /** By view, the places for cards. */
  outCardArr: (readonly Node[])[] = [];
  dipaiCardArr: Node[] = [];
  /** The table has completed the selection once; it does so again when all cards have been lowered. */
  canJumpLine = false;

  override onLoad() {
    super.onLoad();
    this.outCardArr = this.outCardNode.map((node) => node.children);
    this.dipaiCardArr = [...this.dipaiNode.children];
    this.resetCardTopback();
  }

  /** Deals the cards one by one from the right, or shows them at once. */
  setSelfHandCards(cards: readonly number[], count: number, animate = false) {
    if (cards.length > this.row.length) return console.error(`No room for a hand of ${cards.length} cards`);
    this.showHand(cards.slice(0, count), animate ? (place) => 0.02 * (cards.length - place) : undefined);
  }

  /** Replaces what the hand holds without drawing it. */
  setCardData(cards: readonly number[], count: number) {
    this.handCardsData = cards.slice(0, count);
  }

  override clearAllCardUp() {
    super.clearAllCardUp();
    if (this.bSelfCardCanTouch) this.canJumpLine = false;
  }

  override clearAllCardUpEx() {
    super.clearAllCardUpEx();
    if (this.bSelfCardCanTouch) this.canJumpLine = false;
  }

  /** Before a hint: puts all cards down, or only forgets the choice of those that are down already. */
  clearAllCard_Hint(atOnce: boolean) {
    this.unshade();
    if (!this.bSelfCardCanTouch) return;
    this.row.forEach((card, place) => {
      if (card.active && (atOnce || card.y === 0)) this.setRaised(place, false, true);
    });
    this.canJumpLine = false;
  }

  showOutCard(view: number, show: boolean, cards: readonly number[] = []) {
    const row = this.outCardNode[view];
    if (!row) return console.error(`There is no view ${view}`);
    row.active = show;
    // Short plays on the right end where their first line of ten does.
    const isShortOnRight = view === 0 && cards.length < 10;
    if (!show) return;
    row.getComponent(PlayedRow)!.show(cards, isShortOnRight ? 10 - cards.length : 0);
    layOnTop(row);
  }

  hideAllCard() {
    for (const row of this.outCardNode) row.active = false;
  }

  setTopCard(cards: readonly number[]) {
    this.dipaiCardArr.forEach((card, i) => {
      card.active = true;
      this.dress(card, cards[i]);
    });
  }

  resetCardTopback(manager: LandlordCards = this) {
    for (const card of manager.dipaiCardArr) manager.dress(card);
  }

  /** As the deal leaves them: the last card first. */
  showDipaiCards(show: boolean, flip: boolean, cards: readonly number[]) {
    this.dipaiNode.active = show;
    if (cards.length > this.dipaiCardArr.length) return console.error(`No room for ${cards.length} cards`);
    if (!show) return;
    [...cards].reverse().forEach((byte, i) => {
      const card = this.dipaiCardArr[i]!;
      if (flip) turnCard(card, () => this.dress(card, byte));
      else this.dress(card, byte);
    });
  }

  /** A hand that has been dealt and not yet been looked at. */
  setOnloadCard17(manager: LandlordCards = this) {
    manager.lowerAll(true);
    manager.row.forEach((card, place) => {
      card.active = place < manager.row.length - 3;
      manager.dress(card);
    });
    manager.spread(dealtHand);
  }
}
