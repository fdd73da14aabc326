import { set } from '../../base/record';
import {
  difference,
  groupsOf,
  onePerWeight,
  sortDown,
  sortUp,
  WEIGHT_2,
  weightByFace,
} from '../../cards/cards';
import { LandlordHints } from '../../cards/landlord/LandlordHints';
import { CARD_SIZE_2, CardTypeEnum, MAX_121_HANDCARD_COUNT, type RetOutComb } from './GameDefineGUANPAI';

/** The tests for each type, in the order in which they run. */
const TESTS = [
  [CardTypeEnum.CT_121_SINGLE, 'is_single'],
  [CardTypeEnum.CT_121_DOUBLE, 'is_double'],
  [CardTypeEnum.CT_121_THREE_2_BOMB, 'is_three_2_bomb'],
  [CardTypeEnum.CT_121_FOUR_BOMB, 'is_four_bomb'],
  [CardTypeEnum.CT_121_SAN_DAI_ER, 'is_sandaier'],
  [CardTypeEnum.CT_121_SHUN_ZI, 'is_shunzi'],
  [CardTypeEnum.CT_121_FEIJI, 'is_feiji'],
  [CardTypeEnum.CT_121_LIAN_DUI, 'is_liandui'],
  [CardTypeEnum.CT_121_SIDAIER, 'is_si_dai_er'],
] as const;

type Test = (cards: number[], count: number, out: RetOutComb, last?: boolean) => boolean;

const ONLY_SAME_LENGTH = [
  CardTypeEnum.CT_121_SHUN_ZI,
  CardTypeEnum.CT_121_LIAN_DUI,
  CardTypeEnum.CT_121_SIDAIER,
];

/** Writes a play into the record. Its first card is the one that decides comparisons. */
export function writePlay(out: RetOutComb, type: CardTypeEnum, cards: readonly number[], triples = 0): true {
  const empty = new Array<number>(Math.max(0, MAX_121_HANDCARD_COUNT - cards.length)).fill(0);
  out.cardtype = type;
  out.singlecardscount = cards.length;
  out.feijicount = triples;
  out.maxcard = cards[0];
  out.singlecards = [...cards, ...empty];
  return true;
}

/**
 * Recognises the plays of this game, and compares them. A failed test does not change the record. `last`
 * tells whether the cards are all that the player holds, which allows shorter plays.
 */
export class Plays121 extends LandlordHints {
  /** Fours with two pairs are not valid here. */
  protected override fourTakeTwoSizes = ['4,1,1', '4,2'];

  get_card_size(card: number) {
    return weightByFace(card);
  }

  /** Sorts ascending. Empty entries keep their places. */
  sort_cards_by_size_up(cards: number[], count: number) {
    const sorted = cards.slice(0, count).filter((card) => card !== 0);
    sortUp(sorted);
    let next = 0;
    for (let i = 0; next < sorted.length; i++) if (cards[i] !== 0) cards[i] = sorted[next++];
  }

  sort_cards_by_size_down(cards: number[], count: number) {
    sortDown(cards, count);
  }

  get_same_size_card_vec(cards: readonly number[], count: number, card: number) {
    return cards.slice(0, count).filter((other) => weightByFace(other) === weightByFace(card));
  }

  get_all_same_size_cards(cards: number[], count: number) {
    this.sort_cards_by_size_up(cards, count);
    return groupsOf(cards, count);
  }

  get_difference(cards: readonly number[], count: number, taken: readonly number[], takenCount: number) {
    return difference(cards, count, taken, takenCount);
  }

  is_single(cards: readonly number[], count: number, out: RetOutComb) {
    return count === 1 && writePlay(out, CardTypeEnum.CT_121_SINGLE, cards.slice(0, 1));
  }

  is_double(cards: readonly number[], count: number, out: RetOutComb) {
    const groups = groupsOf(cards, count);
    if (count !== 2 || groups.length !== 1) return false;
    return writePlay(out, CardTypeEnum.CT_121_DOUBLE, groups[0].reverse());
  }

  is_three_2_bomb(cards: readonly number[], count: number, out: RetOutComb) {
    if (count !== 3 || this.get_same_size_card_vec(cards, count, CARD_SIZE_2).length !== 3) return false;
    return writePlay(out, CardTypeEnum.CT_121_THREE_2_BOMB, cards.slice(0, 3));
  }

  is_four_bomb(cards: readonly number[], count: number, out: RetOutComb) {
    const groups = groupsOf(cards, count);
    return count === 4 && groups.length === 1 && writePlay(out, CardTypeEnum.CT_121_FOUR_BOMB, groups[0]);
  }

  /** A triple with any two cards. As the rest of the hand it may have fewer. */
  is_sandaier(cards: readonly number[], count: number, out: RetOutComb, last = false) {
    const triple = groupsOf(cards, count).find((group) => group.length >= 3);
    if (!triple || count > 5 || (count < 5 && !last)) return false;
    return writePlay(out, CardTypeEnum.CT_121_SAN_DAI_ER, this.withWings(triple.slice(0, 3), cards, count));
  }

  is_liandui(cards: readonly number[], count: number, out: RetOutComb) {
    const groups = groupsOf(cards, count);
    if (count < 4 || !this.isRun(groups, 2)) return false;
    return writePlay(out, CardTypeEnum.CT_121_LIAN_DUI, groups.reverse().flat());
  }

  is_shunzi(cards: number[], count: number, out: RetOutComb) {
    const groups = this.get_all_same_size_cards(cards, count);
    if (count < 5 || !this.isRun(groups, 1)) return false;
    return writePlay(out, CardTypeEnum.CT_121_SHUN_ZI, groups.reverse().flat());
  }

  /** A plane: consecutive triples, with up to two other cards for each. */
  is_feiji(cards: readonly number[], count: number, out: RetOutComb, last = false) {
    if (count < 6 || (count % 5 !== 0 && !last)) return false;
    const run = this.tripleRuns(cards, count).find((triples) => triples.length * 5 >= count);
    if (!run) return false;
    return writePlay(out, CardTypeEnum.CT_121_FEIJI, this.withWings(run.flat(), cards, count), run.length);
  }

  is_si_dai_er(cards: number[], count: number, out: RetOutComb) {
    const groups = this.get_all_same_size_cards(cards, count);
    const four = groups.find((group) => group.length === 4);
    if (count !== 6 || !four) return false;
    const others = groups.filter((group) => group !== four).flat();
    return writePlay(out, CardTypeEnum.CT_121_SIDAIER, [...four, ...others]);
  }

  get_card_type(cards: number[], count: number, out: RetOutComb, last = false): CardTypeEnum {
    const found = TESTS.find(([, test]) => this.passes(test, cards, count, out, last));
    return found ? found[0] : CardTypeEnum.CT_121_WRONG;
  }

  /** Tests for a single type. Bombs and fours with two cards are never confirmed. */
  judge_cards_type(cards: number[], count: number, out: RetOutComb, type: CardTypeEnum, last = false) {
    if (type >= CardTypeEnum.CT_121_SIDAIER) return false;
    return TESTS.some(([own, test]) => own === type && this.passes(test, cards, count, out, last));
  }

  /** Whether the first play beats the second. */
  compare_tow_comb_cards(play: RetOutComb, trick: RetOutComb) {
    const type = play.cardtype;
    if (type !== trick.cardtype) return type >= CardTypeEnum.CT_121_FOUR_BOMB && type > trick.cardtype;
    if (play.feijicount !== trick.feijicount) return false;
    if (ONLY_SAME_LENGTH.includes(type) && play.singlecardscount !== trick.singlecardscount) return false;
    return weightByFace(play.maxcard) > weightByFace(trick.maxcard);
  }

  /** Whether the groups are consecutive faces up to the ace, with `size` cards each. */
  protected isRun(groups: readonly number[][], size: number) {
    return (
      groups.every((group) => group.length === size && weightByFace(group[0]) < WEIGHT_2) &&
      this.isConsecutive(groups)
    );
  }

  private passes(name: (typeof TESTS)[number][1], ...play: Parameters<Test>) {
    const test: Test = this[name];
    return test.apply(this, play);
  }

  /** All runs of consecutive triples, from the highest down. A four counts as a triple. */
  private tripleRuns(cards: readonly number[], count: number) {
    const runs: number[][][] = [];
    let previous = 0;
    for (const group of groupsOf(cards, count).reverse()) {
      const weight = weightByFace(group[0]);
      if (group.length < 3 || weight >= WEIGHT_2) continue;
      if (weight !== previous - 1) runs.push([]);
      runs[runs.length - 1].push(group.slice(0, 3));
      previous = weight;
    }
    return runs;
  }

  /** The key cards, followed by the others from the highest down. */
  private withWings(key: readonly number[], cards: readonly number[], count: number) {
    const wings = difference(cards, count, key, key.length);
    sortDown(wings);
    return [...key, ...wings];
  }

  // Scripts may call these names; the client itself needs none of them.
  get_no_same_size_vec(cards: number[], count: number, output: number[]) {
    this.sort_cards_by_size_up(cards, count);
    output.push(...onePerWeight(cards, count));
  }
  is_exist_er(cards: readonly number[], count: number) {
    return this.get_same_size_card_vec(cards, count, CARD_SIZE_2).length > 0;
  }
  /** Copies a play. Both records then share the list of cards. */
  memcombcpy(out: RetOutComb, source: RetOutComb) {
    set(out, source);
  }
}
