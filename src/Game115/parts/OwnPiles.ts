/*
 * Chooses between two layouts of the own hand and keeps the order of its cards. New hands are laid
 * by deal(), later states come through update(), which lays the cards again only if something
 * differs. Both update() and sort() end in lay(), which reads the sort tag from the card manager,
 * so the tag has to be set before.
 */
import { SORT_TYPE_A, SORT_TYPE_COUNT } from '../../cards/bombCodes';
import type { OwnCards } from '../../cards/bombs/table/BombKind';
import { sameCards } from '../../cards/bombs/table/parts/Tricks';
import type { Concern } from '../../table/Concern';
import { MOST_WITHOUT_BOMB } from '../common/GameDefine115';
import { m_Logic } from '../common/GameLogic115';
import type { GameScene115 } from '../GameScene115';

/** Shows the own hand: in piles while it contains a bomb, later card by card. */
export class OwnPiles implements OwnCards, Concern {
  constructor(private readonly table: GameScene115) {}

  readonly obeys = { sort: () => this.sort() };

  deal(cards: readonly number[]) {
    const { cardMgr, m_pEndLayer } = this.table;
    // The table's tag is the order that the next sort() will apply, the manager's tag the one in
    // use now. The first sort after a deal is therefore by size, the second by count.
    this.table.sortTag = SORT_TYPE_A;
    cardMgr.setSortTag(SORT_TYPE_COUNT);
    cardMgr.setSelfHandCards(cards, cards.length, true);
    m_pEndLayer.close();
  }

  update(cards: readonly number[]) {
    const { cardMgr } = this.table;
    const shown = cardMgr.getSelfHandCardData().slice(0, cardMgr.getSelfCardNum());
    const hasBomb = holdsBomb(cards);
    // Equal cards are still laid again if the present layout does not fit them, as when a hand
    // without a bomb lies in piles.
    if (sameCards(shown, cards) && cardMgr.isPiled === hasBomb) return;
    this.lay(cards, hasBomb);
  }

  showOther(cards: readonly number[]) {
    this.update(cards);
    this.table.m_pBtnSort.active = cards.length > 1;
  }

  hide() {
    this.table.cardMgr.ShowHandNode1(false);
    this.table.cardMgr.ShowHandNode2(false);
  }

  /** Sorts by weight or by groups. A hand of one weight has no other order. */
  sort() {
    const { cardMgr, ownTurn } = this.table;
    const hand = cardMgr.getSelfHandCardData().slice(0, cardMgr.getSelfCardNum());
    // A hand of zeros only is unknown and cannot be sorted.
    const isSeen = cardMgr.bSelfCardCanTouch && hand.some(Boolean);
    if (!isSeen || m_Logic.getNoSameSize([...hand], hand.length).length < 2) return;
    cardMgr.setSortTag(this.table.sortTag);
    this.table.sortTag = this.table.sortTag === SORT_TYPE_A ? SORT_TYPE_COUNT : SORT_TYPE_A;
    this.lay(hand, cardMgr.isPiled);
    ownTurn.check();
  }

  private lay(cards: readonly number[], inPiles: boolean) {
    const { cardMgr } = this.table;
    // A copy, because sorting works in place and the caller's list is read-only.
    const hand = [...cards];
    if (cardMgr.m_nSortTag === SORT_TYPE_A) m_Logic.sortCardsBySizeDown(hand);
    if (inPiles) cardMgr.setSelfHandCards(hand, hand.length);
    else cardMgr.setSelfHandCards2(hand, hand.length);
  }
}

/** Whether a hand contains a bomb. That of a watched player may be unknown; then its size decides. */
function holdsBomb(cards: readonly number[]) {
  // The first entry is dropped, and each other one counts equal cards.
  const [, ...sizes] = m_Logic.switchToIndex(cards);
  const jokers = cards.filter((card) => m_Logic.isJoker(card)).length;
  return jokers >= 4 || sizes.some((count) => count >= 4) || cards.length > MOST_WITHOUT_BOMB;
}
