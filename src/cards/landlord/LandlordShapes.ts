import { CardLogic } from '../CardLogic';
import { WEIGHT_2, weightByJokerByte } from '../cards';
import { CARD_TYPE } from './combo';

export const SMALL_JOKER = 0x41;
export const BIG_JOKER = 0x42;

/** Tests for each kind of play. Some of them leave the list sorted ascending. */
export class LandlordShapes extends CardLogic {
  /** Valid group sizes, largest first, for a four with two cards or pairs. */
  protected fourTakeTwoSizes = ['4,1,1', '4,2', '4,2,2'];

  constructor() {
    super(weightByJokerByte);
  }

  isHaveRocket(cards: readonly number[]) {
    return [SMALL_JOKER, BIG_JOKER].every((joker) => cards.filter((card) => card === joker).length === 1);
  }

  isRocket(cards: readonly number[]) {
    return cards.length === 2 && cards.every((card) => this.isJoker(card));
  }

  isDouble(cards: readonly number[]) {
    return this.isOfOneWeight(cards, 2);
  }

  isThree(cards: readonly number[]) {
    return this.isOfOneWeight(cards, 3);
  }

  isFourBomb(cards: readonly number[]) {
    return this.isOfOneWeight(cards, 4);
  }

  isOneLine(cards: number[]) {
    return this.isLine(cards, 1, 5);
  }

  isDoubleLine(cards: number[]) {
    return this.isLine(cards, 2, 3);
  }

  isThreeLine(cards: number[]) {
    return this.isLine(cards, 3, 2);
  }

  isThreeTakeOne(cards: number[]) {
    return cards.length === 4 && this.groupSizes(cards) === '3,1';
  }

  isThreeTakeTwo(cards: number[]) {
    return cards.length === 5 && this.groupSizes(cards) === '3,2';
  }

  /** A plane with single wings. A four counts as a triple and a wing. */
  isThreeLineTakeOne(cards: number[]) {
    if (cards.length % 4 !== 0) return false;
    const groups = this.getAllSameSizeCards(cards);
    const triples = groups.filter((group) => group.length >= 3).flatMap((group) => group.slice(0, 3));
    return (cards.length - triples.length) * 3 === triples.length && this.isThreeLine(triples);
  }

  /** A plane with pairs as wings. A four counts as two pairs. */
  isThreeLineTakeTwo(cards: number[]) {
    if (cards.length % 5 !== 0) return false;
    const groups = this.getAllSameSizeCards(cards);
    const triples = groups.filter((group) => group.length === 3);
    const wings = groups.filter((group) => group.length !== 3);
    return (
      wings.every((group) => group.length === 2 || group.length === 4) &&
      wings.flat().length === triples.length * 2 &&
      this.isThreeLine(triples.flat())
    );
  }

  isFourTakeTwo(cards: number[]) {
    return [6, 8].includes(cards.length) && this.fourTakeTwoSizes.includes(this.groupSizes(cards));
  }

  /**
   * The type of the cards as one play. No set of cards passes the tests of two types that differ in effect.
   */
  protected typeOf(cards: readonly number[]) {
    if (cards.length === 0) return CARD_TYPE.CT_INVALID;
    if (cards.length === 1) return CARD_TYPE.CT_SINGLE;
    const set = [...cards];
    if (this.isRocket(set)) return CARD_TYPE.CT_MISSILE_CARD;
    if (this.isDouble(set)) return CARD_TYPE.CT_DOUBLE;
    if (this.isThree(set)) return CARD_TYPE.CT_THREE;
    if (this.isFourBomb(set)) return CARD_TYPE.CT_BOMB_CARD;
    if (this.isOneLine(set)) return CARD_TYPE.CT_ONE_LINE;
    if (this.isDoubleLine(set)) return CARD_TYPE.CT_DOUBLE_LINE;
    if (this.isThreeLine(set)) return CARD_TYPE.CT_THREE_LINE;
    if (this.isThreeTakeOne(set)) return CARD_TYPE.CT_THREE_TAKE_ONE;
    if (this.isThreeTakeTwo(set)) return CARD_TYPE.CT_THREE_TAKE_TWO;
    if (this.isThreeLineTakeOne(set)) return CARD_TYPE.CT_THREE_LINE_TAKE_ONE;
    if (this.isThreeLineTakeTwo(set)) return CARD_TYPE.CT_THREE_LINE_TAKE_TWO;
    if (this.isFourTakeTwo(set)) return CARD_TYPE.CT_FOUR_TAKE_TWO;
    return CARD_TYPE.CT_INVALID;
  }

  /** Whether a card can be part of a line: twos and jokers can't. */
  protected fitsLine(card: number) {
    return this.getCardSize(card) < WEIGHT_2;
  }

  /** Whether the weights of the groups are consecutive. */
  protected isConsecutive(groups: readonly number[][]) {
    const lowest = this.getCardSize(groups[0][0]);
    return groups.every((group, i) => this.getCardSize(group[0]) === lowest + i);
  }

  private isLine(cards: number[], size: number, shortest: number) {
    if (cards.length < size * shortest || cards.length % size !== 0) return false;
    if (!cards.every((card) => this.fitsLine(card))) return false;
    const groups = this.getAllSameSizeCards(cards);
    return groups.every((group) => group.length === size) && this.isConsecutive(groups);
  }

  private isOfOneWeight(cards: readonly number[], count: number) {
    return cards.length === count && this.getSameSizeCard(cards, cards[0]).length === count;
  }

  private groupSizes(cards: number[]) {
    const sizes = this.getAllSameSizeCards(cards).map((group) => group.length);
    return sizes.sort((a, b) => b - a).join();
  }
}
