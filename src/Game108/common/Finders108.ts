import { difference } from '../../cards/cards';
import { CardTypes108 } from './CardTypes108';
import { SIZE } from './GameDefine108';

/**
 * Finds the plays of one kind in a hand. The lists are ordered from the lowest play, unless described
 * otherwise.
 */
export class Finders108 extends CardTypes108 {
  /** Loose cards first, then one of each pair and triple. Two or more jokers stay together. */
  get_all_hint_single_cards(hand: number[], count: number) {
    const keepJokers = this.get_joker_vec(hand, count).length >= 2;
    const groups = this.getAllSameSizeCards(hand, count).filter((group) => group.length <= 3);
    const singles = groups.filter((group) => group.length === 1 && !(keepJokers && this.isJoker(group[0])));
    const others = groups.filter((group) => group.length > 1 && !this.isJoker(group[0]));
    return [...singles, ...others].map((group) => group.slice(0, 1));
  }

  /** Pairs first, then two of each triple. */
  get_all_double_cards(hand: number[], count: number) {
    return this.getAllHintDoubleCards(hand, count).filter(([card]) => !this.isJoker(card));
  }

  /** Triples with two single cards, then with pairs, then with two cards of another triple. */
  get_all_sandaier_cards(hand: number[], count: number) {
    if (this.is_sandaier(hand, count, true)) return [hand.slice(0, count)];
    const groups = this.getAllSameSizeCards(hand, count);
    const [singles, pairs, triples] = [1, 2, 3].map((size) =>
      groups.filter((group) => group.length === size),
    );
    const [lowest, second] = triples;
    const withSingles =
      singles.length < 2 ? [] : triples.map((triple) => [...triple, ...singles[0], ...singles[1]]);
    const withPairs = triples.flatMap((triple) => pairs.map((pair) => [...triple, ...pair]));
    const withTriples = !second
      ? []
      : triples.map((triple) => [...triple, ...(triple === lowest ? second : lowest).slice(0, 2)]);
    return [...withSingles, ...withPairs, ...withTriples];
  }

  /** Straights of exactly `length` cards. */
  get_all_targetshunzi_cards(hand: number[], count: number, length: number) {
    return this.runsOf(1, hand, count, length).filter((run) => this.is_shunzi(run, run.length));
  }

  /** Runs of exactly `pairs` pairs, which may come out of triples and bombs. */
  get_all_targetliandui_cards(hand: number[], count: number, pairs: number) {
    return this.runsOf(2, hand, count, pairs).filter((run) => this.is_liandui(run, run.length));
  }

  /**
   * Planes of exactly `triples` triples with full wings. If the hand is not larger than that, it is played as
   * a whole.
   */
  get_all_targetfeiji_cards(hand: number[], count: number, triples: number) {
    const runs = this.tripleRuns(hand, count, true);
    const bodies = runs
      .flatMap((run) => windows(run, triples))
      .map((groups) => groups.flatMap((group) => group.slice(0, 3)));
    if (bodies.length > 0 && 5 * triples >= count) return [hand.slice(0, count)];
    return bodies.map((body) => [...body, ...this.wingsFor(body, hand, count)]);
  }

  /** Chooses the wings of a plane: loose cards and pairs, or any cards if these are too few. */
  private wingsFor(body: number[], hand: number[], count: number) {
    const groups = this.getAllSameSizeCards(hand, count);
    const loose = [1, 2].flatMap((size) => groups.filter((group) => group.length === size)).flat();
    const wings = (body.length / 3) * 2;
    return (loose.length >= wings ? loose : difference(hand, count, body, body.length)).slice(0, wings);
  }

  /**
   * At most one play: a 5-10-K, of one colour if possible; with three sets or more, all of them as a bomb.
   */
  get_all_wushik_cards(hand: number[], count: number) {
    const cards = hand.slice(0, count);
    const [fives, tens, kings] = [SIZE._5, SIZE._10, SIZE._K].map((size) =>
      cards.filter((card) => this.getSize(card) === size),
    );
    const sets = Math.min(fives.length, tens.length, kings.length);
    if (sets === 0) return [];
    if (sets >= 3) return [[fives, tens, kings].flatMap((group) => group.slice(0, sets))];
    for (const five of fives) {
      const sameColor = (card: number) => this.getColor(card) === this.getColor(five);
      const [ten, king] = [tens.find(sameColor), kings.find(sameColor)];
      if (ten !== undefined && king !== undefined) return [[five, ten, king]];
    }
    return [[fives[0], tens[0], kings[0]]];
  }

  /** Groups of four or more equal cards as a whole, then all jokers together. */
  get_all_bomb_cards(hand: number[], count: number) {
    const jokers = this.get_joker_vec(hand, count);
    const groups = this.getAllSameSizeCards(hand, count);
    const bombs = groups.filter((group) => group.length >= 4 && !this.isJoker(group[0]));
    return jokers.length >= 2 ? [...bombs, jokers] : bombs;
  }

  get_joker_vec(hand: number[], count: number) {
    return hand.slice(0, count).filter((card) => this.isJoker(card));
  }

  get_difference(a: number[], countA: number, b: number[], countB: number) {
    return difference(a, countA, b, countB);
  }

  private runsOf(size: number, hand: number[], count: number, length: number) {
    const groups = this.getAllSameSizeCards(hand, count).filter(
      (group) => group.length >= size && this.getSize(group[0]) !== SIZE._2 && !this.isJoker(group[0]),
    );
    return windows(groups, length).map((run) => run.flatMap((group) => group.slice(0, size)));
  }
}

/** All sublists of `length` neighbours. */
function windows<T>(list: T[], length: number) {
  if (length < 1 || length > list.length) return [];
  return list.slice(length - 1).map((_, start) => list.slice(start, start + length));
}
