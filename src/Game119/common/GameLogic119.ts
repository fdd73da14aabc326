import { Combinations119, isPair, pairUp, record, startsWithAllJokers } from './Combinations119';
import {
  CARD_SIZE,
  CARD_SIZE_10,
  CardType_DOUBLE,
  CardType_LIAN_DUI,
  CardType_SINGLE,
  RetOutComb,
  SORT_COLOR_10ZZ,
} from './GameDef119';

/**
 * The rules of the trump game. This last layer takes a throw apart and finds the plays that answer its parts.
 * Its searches append to the caller's list and expect cards of one suit class.
 */
export class GameLogic119 extends Combinations119 {
  /**
   * Splits a throw into the parts that followers must answer. Callers take tractors from the
   * end, the lowest first.
   */
  analyse_shuaipai_cards(cards: number[], count: number, list: RetOutComb[]) {
    const sorted = this.inHandOrder(cards, count);
    const parts = pairUp(sorted);
    const jokers = parts.filter(([card]) => this.is_joker(card));
    const tens = parts.filter(isTen).reverse();
    const others = parts.filter((part) => !jokers.includes(part) && !isTen(part));
    const { runTens, restTens } = this.chooseRunTens(tens.filter(isPair));
    const split = [
      ...(startsWithAllJokers(sorted) ? [jokers.flat()] : jokers),
      ...tens.filter(isSingle),
      ...restTens,
      ...others.filter(isSingle),
      ...this.joinRuns([...runTens, ...others.filter(isPair)]),
    ];
    list.push(...split.map(combination));
  }

  /** Every distinct card once; those that share their size with no other card come first. */
  get_all_single_cards(cards: number[], count: number, list: RetOutComb[]) {
    const groups = this.get_all_same_size_cards(cards, count);
    const ordered = [...groups.filter(isSingle), ...groups.filter((group) => !isSingle(group))];
    list.push(...ordered.flatMap((group) => [...new Set(group)]).map((card) => combination([card])));
  }

  get_all_double_cards(cards: number[], count: number, list: RetOutComb[]) {
    list.push(...pairUp(this.inHandOrder(cards, count)).filter(isPair).map(combination));
  }

  /** Every tractor of `length` cards, overlapping ones too, from the highest down. */
  get_all_targetliandui_cards(cards: number[], count: number, list: RetOutComb[], length: number) {
    if (length < 4 || length % 2 !== 0) return;
    const sorted = this.inHandOrder(cards, count);
    if (length === 4 && startsWithAllJokers(sorted)) list.push(combination(sorted.slice(0, 4)));

    const pairs = pairUp(sorted).filter((part) => isPair(part) && !this.is_joker(part[0]));
    const { runTens } = this.chooseRunTens(pairs.filter(isTen));
    const material = [...runTens, ...pairs.filter((pair) => !isTen(pair))];
    for (let end = length / 2; end <= material.length; end++) {
      const run = material.slice(end - length / 2, end);
      if (this.isRun(run)) list.push(combination(run.flat()));
    }
  }

  /**
   * Chooses the tens for tractors. All pairs of off-trump tens have the same rank, so only one can
   * be in a tractor.
   */
  private chooseRunTens(tenPairs: number[][]) {
    const isTrumpTen = ([card]: number[]) => this.get_card_sort_color(card) === SORT_COLOR_10ZZ;
    const offTrump = tenPairs.filter((pair) => !isTrumpTen(pair));
    return {
      runTens: [...tenPairs.filter(isTrumpTen), ...offTrump.slice(0, 1)],
      restTens: offTrump.slice(1),
    };
  }

  /** Joins pairs that follow on each other, from the highest down. */
  private joinRuns(pairs: number[][]) {
    const runs: number[][] = [];
    pairs.forEach((pair, i) => {
      if (i > 0 && this.followsOn(pairs[i - 1], pair)) runs[runs.length - 1].push(...pair);
      else runs.push([...pair]);
    });
    return runs;
  }
}

const isSingle = (part: number[]) => part.length === 1;
const isTen = ([card]: number[]) => CARD_SIZE(card) === CARD_SIZE_10;

function combination(cards: number[]) {
  const out = new RetOutComb();
  const types = [CardType_SINGLE, CardType_DOUBLE];
  record(out, cards, types[cards.length - 1] ?? CardType_LIAN_DUI);
  return out;
}

export const g_GameLogic = new GameLogic119();
