/*
 * Passes the user's cards, or another hand shown in their place, to the card manager and keeps the
 * hand tools in step. Each way of showing cards resets the sort tag, so the next press of the sort
 * button groups by count.
 */
import { SORT_TYPE_COUNT } from '../../cards/bombCodes';
import type { OwnCards } from '../../cards/bombs/table/BombKind';
import { sameCards } from '../../cards/bombs/table/parts/Tricks';
import { m_Logic } from '../common/GameLogic108';
import type { GameScene108 } from '../GameScene108';

/** Shows the own hand in one row. */
export class OwnRow implements OwnCards {
  constructor(private readonly table: GameScene108) {}

  deal(cards: readonly number[]) {
    const { cardMgr, data, handTools } = this.table;
    cardMgr.setSelfHandCards2(cards, cards.length, true);
    data._sort_tag = SORT_TYPE_COUNT;
    handTools.offer(cards);
  }

  update(cards: readonly number[]) {
    const { cardMgr, data, handTools } = this.table;
    const shown = cardMgr.getSelfHandCardData().slice(0, cardMgr.getSelfCardNum());
    // A row that already matches is left alone, together with its sort tag.
    if (!sameCards(shown, cards)) {
      // Sorted as a copy, because the list belongs to the caller.
      const hand = [...cards];
      m_Logic.sort_cards_by_type(hand, hand.length, cardMgr.m_nSortTag);
      cardMgr.showPartnerCardFlag(false);
      cardMgr.setSelfHandCards2(hand, hand.length);
      data._sort_tag = SORT_TYPE_COUNT;
    }
    // Needed even for an unchanged row, as it refreshes the buttons and makes the next bomb press
    // search again.
    handTools.offer(cards);
  }

  showOther(cards: readonly number[]) {
    const { cardMgr, data, handTools } = this.table;
    cardMgr.setSelfHandCards2(cards, cards.length, false, true);
    data._sort_tag = SORT_TYPE_COUNT;
    // These cards are not the user's to play, so the tools are offered an empty hand.
    handTools.offer([]);
  }

  hide() {
    this.table.cardMgr.ShowHandNode2(false);
    this.table.cardMgr.showPartnerCardFlag(false);
    this.table.handTools.offer([]);
  }
}
