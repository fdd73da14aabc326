import { difference, groupsOf, WEIGHT_2, weightByFace } from '../../cards/cards';
import { choose, firstOf, firstTwoOf, withKickers } from '../../cards/landlord/choices';
import { CardTypeEnum, RetOutComb } from './GameDefineGUANPAI';
import { Plays121, writePlay } from './Plays121';

/** The method that finds plays of each type. Bombs are searched for against all types. */
const FINDERS = [
  [CardTypeEnum.CT_121_SINGLE, 'get_all_single_cards'],
  [CardTypeEnum.CT_121_DOUBLE, 'get_all_double_cards'],
  [CardTypeEnum.CT_121_SHUN_ZI, 'get_all_targetshunzi_cards'],
  [CardTypeEnum.CT_121_SAN_DAI_ER, 'get_all_sandaier_cards'],
  [CardTypeEnum.CT_121_FEIJI, 'get_all_targetfeiji_cards'],
  [CardTypeEnum.CT_121_LIAN_DUI, 'get_all_targetliandui_cards'],
  [CardTypeEnum.CT_121_SIDAIER, 'get_all_sidaier_cards'],
] as const;

const ofSize = (groups: readonly number[][], size: number) => groups.filter((group) => group.length === size);

/**
 * The rules of the game, with the search for hints. Each finder appends the plays that beat `target` to
 * `list`; an empty target stands for a lead.
 */
export class GameLogic extends Plays121 {
  /** Replaces the list with all plays of the hand that beat the target. */
  get_all_hint_comb_list(hand: readonly number[], count: number, target: RetOutComb, list: RetOutComb[]) {
    list.length = 0;
    if (target.cardtype === CardTypeEnum.CT_121_WRONG) return;
    const cards = hand.slice(0, count);
    for (const [type, find] of FINDERS) {
      if (type === target.cardtype) this[find](target, cards, cards.length, list);
    }
    this.get_all_targetbomb_four_cards(target, cards, cards.length, list);
  }

  /** Loose cards first, then the lowest of every pair and triple. */
  get_all_single_cards(target: RetOutComb, hand: number[], count: number, list: RetOutComb[]) {
    const groups = this.groupsAbove(target, hand, count);
    const broken = groups.filter((group) => group.length === 2 || group.length === 3);
    this.offer(list, CardTypeEnum.CT_121_SINGLE, [...ofSize(groups, 1), ...firstOf(broken)]);
  }

  get_all_double_cards(target: RetOutComb, hand: number[], count: number, list: RetOutComb[]) {
    const groups = this.groupsAbove(target, hand, count);
    this.offer(list, CardTypeEnum.CT_121_DOUBLE, [...ofSize(groups, 2), ...firstTwoOf(ofSize(groups, 3))]);
  }

  /** Triples with two cards. If the whole hand is such a play, it is the only one. */
  get_all_sandaier_cards(target: RetOutComb, hand: number[], count: number, list: RetOutComb[]) {
    const whole = new RetOutComb();
    if (this.is_sandaier(hand, count, whole, true)) {
      if (this.isAbove(target, whole.maxcard)) list.push(whole);
      return;
    }
    const triples = ofSize(this.groupsAbove(target, hand, count), 3);
    this.offer(list, CardTypeEnum.CT_121_SAN_DAI_ER, withKickers(triples, this.wingsOf(hand, count)));
  }

  get_all_targetshunzi_cards(target: RetOutComb, hand: number[], count: number, list: RetOutComb[]) {
    const lines = this.linesAbove(
      target,
      this.get_all_same_size_cards(hand, count),
      1,
      target.singlecardscount,
    );
    this.offer(list, CardTypeEnum.CT_121_SHUN_ZI, lines);
  }

  get_all_targetliandui_cards(target: RetOutComb, hand: number[], count: number, list: RetOutComb[]) {
    const lines = this.linesAbove(target, groupsOf(hand, count), 2, target.singlecardscount / 2);
    this.offer(list, CardTypeEnum.CT_121_LIAN_DUI, lines);
  }

  get_all_targetfeiji_cards(target: RetOutComb, hand: number[], count: number, list: RetOutComb[]) {
    const triples = target.feijicount;
    for (const line of this.linesAbove(target, groupsOf(hand, count), 3, triples)) {
      const wings = this.planeWings(difference(hand, count, line, line.length), triples * 2);
      this.offer(list, CardTypeEnum.CT_121_FEIJI, [[...line, ...wings]], triples);
    }
  }

  /**
   * The plane with other wings from the hand: not more than two of a face beside it, because a whole triple
   * there would make it longer. If too few are left, a plane of three or more may have fewer wings.
   */
  withShortWings({ singlecards, feijicount }: RetOutComb, hand: readonly number[]) {
    const line = singlecards.slice(0, 3 * feijicount);
    const isBeside = (card: number) =>
      weightByFace(card) < WEIGHT_2 &&
      line.some((own) => Math.abs(weightByFace(own) - weightByFace(card)) === 1);
    const rest = groupsOf(difference(hand, hand.length, line, line.length));
    const wings = rest.flatMap((group) => (isBeside(group[0]) ? group.slice(0, 2) : group));
    const most = Math.min(wings.length, 2 * feijicount);
    const count = most - ((line.length + most) % 5);
    return [...line, ...this.planeWings(wings, Math.max(0, count))];
  }

  get_all_sidaier_cards(target: RetOutComb, hand: number[], count: number, list: RetOutComb[]) {
    const fours = ofSize(this.groupsAbove(target, hand, count), 4);
    const wings = [...this.wingsOf(hand, count), firstTwoOf(ofSize(groupsOf(hand, count), 4))];
    this.offer(list, CardTypeEnum.CT_121_SIDAIER, withKickers(fours, wings));
  }

  /** All fours that beat the target, then the three twos. */
  get_all_targetbomb_four_cards(target: RetOutComb, hand: number[], count: number, list: RetOutComb[]) {
    const groups = this.get_all_same_size_cards(hand, count);
    const twos = ofSize(groups, 3).filter(([card]) => weightByFace(card) === WEIGHT_2);
    const bombs: RetOutComb[] = [];
    this.offer(bombs, CardTypeEnum.CT_121_FOUR_BOMB, ofSize(groups, 4));
    this.offer(bombs, CardTypeEnum.CT_121_THREE_2_BOMB, twos);
    list.push(...bombs.filter((bomb) => this.compare_tow_comb_cards(bomb, target)));
  }

  private offer(list: RetOutComb[], type: CardTypeEnum, plays: readonly number[][], triples = 0) {
    for (const cards of plays) {
      const play = new RetOutComb();
      writePlay(play, type, cards, triples);
      list.push(play);
    }
  }

  private isAbove(target: RetOutComb, card: number) {
    return weightByFace(card) > weightByFace(target.maxcard);
  }

  private groupsAbove(target: RetOutComb, hand: number[], count: number) {
    return this.get_all_same_size_cards(hand, count).filter(([card]) => this.isAbove(target, card));
  }

  /** Two cards to go with a triple or a four: loose cards first, then pairs, then two of a triple. */
  private wingsOf(hand: readonly number[], count: number) {
    const groups = groupsOf(hand, count);
    const loose = choose(ofSize(groups, 1).flat(), 2);
    return [loose, ofSize(groups, 2), firstTwoOf(ofSize(groups, 3))];
  }

  /** Runs of `length` consecutive faces above the target, with `size` cards each, from the highest down. */
  private linesAbove(target: RetOutComb, groups: readonly number[][], size: number, length: number) {
    const steps = groups
      .filter((group) => group.length >= size && weightByFace(group[0]) < WEIGHT_2)
      .map((group) => group.slice(0, size));
    const lines: number[][] = [];
    for (let top = steps.length; length > 0 && top >= length; top--) {
      const line = steps.slice(top - length, top);
      if (!this.isAbove(target, line[length - 1][0])) break;
      if (this.isConsecutive(line)) lines.push(line.reverse().flat());
    }
    return lines;
  }

  /** The wings of a plane: loose cards, then pairs; if these are too few, the lowest cards. */
  private planeWings(rest: readonly number[], count: number) {
    const groups = groupsOf(rest);
    const [loose, paired] = [ofSize(groups, 1).flat(), ofSize(groups, 2).flat()];
    const spare = loose.length >= count || loose.length + paired.length > count;
    return (spare ? [...loose, ...paired] : groups.flat()).slice(0, count);
  }
}

export const m_Logic = new GameLogic();
