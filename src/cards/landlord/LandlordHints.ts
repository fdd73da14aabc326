import { arrange, choose, firstOf, firstTwoOf, withKickers } from './choices';
import { CARD_TYPE, Combo } from './combo';
import { LandlordRules } from './LandlordRules';
import { BIG_JOKER, SMALL_JOKER } from './LandlordShapes';

/** The groups of a hand by their size, each list in ascending weight. */
interface SortedHand {
  singles: number[][];
  pairs: number[][];
  triples: number[][];
  fours: number[][];
}

/** The method for each type, in the order in which hints for a lead are offered. */
const FINDERS = [
  [CARD_TYPE.CT_SINGLE, 'getAllHintSingleCards'],
  [CARD_TYPE.CT_DOUBLE, 'getAllHintDoubleCards'],
  [CARD_TYPE.CT_THREE, 'getAllHintThreeCards'],
  [CARD_TYPE.CT_THREE_TAKE_ONE, 'getAllHintThreeTakeOne'],
  [CARD_TYPE.CT_THREE_TAKE_TWO, 'getAllHintThreeTakeTwo'],
  [CARD_TYPE.CT_ONE_LINE, 'getAllHintOneLine'],
  [CARD_TYPE.CT_DOUBLE_LINE, 'getAllHintDoubleLine'],
  [CARD_TYPE.CT_THREE_LINE, 'getAllHintThreeLine'],
  [CARD_TYPE.CT_THREE_LINE_TAKE_ONE, 'getAllHintThreeLineTakeOne'],
  [CARD_TYPE.CT_THREE_LINE_TAKE_TWO, 'getAllHintThreeLineTakeTwo'],
  [CARD_TYPE.CT_BOMB_CARD, 'getAllHintBombs'],
  [CARD_TYPE.CT_FOUR_TAKE_TWO, 'getAllHintFourTakeTwo1'],
  [CARD_TYPE.CT_FOUR_TAKE_TWO, 'getAllHintFourTakeTwo2'],
] as const;

/** The methods for hints against a trick: its own type, then bombs. */
const findersFor = (trick: Combo) =>
  [...new Set([trick.type, CARD_TYPE.CT_BOMB_CARD])].flatMap((type) =>
    FINDERS.filter(([found]) => found === type),
  );

const oneByOne = (cards: readonly number[]) => cards.map((card) => [card]);

/** Finds the possible plays of a hand. Players see them in the order of the lists. */
export class LandlordHints extends LandlordRules {
  /** Every play of the hand that beats the trick, or every play that may lead. Sorts the hand ascending. */
  hintAllOut(hand: number[], trick: Combo | null) {
    this.sortCardsBySizeUp(hand);
    const whole = trick ? [] : this.getAllCombs(hand);
    if (whole.length > 0) return whole;
    return (trick ? findersFor(trick) : FINDERS)
      .flatMap(([, find]) => this[find](hand))
      .filter((play) => this.isOffered(play, trick));
  }

  getAllHintSingleCards(hand: number[]) {
    const { singles, pairs, triples } = this.sortHand(hand);
    return this.plays(CARD_TYPE.CT_SINGLE, [...singles, ...firstOf(pairs), ...firstOf(triples)]);
  }

  getAllHintDoubleCards(hand: number[]) {
    const { pairs, triples } = this.sortHand(hand);
    return this.plays(CARD_TYPE.CT_DOUBLE, [...pairs, ...firstTwoOf(triples)]);
  }

  getAllHintThreeCards(hand: number[]) {
    return this.plays(CARD_TYPE.CT_THREE, this.sortHand(hand).triples);
  }

  getAllHintThreeTakeOne(hand: number[]) {
    const { singles, pairs, triples } = this.sortHand(hand);
    const kickers = [singles, firstOf(pairs), firstOf(triples)];
    return this.plays(CARD_TYPE.CT_THREE_TAKE_ONE, withKickers(triples, kickers));
  }

  getAllHintThreeTakeTwo(hand: number[]) {
    const { pairs, triples } = this.sortHand(hand);
    const kickers = [pairs, firstTwoOf(triples)];
    return this.plays(CARD_TYPE.CT_THREE_TAKE_TWO, withKickers(triples, kickers));
  }

  getAllHintOneLine(hand: number[]) {
    const steps = firstOf(this.getAllSameSizeCards(hand));
    return this.plays(CARD_TYPE.CT_ONE_LINE, this.linesOf(steps, 5, 12));
  }

  getAllHintDoubleLine(hand: number[]) {
    const steps = firstTwoOf(this.getAllSameSizeCards(hand).filter((group) => group.length >= 2));
    return this.plays(CARD_TYPE.CT_DOUBLE_LINE, this.linesOf(steps, 3, 10));
  }

  getAllHintThreeLine(hand: number[]) {
    return this.plays(CARD_TYPE.CT_THREE_LINE, this.linesOf(this.sortHand(hand).triples, 2, 6));
  }

  /** Planes with single wings: loose cards are used first, then cards of pairs, then of other triples. */
  getAllHintThreeLineTakeOne(hand: number[]) {
    const { singles, pairs, triples } = this.sortHand(hand);
    const planes = this.linesOf(triples, 2, 5).flatMap((line) => {
      const others = triples.flat();
      this.getSubCards(line, others);
      const pools = [singles, oneByOne(pairs.flat()), oneByOne(others)];
      return this.withCompany(line, pools, line.length / 3);
    });
    return this.plays(CARD_TYPE.CT_THREE_LINE_TAKE_ONE, planes);
  }

  getAllHintThreeLineTakeTwo(hand: number[]) {
    const { pairs, triples } = this.sortHand(hand);
    const planes = this.linesOf(triples, 2, 4).flatMap((line) => {
      const others = triples.filter(([card]) => !line.includes(card));
      return this.withCompany(line, [pairs, firstTwoOf(others)], line.length / 3);
    });
    return this.plays(CARD_TYPE.CT_THREE_LINE_TAKE_TWO, planes);
  }

  /** Fours with two cards of different weights. */
  getAllHintFourTakeTwo1(hand: number[]) {
    const { singles, pairs, triples, fours } = this.sortHand(hand);
    const pools = [singles, firstOf(pairs), firstOf(triples)];
    return this.plays(
      CARD_TYPE.CT_FOUR_TAKE_TWO,
      fours.flatMap((four) => this.withCompany(four, pools, 2)),
    );
  }

  /** Fours with two pairs. */
  getAllHintFourTakeTwo2(hand: number[]) {
    const { pairs, triples, fours } = this.sortHand(hand);
    const pools = [pairs, firstTwoOf(triples)];
    return this.plays(
      CARD_TYPE.CT_FOUR_TAKE_TWO,
      fours.flatMap((four) => this.withCompany(four, pools, 2)),
    );
  }

  /** Fours, then the rocket. */
  getAllHintBombs(hand: number[]) {
    const bombs = this.plays(CARD_TYPE.CT_BOMB_CARD, this.sortHand(hand).fours);
    if (!this.isHaveRocket(hand)) return bombs;
    return [...bombs, new Combo(CARD_TYPE.CT_MISSILE_CARD, SMALL_JOKER, [SMALL_JOKER, BIG_JOKER])];
  }

  /**
   * Choices of `count` entries: with `ordered`, every order of different values; without, every set of
   * positions.
   */
  getAllNumbersCombo<T>(list: readonly T[], count: number, ordered = true): T[][] {
    return ordered ? arrange(list, count) : choose(list, count);
  }

  /** Removes entries with the same weights as an earlier one. */
  getNoSameArr(lists: number[][]) {
    const seen = new Set<string>();
    const fresh = lists.filter((cards) => {
      const weights = this.weightsOf(cards);
      return !seen.has(weights) && seen.add(weights);
    });
    lists.splice(0, lists.length, ...fresh);
  }

  /** Removes the cards of `part` from `from`, unless `part` is the longer list. */
  getSubCards(part: readonly number[], from: number[]) {
    if (part.length > from.length) return;
    const rest = from.filter((card) => !part.includes(card));
    from.splice(0, from.length, ...rest);
  }

  isHaveCombo(combo: Combo, list: readonly Combo[]) {
    return list.some(
      ({ type, cards }) => type === combo.type && this.weightsOf(cards) === this.weightsOf(combo.cards),
    );
  }

  /**
   * Whether a hint can be played as it is: reading its cards again gives the same type, and beats the trick.
   */
  protected isOffered(play: Combo, trick: Combo | null) {
    const read = this.cardsToCombo(play.cards);
    return read?.type === play.type && (!trick || this.compareTwoCombos(read, trick));
  }

  /** Groups the hand. Fours stay whole, and the jokers of a rocket are not offered as single cards. */
  private sortHand(hand: number[]): SortedHand {
    const groups = this.getAllSameSizeCards(hand);
    const ofSize = (size: number) => groups.filter((group) => group.length === size);
    const keepJokers = this.isHaveRocket(hand);
    return {
      singles: ofSize(1).filter(([card]) => !keepJokers || !this.isJoker(card)),
      pairs: ofSize(2),
      triples: ofSize(3),
      fours: ofSize(4),
    };
  }

  /** Lines of consecutive weights, shorter ones first, then lower ones. */
  private linesOf(steps: readonly number[][], shortest: number, longest: number) {
    const fitting = steps.filter(([card]) => this.fitsLine(card));
    const lines: number[][] = [];
    for (let length = shortest; length <= Math.min(longest, fitting.length); length++) {
      for (let start = 0; start + length <= fitting.length; start++) {
        const line = fitting.slice(start, start + length);
        if (this.isConsecutive(line)) lines.push(line.flat());
      }
    }
    return lines;
  }

  /**
   * Adds every choice of `count` groups to the body. First only from the first pool, then from the first two
   * and so on, so that loose cards are used before groups are broken up.
   */
  private withCompany(body: readonly number[], pools: readonly number[][][], count: number) {
    const plays = pools
      .map((_, i) => pools.slice(0, i + 1).flat())
      .flatMap((added) => this.getAllNumbersCombo(added, count, false))
      .map((added) => body.concat(...added));
    this.getNoSameArr(plays);
    return plays;
  }

  private plays(type: CARD_TYPE, sets: readonly number[][]) {
    return sets.map((cards) => new Combo(type, cards[0], cards));
  }

  private weightsOf(cards: readonly number[]) {
    const weights = cards.map((card) => this.getCardSize(card));
    return weights.sort((a, b) => a - b).join();
  }
}
