import { SORT_TYPE_COUNT, VIEW_INDEX_SELF } from '../cards/bombCodes';
import type { BombCards } from '../cards/bombs/table/BombKind';
import { bombHand } from '../cards/bombs/table/bombHand';
import { sortDown } from '../cards/cards';
import { CardFan } from '../cards/widgets/hands/CardFan';
import { layOnTop, PlayedRow } from '../cards/widgets/hands/PlayedRow';
import { twoDecks } from '../cards/widgets/hands/steps';
import { call, fadeIn, moveTo, type Node, scaleTo, sequence, spawn } from '../engine';
import { MAX_HANDCARD_COUNT } from './common/GameMessage108';

/** Seconds between two cards of a deal, and for the flight of each. */
const beat = 0.1;
const WEST = 3;

/**
 * All cards of the table: the own hand, played cards, and open hands. It knows no rules, and reports every
 * change of the selection to the table.
 */
export class CardMgr108
  extends bombHand(CardFan, MAX_HANDCARD_COUNT, MAX_HANDCARD_COUNT)
  implements BombCards
{
  static override id = 'CardMgr108';
  protected override readonly step = twoDecks;
  /** Rows of played cards, by view. */
  outCardNode: Node[] = [];
  /** Open hands of the other players. */
  handNode0!: Node;
  handNode1!: Node;
  handNode3!: Node;
  /** Marks the shown hand as another player's. */
  m_pOtherHandsFlag!: Node;
  /** The card that flies to each place during a deal. */
  cardAni!: Node;
  /** The scene's order for a hand from the server. */
  m_nSortTag = SORT_TYPE_COUNT;

  get selfHandNode2() {
    return this.selfHandNode;
  }

  /** Shows a hand, dealt card by card or at once. Another player's hand is dark and can't be touched. */
  setSelfHandCards2(cards: readonly number[], count: number, animate = false, otherHand = false) {
    if (count > this.row.length) return console.error(`No room for a hand of ${count} cards`);
    this.stopDeal();
    this.selfHandNode.active = true;
    this.showHand(cards.slice(0, count), animate ? (place) => beat * (place + 1) : undefined);
    this.bSelfCardCanTouch = !animate && !otherHand;
    this.setGray(otherHand);
    if (otherHand) this.showPartnerCardFlag(true);
    if (animate) this.fly(cards.slice(0, count));
  }

  /** Shows an open hand. The own one is shown at its usual place. */
  set_ming_cards(view: number, cards: readonly number[], count: number) {
    if (view === VIEW_INDEX_SELF) return this.setSelfHandCards2(cards, count);
    const hand = [this.handNode0, this.handNode1, undefined, this.handNode3][view];
    if (!hand) return;
    hand.active = true;
    hand.getComponent(PlayedRow)!.show(cards.slice(0, count));
  }

  /** Shows the played cards of a view, the strongest first. */
  showOutCard(view: number, show: boolean, cards: readonly number[] = [], count = cards.length) {
    const row = this.outCardNode[view];
    if (!row) return console.error(`There is no view ${view}`);
    row.active = show;
    const played = cards.slice(0, count);
    sortDown(played);
    if (view === VIEW_INDEX_SELF) this.selfOutCards = show ? played : [];
    if (!show) return;
    const { slots } = row.getComponent(PlayedRow)!;
    row.getComponent(PlayedRow)!.show(played, view === WEST ? Math.max(0, slots.length - count) : 0);
    layOnTop(row);
  }

  hideAllCard() {
    for (const view of this.outCardNode.keys()) this.showOutCard(view, false);
  }

  /** Removes played cards; the rest keeps its order. */
  delSelectCard(cards: readonly number[]): number[] {
    const rest = this.handWithout(cards);
    this.setSelfHandCards2(rest, rest.length);
    return [];
  }

  /** Allows touches. The first turn may come during the deal, which then ends at once. */
  override setSelfHandCardCanTouch(on: boolean) {
    const hand = this.handCardsData;
    if (on && hand.some((_, place) => !this.isShown(place))) this.setSelfHandCards2(hand, hand.length);
    super.setSelfHandCardCanTouch(on);
  }

  getCanTouch() {
    return this.bSelfCardCanTouch;
  }

  setSortTag(order: number) {
    this.m_nSortTag = order;
  }

  showPartnerCardFlag(on: boolean) {
    this.m_pOtherHandsFlag.active = on;
  }

  /** Shows or hides the own hand. A hidden one is emptied. */
  ShowHandNode2(show: boolean) {
    this.selfHandNode.active = show;
    if (show) return;
    this.stopDeal();
    this.showHand([]);
  }

  /** Marks touched cards with a golden edge, which is visible beside the thumb. */
  protected override shade(card: Node, on: boolean) {
    card.child('slide').active = on;
  }

  private stopDeal() {
    this.cardAni.stopAllActions();
    this.cardAni.active = false;
  }

  private fly(cards: readonly number[]) {
    const { cardAni, selfHandNode } = this;
    const flights = cards.map((card, place) => {
      const { x, height } = this.row[place];
      const start = call(() => {
        this.dress(cardAni, card);
        cardAni.setPosition(0, 0);
        cardAni.scale = 0.3;
        cardAni.opacity = 0;
      });
      const land = moveTo(beat, selfHandNode.x + x, selfHandNode.y + height / 2);
      return sequence(start, spawn(land, fadeIn(beat), scaleTo(beat, 0.6)));
    });
    cardAni.active = true;
    cardAni.runAction(
      sequence(
        ...flights,
        call(() => this.stopDeal()),
      ),
    );
  }

  // Scripts may call these names; the client itself needs none of them.
  setCanTouch(on: boolean) {
    this.setSelfHandCardCanTouch(on);
  }
}
