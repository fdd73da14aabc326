import { sortFirst } from '../../cards/cards';
import {
  CARD_COLOR,
  CARD_COLOR_FANG,
  CARD_COLOR_HEI,
  CARD_COLOR_HONG,
  CARD_COLOR_MEI,
  CARD_INVALID,
  CARD_SIZE,
  CARD_SIZE_10,
  CARD_SIZE_A,
  CARD_SIZE_BJOKER,
  CARD_SIZE_RJOKER,
  SORT_COLOR_10FZ_3,
  SORT_COLOR_10ZZ,
  SORT_COLOR_JOKER,
  SORT_COLOR_Z,
} from './GameDef119';

/** The suits of the other three tens, by trump suit, in the order in which they lie in the hand. */
const OFF_TRUMP_TENS: Record<number, number[]> = {
  [CARD_COLOR_FANG]: [CARD_COLOR_HONG, CARD_COLOR_HEI, CARD_COLOR_MEI],
  [CARD_COLOR_HONG]: [CARD_COLOR_FANG, CARD_COLOR_HEI, CARD_COLOR_MEI],
  [CARD_COLOR_MEI]: [CARD_COLOR_HEI, CARD_COLOR_HONG, CARD_COLOR_FANG],
  [CARD_COLOR_HEI]: [CARD_COLOR_MEI, CARD_COLOR_HONG, CARD_COLOR_FANG],
};

const RANKS: Record<number, number> = {
  [CARD_SIZE_A]: 14,
  [CARD_SIZE_10]: 15,
  [CARD_SIZE_BJOKER]: 17,
  [CARD_SIZE_RJOKER]: 18,
};
const VOICE_RANKS: Record<number, number> = { 1: 14, 2: 15, 14: 16, 15: 17 };

const POWER_OFF_TRUMP_TEN = 16;
const POWER_TRUMP_TEN = 17;
const POWER_JOKERS: Record<number, number> = { [CARD_SIZE_BJOKER]: 29, [CARD_SIZE_RJOKER]: 30 };

/** The order of the cards under each trump suit. */
export class CardOrder119 {
  /** The card whose suit is trump. With 0 or a joker only the jokers are trump. */
  private _byte_key_card = CARD_INVALID;

  set_key_card(card: number) {
    this._byte_key_card = card;
  }

  get_key_card() {
    return this._byte_key_card;
  }

  /** The card's place in the hand, suit by suit; from `SORT_COLOR_Z` up the card is trump. */
  get_card_sort_color(card: number) {
    const color = CARD_COLOR(card);
    if (this.is_joker(card)) return SORT_COLOR_JOKER;
    if (this._byte_key_card === CARD_INVALID) return color;
    const isTen = CARD_SIZE(card) === CARD_SIZE_10;
    const trump = CARD_COLOR(this._byte_key_card);
    if (color === trump) return isTen ? SORT_COLOR_10ZZ : SORT_COLOR_Z;
    const place = isTen ? (OFF_TRUMP_TENS[trump]?.indexOf(color) ?? -1) : -1;
    return place < 0 ? color : SORT_COLOR_10FZ_3 - place;
  }

  isTrump(card: number) {
    return this.get_card_sort_color(card) >= SORT_COLOR_Z;
  }

  is_joker(card: number) {
    return CARD_SIZE(card) >= CARD_SIZE_BJOKER;
  }

  /** The order within a sort colour: 2 lowest, then up to 9, J, Q, K, A, 10 and the jokers. */
  get_card_size(card: number) {
    return RANKS[CARD_SIZE(card)] ?? CARD_SIZE(card);
  }

  /** The rank by which the voices are chosen. */
  get_card_size_ex(card: number) {
    return VOICE_RANKS[CARD_SIZE(card)] ?? CARD_SIZE(card);
  }

  /**
   * The rank for tractors, in which pairs with neighbouring values follow each other: J on 9, the tens on A.
   */
  get_sort_key_size(card: number) {
    const size = CARD_SIZE(card);
    if (size === CARD_SIZE_A) return 13;
    if (size === CARD_SIZE_10) return CARD_COLOR(card) === CARD_COLOR(this._byte_key_card) ? 15 : 14;
    return size > CARD_SIZE_10 ? size - 1 : size;
  }

  /** Compares trump cards; the three off-trump tens are equals. */
  get_card_power(card: number) {
    const sortColor = this.get_card_sort_color(card);
    if (sortColor === SORT_COLOR_JOKER) return POWER_JOKERS[CARD_SIZE(card)];
    if (sortColor === SORT_COLOR_10ZZ) return POWER_TRUMP_TEN;
    if (sortColor > SORT_COLOR_Z) return POWER_OFF_TRUMP_TEN;
    const isTrumpColor = CARD_COLOR(card) === CARD_COLOR(this._byte_key_card);
    return this.get_card_size(card) + (isTrumpColor ? 1 : 0);
  }

  /** The order in which a hand is held, highest first. */
  sort_cards_by_colorsize_down(cards: number[], count: number) {
    sortFirst(
      cards,
      count,
      (a, b) =>
        this.get_card_sort_color(b) - this.get_card_sort_color(a) ||
        this.get_card_size(b) - this.get_card_size(a),
    );
  }

  sort_cards_by_size_down(cards: number[], count: number) {
    sortFirst(cards, count, (a, b) => this.compareSizes(b, a));
  }

  sort_cards_by_size_up(cards: number[], count: number) {
    sortFirst(cards, count, (a, b) => this.compareSizes(a, b));
  }

  private compareSizes(a: number, b: number) {
    return this.get_card_size(a) - this.get_card_size(b) || CARD_COLOR(a) - CARD_COLOR(b);
  }
}
