import { BombLogic } from '../../cards/BombLogic';
import { SIZE } from './GameDefine108';

/** A set of cards with more separate runs of triples is not a plane. */
const MAX_RUNS = 4;

/**
 * Tests for each kind of play. Lists have a separate count, and may be left sorted ascending. `last` tells
 * whether the cards are all that the player holds: then wings may be missing.
 */
export class Shapes108 extends BombLogic {
  readonly is_three_joker_bomb = this.jokers(3);
  readonly is_three_wushik_bomb = this.wushikSets(3);
  readonly is_four_wushik_bomb = this.wushikSets(4);
  readonly is_five_wushik_bomb = this.wushikSets(5);
  readonly is_six_wushik_bomb = this.wushikSets(6);
  readonly is_seven_wushik_bomb = this.wushikSets(7);
  readonly is_eight_wushik_bomb = this.wushikSets(8);

  /** Another name for `getSameSizeCard`. */
  getSameNumSizeCard(cards: readonly number[], card: number) {
    return this.getSameSizeCard(cards, card);
  }

  isDouble(cards: number[], count: number) {
    return count === 2 && !this.isJoker(cards[0]) && this.getSize(cards[0]) === this.getSize(cards[1]);
  }

  is_two_dif_joker_bomb(cards: number[], count: number) {
    return this.isJokerPair(cards, count) && this.getSize(cards[0]) !== this.getSize(cards[1]);
  }

  is_two_bjoker_bomb(cards: number[], count: number) {
    return (
      this.isJokerPair(cards, count) && cards.slice(0, 2).every((card) => this.getSize(card) === SIZE._BJOKER)
    );
  }

  is_two_rjoker_bomb(cards: number[], count: number) {
    return (
      this.isJokerPair(cards, count) && cards.slice(0, 2).every((card) => this.getSize(card) === SIZE._RJOKER)
    );
  }

  /** 5, 10 and K. */
  is_wushik(cards: number[], count: number) {
    return this.isWushik(cards, count, 1);
  }

  is_tonghua_wushik(cards: number[], count: number) {
    return this.is_wushik(cards, count) && new Set(cards.slice(0, count).map(this.getColor)).size === 1;
  }

  /** Three of a face with any two cards. */
  is_sandaier(cards: number[], count: number, last = false) {
    if (count > 5 || count < (last ? 3 : 5)) return false;
    const groups = this.getAllSameSizeCards(cards, count);
    return groups.length === 1 ? count === 3 : groups.some((group) => group.length >= 3);
  }

  /** Three or more consecutive pairs up to the ace. */
  is_liandui(cards: number[], count: number) {
    return count >= 6 && this.isRunOf(2, cards, count);
  }

  /** Seven or more consecutive cards up to the ace. */
  is_shunzi(cards: number[], count: number) {
    return count >= 7 && this.isRunOf(1, cards, count);
  }

  /** A plane: consecutive triples with up to two wings, of any kind, for each. */
  is_feiji(cards: number[], count: number, last = false) {
    if (count < 6 || (!last && count % 5 !== 0)) return false;
    return this.get_feiji_count(cards, count) * 5 >= count;
  }

  /** The number of triples in the longest run. */
  get_feiji_count(cards: number[], count: number) {
    return this.longestRun(cards, count).length;
  }

  get_feiji_max_card_size(cards: number[], count: number) {
    const top = this.longestRun(cards, count).at(-1);
    return top ? this.getCardSize(top[0]) : 0;
  }

  get_double_max_card_size(cards: readonly number[]) {
    return this.getCardSize(cards[0]);
  }

  get_no_joker_bomb_max_card_size(cards: readonly number[]) {
    return this.getCardSize(cards[0]);
  }

  get_shunzi_max_card_size(cards: number[], count: number) {
    this.sortCardsBySizeUp(cards, count);
    return this.getCardSize(cards[count - 1]);
  }

  get_sanliandui_max_card_size(cards: number[], count: number) {
    return this.get_shunzi_max_card_size(cards, count);
  }

  get_sandaier_max_card_size(cards: number[], count: number) {
    const three = this.getAllSameSizeCards(cards, count).find((group) => group.length >= 3);
    return three ? this.getCardSize(three[0]) : -1;
  }

  /**
   * Runs of consecutive weights with three or more cards each; none if there are too many. Twos are only
   * included in the search for plays.
   */
  protected tripleRuns(cards: number[], count: number, withTwos = false) {
    const runs: number[][][] = [];
    let previous = 0;
    for (const group of this.getAllSameSizeCards(cards, count)) {
      const weight = this.getCardSize(group[0]);
      if (group.length < 3 || (!withTwos && this.getSize(group[0]) === SIZE._2)) continue;
      if (runs.length > 0 && weight === previous + 1) runs[runs.length - 1].push(group);
      else runs.push([group]);
      previous = weight;
    }
    return runs.length > MAX_RUNS ? [] : runs;
  }

  private longestRun(cards: number[], count: number) {
    return this.tripleRuns(cards, count).reduce((best, run) => (run.length > best.length ? run : best), []);
  }

  private isRunOf(size: number, cards: number[], count: number) {
    if (this.isExistEr(cards, count) || this.isExistJoker(cards, count)) return false;
    const groups = this.getAllSameSizeCards(cards, count);
    const weights = groups.map((group) => this.getCardSize(group[0]));
    return groups.every((group, i) => group.length === size && weights[i] === weights[0] + i);
  }

  private isJokerPair(cards: number[], count: number) {
    return count === 2 && this.areJokers(cards, count);
  }

  private wushikSets(sets: number) {
    return (cards: number[], count: number) => this.isWushik(cards, count, sets);
  }

  private isWushik(cards: number[], count: number, sets: number) {
    if (count !== 3 * sets) return false;
    const groups = this.getAllSameSizeCards(cards, count);
    const faces = groups.map((group) => (group.length === sets ? this.getSize(group[0]) : 0));
    return faces.join() === [SIZE._5, SIZE._10, SIZE._K].join();
  }
}
