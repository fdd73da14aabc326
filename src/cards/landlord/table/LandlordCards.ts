import type { Node } from '../../../engine';
import { CardFan } from '../../widgets/hands/CardFan';
import { layOnTop, PlayedRow } from '../../widgets/hands/PlayedRow';
import { turnCard } from './turnCard';

/** Number of cards that the deal gives each player. */
const dealtHand = 17;

/**
 * The cards of a landlord table: the own hand, the played cards, and the bottom cards. It knows no rules, and
 * reports every change of the selection to the table.
 */
export abstract class LandlordCards extends CardFan {
  /** Rows of played cards, by view. */
  outCardNode: Node[] = [];
  dipaiNode!: Node;
  /** The nodes for cards in these rows, by view. */
  outCardArr: (readonly Node[])[] = [];
  dipaiCardArr: Node[] = [];
  /** Whether the table has picked a line from the selection. It does so once in each. */
  canJumpLine = false;

  override onLoad() {
    super.onLoad();
    this.outCardArr = this.outCardNode.map((node) => node.children);
    this.dipaiCardArr = [...this.dipaiNode.children];
    this.resetCardTopback();
  }

  /** Shows the own hand, or deals it card by card from the right. */
  setSelfHandCards(cards: readonly number[], count: number, animate = false) {
    if (cards.length > this.row.length) return console.error(`No room for a hand of ${cards.length} cards`);
    this.showHand(cards.slice(0, count), animate ? (place) => 0.02 * (cards.length - place) : undefined);
  }

  override lowerAll(atOnce: boolean) {
    super.lowerAll(atOnce);
    this.canJumpLine = false;
  }

  /** A touch that finds no card raised begins a new selection. */
  protected override keepChoice() {
    const canJumpLine = this.canJumpLine && this.getSelectCard().length > 0;
    this.canJumpLine = canJumpLine;
    const bringBack = super.keepChoice();
    return () => {
      bringBack();
      this.canJumpLine = canJumpLine;
    };
  }

  /** Prepares a hint: lowers all cards, or only deselects those that are down already. */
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
    // Short plays on the right side end where a full line of ten does.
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

  // Scripts may call these names; the client itself needs none of them.
  /** Sets the cards of the hand without drawing them. */
  setCardData(cards: readonly number[], count: number) {
    this.handCardsData = cards.slice(0, count);
  }
  /** Shows the bottom cards in reverse order, the last dealt card first. */
  showDipaiCards(show: boolean, flip: boolean, cards: readonly number[]) {
    this.dipaiNode.active = show;
    if (cards.length > this.dipaiCardArr.length) return console.error(`No room for ${cards.length} cards`);
    if (!show) return;
    [...cards].reverse().forEach((byte, i) => {
      const card = this.dipaiCardArr[i];
      if (flip) turnCard(card, () => this.dress(card, byte));
      else this.dress(card, byte);
    });
  }
  /** Shows the dealt hand face down. */
  setOnloadCard17(manager: LandlordCards = this) {
    manager.lowerAll(true);
    manager.row.forEach((card, place) => {
      card.active = place < manager.row.length - 3;
      manager.dress(card);
    });
    manager.spread(dealtHand);
  }
}
