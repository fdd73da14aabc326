/*
 * Reorders the user's hand and raises bombs or 五十K sets from it. Every command reads the hand
 * afresh from the card manager, so no copy of it is kept here. The bombs found are kept between
 * presses, to step through them, until a flag in the table data asks for a new search. Whoever
 * changes the hand must therefore call `offer` or `searchAnew`.
 */
import { SORT_TYPE_A, SORT_TYPE_COUNT } from '../../cards/bombCodes';
import { enable } from '../../cards/widgets/buttons/turnButtons';
import type { Concern } from '../../table/Concern';
import { m_Logic } from '../common/GameLogic108';
import type { GameScene108 } from '../GameScene108';

/** The tools of the own hand: they change its order, and raise its bombs one after another. */
export class HandTools implements Concern {
  /**
   * The bombs from the last search, valid only while the reset flag is off.
   */
  private all_bomb_cards: number[][] = [];
  /**
   * Position of the bomb that the next press raises.
   */
  private int_bomb_index = 0;

  constructor(private readonly table: GameScene108) {}

  readonly obeys = {
    sort: () => this.sort(),
    bomb: () => this.raiseBomb(),
    '510k': () => this.raiseWushik(),
  };

  /** Enables the buttons for what the hand contains. */
  offer(cards: readonly number[]) {
    const { m_pBtnBottomBomb: bomb, m_pBtnBottomWushik: wushik } = this.table;
    this.searchAnew();
    // Both buttons appear and disappear with the sort button; what the hand holds only decides
    // whether they are enabled.
    bomb.active = wushik.active = this.table.m_pBtnSort.active;
    enable(bomb, m_Logic.get_all_bomb_cards([...cards], cards.length).length > 0);
    enable(wushik, m_Logic.get_all_wushik_cards([...cards], cards.length).length > 0);
  }

  /** Lets the next press search the hand again, which has changed. */
  searchAnew() {
    const { data } = this.table;
    data._bool_reset_bomb_data = data._bool_reset_wushik_data = true;
  }

  /** Sorts by weight or by groups. A hand of one weight has no other order. */
  sort() {
    const { cardMgr, data, ownTurn } = this.table;
    const { hand } = this;
    if (!cardMgr.getCanTouch() || m_Logic.getNoSameSize([...hand], hand.length).length < 2) return;
    // The tag names the order that the next press will apply, not the one on display. It starts as
    // count after a deal, so the first press groups the cards and the second sorts them by weight.
    const isByWeight = data._sort_tag === SORT_TYPE_COUNT;
    if (isByWeight) m_Logic.sortCardsByCount(hand, hand.length);
    else m_Logic.sortCardsBySizeDown(hand, hand.length);
    cardMgr.setSelfHandCards2(hand, hand.length);
    data._sort_tag = isByWeight ? SORT_TYPE_A : SORT_TYPE_COUNT;
    // The row has been laid out anew, so the state of the turn is checked again.
    ownTurn.check();
  }

  raiseBomb() {
    const { data } = this.table;
    const { hand } = this;
    if (hand.length === 0) return;
    // An empty result is searched again at each press, while a filled one is kept until the flag
    // is set.
    if (data._bool_reset_bomb_data || this.all_bomb_cards.length === 0) {
      this.all_bomb_cards = m_Logic.get_all_bomb_cards(hand, hand.length);
      this.int_bomb_index = 0;
      data._bool_reset_bomb_data = false;
    }
    const bomb = this.all_bomb_cards[this.int_bomb_index];
    // With no bombs this returns before the step below, which would divide by zero.
    if (!bomb) return;
    this.raise(bomb);
    // Wraps around: three bombs are raised in the order 0, 1, 2, 0.
    this.int_bomb_index = (this.int_bomb_index + 1) % this.all_bomb_cards.length;
  }

  raiseWushik() {
    const { hand } = this;
    // Only the first set is used, so repeated presses raise the same one.
    const [set] = m_Logic.get_all_wushik_cards(hand, hand.length);
    if (set) this.raise(set);
  }

  private raise(cards: readonly number[]) {
    // Lowers the cards raised before, so that only this set stands out.
    this.table.cardMgr.clearAllCardUp();
    this.table.cardMgr.setCardsUp(cards, true);
  }

  /**
   * Builds a new list at each access, cut to the cards held. Only the low byte is kept, so 0x13d
   * becomes 0x3d. Callers take it once and may sort it freely.
   */
  private get hand() {
    const { cardMgr } = this.table;
    return cardMgr
      .getSelfHandCardData()
      .slice(0, cardMgr.getSelfCardNum())
      .map((card) => card & 0xff);
  }
}
