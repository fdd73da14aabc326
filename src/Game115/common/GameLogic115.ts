import { Bombs115 } from './Bombs115';
import { CARD_TYPE } from './GameDefine115';

/** The rules of the many-deck bomb game: recognises and compares plays, and finds hints. */
export class GameLogic extends Bombs115 {
  isDouble(cards: readonly number[]) {
    return cards.length === 2 && this.haveOneWeight(cards);
  }

  isThree(cards: readonly number[]) {
    return cards.length === 3 && this.haveOneWeight(cards);
  }

  /**
   * The type of a play. The list must contain exactly `count` cards, except for a single card. Jokers keep
   * their order.
   */
  get_card_type(cards: number[], count: number) {
    if (count === 1) return CARD_TYPE.CT_SINGLE;
    if (cards.length !== count) return CARD_TYPE.CT_WRONG;
    if (count >= 4 && this.areJokers(cards, count)) return this.get_joker_bomb_count(count);
    const fits = count < 4 ? this.haveOneWeight(cards) : this.is_no_joker_bomb(cards);
    return fits ? this.get_cards_type_by_count(count) : CARD_TYPE.CT_WRONG;
  }

  /** Whether the play beats the trick. The first cards decide between two joker bombs of one size. */
  compare_two_cards(play: number[], count: number, trick: number[], trickCount: number) {
    const type = this.get_card_type(play, count);
    const trickType = this.get_card_type(trick, trickCount);
    if (type === CARD_TYPE.CT_WRONG || trickType === CARD_TYPE.CT_WRONG) return false;
    return this.outranks(type, play, trickType, trick);
  }

  /** All hints, the weakest first. An empty trick means a lead. */
  hintAllOut(hand: readonly number[], count: number, trick: number[], trickCount: number) {
    const rows = this.rowsOf(hand.slice(0, count));
    if (trickCount === 0) return rows;
    const trickType = this.get_card_type(trick, trickCount);
    // With a bomb in the hand, hints don't break up pairs and triples.
    if (rows.some((row) => this.typeOf(row) >= CARD_TYPE.CT_FOUR_BOMB)) {
      return rows.filter((row) => this.outranks(this.typeOf(row), this.asPlayed(row), trickType, trick));
    }
    return this.partsFor(trickType, hand.slice(0, count)).filter((play) =>
      this.compare_two_cards(play, play.length, trick, trickCount),
    );
  }

  /** The cards in the order in which every play is laid down: the strongest first. */
  asPlayed(cards: readonly number[]) {
    const played = [...cards];
    this.sortCardsBySizeDown(played);
    return played;
  }

  private outranks(type: CARD_TYPE, cards: number[], otherType: CARD_TYPE, other: number[]) {
    if (type === otherType) return this.getCardSize(cards[0]) > this.getCardSize(other[0]);
    return type >= CARD_TYPE.CT_FOUR_BOMB && type > otherType;
  }

  /** The hand in groups, the weakest first. Four or more jokers form one group of both colours. */
  private rowsOf(hand: number[]) {
    const jokers = hand.filter((card) => this.isJoker(card));
    if (jokers.length < 4) return this.sortByType(this.getAllSameSizeCards(hand));
    const others = hand.filter((card) => !this.isJoker(card));
    // If the hand has only jokers, the larger group comes first.
    if (others.length === 0) this.sortCardsByCount(jokers);
    else this.sortCardsBySizeUp(jokers);
    return this.sortByType([...this.getAllSameSizeCards(others), jokers]);
  }

  private sortByType(rows: number[][]) {
    return rows.sort((a, b) => this.typeOf(a) - this.typeOf(b));
  }

  private typeOf(row: number[]) {
    return this.get_card_type(row, row.length);
  }

  private partsFor(type: CARD_TYPE, hand: number[]) {
    if (type === CARD_TYPE.CT_SINGLE) return this.getAllHintSingleCards(hand, hand.length);
    if (type === CARD_TYPE.CT_DOUBLE) return this.getAllHintDoubleCards(hand, hand.length);
    if (type === CARD_TYPE.CT_GZ_TRIPLE) return this.getAllHintThreeCards(hand, hand.length);
    return [];
  }

  private haveOneWeight(cards: readonly number[]) {
    return cards.every((card) => this.getCardSize(card) === this.getCardSize(cards[0]));
  }
}

export const m_Logic = new GameLogic();
