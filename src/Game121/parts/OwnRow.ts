/*
 * Keeps the own hand in the table data and on the screen in step, whether cards are dealt, updated
 * or shown for someone else.
 */
import type { OwnCards } from '../../cards/bombs/table/BombKind';
import { sameCards } from '../../cards/bombs/table/parts/Tricks';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';

/** Shows the own hand. */
export class OwnRow implements OwnCards {
  constructor(private readonly table: GameSceneGuanPai121) {}

  deal(cards: readonly number[]) {
    this.table.data.m_bOutCard = cards;
    this.table.cardMgr.setSelfHandCards(cards, cards.length, true);
  }

  update(cards: readonly number[]) {
    const { cardMgr, data, handover } = this.table;
    data.m_bOutCard = cards;
    // An unchanged hand is not set again. The handover is refreshed in either case, because grey
    // and touch must also fit newly set cards.
    if (!sameCards(cardMgr.heldCards, cards)) cardMgr.setSelfHandCards(cards, cards.length);
    handover.refresh();
  }

  showOther(cards: readonly number[]) {
    this.update(cards);
  }

  /**
   * Empties only the row on the screen; the cards in the table data remain.
   */
  hide() {
    this.table.cardMgr.setSelfHandCards([], 0);
  }
}
