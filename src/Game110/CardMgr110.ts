import { LandlordCards } from '../cards/landlord/table/LandlordCards';
import { PlayedRow } from '../cards/widgets/hands/PlayedRow';
import type { Node } from '../engine';
import { g_GameData } from './logic/GameClientData110';

/** Longest row of the opponent's cards: alone, and beside the cards that were not dealt. */
const alone = 444;
const besideOthers = 243;
/** Number of cards that are not dealt. */
const FREE = 9;

/** All cards of the two-player table, including the opponent's hand. */
export default class CardMgr110 extends LandlordCards {
  static override id = 'CardMgr110';
  otherHandNode!: Node;
  freeHandNode!: Node;
  private otherCardCount = 0;

  override onLoad() {
    super.onLoad();
    this.hideFreeCard();
  }

  /** Shows the opponent's hand. A card 0 lies face down. */
  setOtherHandCards(cards: readonly number[], count: number, animate = false) {
    const row = rowAt(this.otherHandNode);
    if (cards.length > row.slots.length) return console.error(`No room for ${cards.length} cards`);
    this.otherCardCount = count;
    if (animate) row.deal(cards.slice(0, count));
    else row.show(cards.slice(0, count));
  }

  resetOtherHand(row = this.otherHandNode) {
    rowAt(row).show([]);
  }

  getOtherCardNum() {
    return this.otherCardCount;
  }

  /** Darkens the opponent's first cards. */
  setOtherGray(count: number) {
    for (const [i, card] of this.otherHandNode.children.entries()) card.child('shadow').active = i < count;
  }

  reSetOtherGray() {
    this.setOtherGray(0);
  }

  setFreeHandCards(cards: readonly number[], offset: number, animate = false) {
    const free = cards.slice(offset, offset + FREE);
    const row = rowAt(this.freeHandNode);
    if (animate) row.deal(free);
    else row.show(free);
    this.makeRoom(true);
  }

  hideFreeCard() {
    rowAt(this.freeHandNode).show([]);
    this.makeRoom(false);
  }

  protected override showCard(place: number) {
    super.showCard(place);
    this.ringMarkedCard();
  }

  /** Shows a ring on the card that decided who was asked first. */
  ringMarkedCard() {
    const { m_bRandCard: marked } = g_GameData;
    for (const [place, card] of this.row.entries()) {
      card.child('yuan').active = marked !== 0 && (this.handCardsData[place] & 0xff) === marked;
    }
  }

  private makeRoom(forFreeCards: boolean) {
    rowAt(this.otherHandNode).fit(forFreeCards ? besideOthers : alone);
    this.child('Text_Tip').active = forFreeCards;
  }

  // Scripts may call these names; the client itself needs none of them.
  getSelfCardsNum() {
    return this.row.filter(({ active }) => active).length;
  }
}

const rowAt = (node: Node) => node.getComponent(PlayedRow)!;
