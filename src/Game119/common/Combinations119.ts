import { CardOrder119 } from './CardOrder119';
import {
  CARD_INVALID,
  CARD_SIZE,
  CARD_SIZE_5,
  CARD_SIZE_10,
  CARD_SIZE_K,
  CardType_DOUBLE,
  CardType_GEN_PAI,
  CardType_LIAN_DUI,
  CardType_SHUAI_PAI,
  CardType_SINGLE,
  CardType_WRONG,
  type RetOutComb,
} from './GameDef119';

const BIG_JOKER = 0x4f;
const SMALL_JOKER = 0x4e;
const ALL_JOKERS = [BIG_JOKER, BIG_JOKER, SMALL_JOKER, SMALL_JOKER];

const CAN_WIN = [CardType_SINGLE, CardType_DOUBLE, CardType_LIAN_DUI];
const POINTS: Record<number, number> = { [CARD_SIZE_5]: 5, [CARD_SIZE_10]: 10, [CARD_SIZE_K]: 10 };

/** Recognises what a set of cards is, as a lead or as a follow, and compares plays. */
export class Combinations119 extends CardOrder119 {
  is_single(cards: number[], count: number, out: RetOutComb) {
    return count === 1 && record(out, cards.slice(0, 1), CardType_SINGLE);
  }

  is_double(cards: number[], count: number, out: RetOutComb) {
    return count === 2 && cards[0] === cards[1] && record(out, cards.slice(0, 2), CardType_DOUBLE);
  }

  /** A tractor: pairs of one suit class whose run keys go down by one, or all four jokers. */
  is_liandui(cards: number[], count: number, out: RetOutComb) {
    if (count < 4 || count % 2 !== 0) return false;
    const sorted = this.inHandOrder(cards, count);
    if (count > 4 || !startsWithAllJokers(sorted)) {
      if (sorted.some(this.is_joker) || !this.is_one_color(sorted, count)) return false;
      const pairs = pairUp(sorted);
      if (!pairs.every(isPair) || !this.isRun(pairs)) return false;
    }
    return record(out, sorted, CardType_LIAN_DUI);
  }

  /**
   * Whether the cards are a throw: several of one suit class. Call it after the
   * tests for better combinations.
   */
  is_shuangpai(cards: number[], count: number, out: RetOutComb) {
    if (count < 1 || !this.is_one_color(cards, count)) return false;
    return record(out, this.inHandOrder(cards, count), CardType_SHUAI_PAI);
  }

  /**
   * Classifies a lead, or a follow to `lead`, into `out`.
   * A follow leaves the first `count` cards sorted, highest first.
   */
  get_card_type(lead: RetOutComb, cards: number[], count: number, out: RetOutComb, isLead: boolean): number {
    if (count < 1 || (!isLead && count !== lead.singlecardscount)) return CardType_WRONG;
    const canWin = isLead || this.answersSuit(lead, cards, count);
    if (canWin && this.is_single(cards, count, out)) return CardType_SINGLE;
    if (canWin && this.is_double(cards, count, out)) return CardType_DOUBLE;
    if (canWin && this.is_liandui(cards, count, out)) return CardType_LIAN_DUI;
    if (isLead) return this.is_shuangpai(cards, count, out) ? CardType_SHUAI_PAI : CardType_WRONG;
    record(out, cards.slice(0, count), CardType_GEN_PAI);
    return CardType_GEN_PAI;
  }

  /** Whether a follow has cards of the led suit class or trumps. */
  private answersSuit(lead: RetOutComb, cards: number[], count: number) {
    const inSuit: number[] = [];
    this.get_same_color_cards(cards, count, inSuit, lead.singlecards[0]);
    return inSuit.length === count || this.isTrump(cards[0]);
  }

  /** Whether play `a` beats play `b`; of two equal plays the first stays ahead. */
  compare_two_comb_cards(a: RetOutComb, b: RetOutComb) {
    if (a.cardtype !== b.cardtype || !CAN_WIN.includes(a.cardtype)) return false;
    if (this.isTrump(a.maxcard)) {
      return !this.isTrump(b.maxcard) || this.get_card_power(a.maxcard) > this.get_card_power(b.maxcard);
    }
    return (
      this.is_same_color_card(a.maxcard, b.maxcard) &&
      this.get_card_size(a.maxcard) > this.get_card_size(b.maxcard)
    );
  }

  is_one_color(cards: number[], count: number) {
    return cards.slice(0, count).every((card) => this.is_same_color_card(card, cards[0]));
  }

  /** Whether two cards are of one suit class: all trumps are one, every plain suit is its own. */
  is_same_color_card(a: number, b: number) {
    return this.isTrump(a) ? this.isTrump(b) : this.get_card_sort_color(a) === this.get_card_sort_color(b);
  }

  /** Appends the cards of the reference card's suit class, highest first; sorts the caller's cards. */
  get_same_color_cards(cards: number[], count: number, result: number[], reference: number) {
    this.sort_cards_by_colorsize_down(cards, count);
    result.push(...cards.slice(0, count).filter((card) => this.is_same_color_card(card, reference)));
  }

  /** The first cards of `a` without those of `b`, card for card, in their order. */
  get_difference(a: number[], countA: number, b: number[], countB: number) {
    const rest = a.slice(0, countA);
    for (const card of b.slice(0, countB)) {
      const at = rest.indexOf(card);
      if (at >= 0) rest.splice(at, 1);
    }
    return rest;
  }

  /** Groups of one size, in the order of the hand; sorts the caller's cards. */
  get_all_same_size_cards(cards: number[], count: number) {
    this.sort_cards_by_colorsize_down(cards, count);
    const sorted = cards.slice(0, count);
    return sorted
      .filter((card, i) => i === 0 || CARD_SIZE(card) !== CARD_SIZE(sorted[i - 1]))
      .map((first) => sorted.filter((card) => CARD_SIZE(card) === CARD_SIZE(first)));
  }

  get_score_from_wsk(cards: number[], count: number) {
    return cards.slice(0, count).reduce((sum, card) => sum + (POINTS[CARD_SIZE(card)] ?? 0), 0);
  }

  is_wsk_card(card: number) {
    return CARD_SIZE(card) in POINTS;
  }

  /** The first cards in the order of a hand; the caller's list stays as it is. */
  protected inHandOrder(cards: number[], count: number) {
    const sorted = cards.slice(0, count);
    this.sort_cards_by_colorsize_down(sorted, sorted.length);
    return sorted;
  }

  /** Whether each pair follows on the one before it, from the highest down. */
  protected isRun(pairs: number[][]) {
    return pairs.every((pair, i) => i === 0 || this.followsOn(pairs[i - 1], pair));
  }

  protected followsOn(higher: number[], lower: number[]) {
    return this.get_sort_key_size(higher[0]) - this.get_sort_key_size(lower[0]) === 1;
  }

  // Scripts may call these names; the client itself needs none of them.
  is_exist_joker(cards: number[], count: number) {
    return cards.slice(0, count).some(this.is_joker);
  }
}

export function startsWithAllJokers(sorted: number[]) {
  return ALL_JOKERS.every((joker, i) => sorted[i] === joker);
}

/** Sorted cards as pairs of equal cards and single ones, in their order. */
export function pairUp(sorted: number[]) {
  const parts: number[][] = [];
  for (let i = 0; i < sorted.length; i++) {
    parts.push(sorted[i] === sorted[i + 1] ? [sorted[i], sorted[++i]] : [sorted[i]]);
  }
  return parts;
}

export const isPair = (part: number[]) => part.length === 2;

/** Writes a combination, highest card first, into the caller's record. */
export function record(out: RetOutComb, cards: number[], type: number): true {
  out.singlecards.fill(CARD_INVALID);
  cards.forEach((card, i) => {
    out.singlecards[i] = card;
  });
  out.singlecardscount = cards.length;
  out.maxcard = cards[0];
  out.cardtype = type;
  return true;
}
