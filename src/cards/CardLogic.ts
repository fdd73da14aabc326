import {
  colorOf,
  countFaces,
  faceOf,
  makeCard,
  sortByCount,
  sortDown,
  sortUp,
  splitByWeight,
  WEIGHT_2,
  type Weigh,
  weightByFace,
} from './cards';

/**
 * Helpers for the rules of all card games, under the names that these share. A game whose jokers are other
 * bytes passes its own weights.
 */
export class CardLogic {
  constructor(private readonly weigh: Weigh = weightByFace) {}

  getColor(card: number) {
    return colorOf(card);
  }

  getSize(card: number) {
    return faceOf(card);
  }

  getCardSize(card: number) {
    return this.weigh(card);
  }

  isBack(card: number) {
    return card === 0;
  }

  isJoker(card: number) {
    return this.weigh(card) > WEIGHT_2;
  }

  isExistJoker(cards: readonly number[], count = cards.length) {
    return cards.slice(0, count).some((card) => this.isJoker(card));
  }

  isExistEr(cards: readonly number[], count = cards.length) {
    return cards.slice(0, count).some((card) => this.weigh(card) === WEIGHT_2);
  }

  switchToIndex(cards: readonly number[]) {
    return countFaces(cards);
  }

  sortCardsBySizeUp(cards: number[], count = cards.length) {
    sortUp(cards, count, this.weigh);
  }

  sortCardsBySizeDown(cards: number[], count = cards.length) {
    sortDown(cards, count, this.weigh);
  }

  sortCardsByCount(cards: number[], count = cards.length) {
    sortByCount(cards, count, this.weigh);
  }

  /** One card of each weight. Also sorts the list ascending, which callers rely on. */
  getNoSameSize(cards: number[], count = cards.length) {
    return this.getAllSameSizeCards(cards, count).map((group) => group[0]);
  }

  getSameSizeCard(cards: readonly number[], card: number) {
    return cards.filter((other) => this.weigh(other) === this.weigh(card));
  }

  /** The cards in groups of equal weight. Also sorts the list ascending, which callers rely on. */
  getAllSameSizeCards(cards: number[], count = cards.length) {
    this.sortCardsBySizeUp(cards, count);
    return splitByWeight(cards.slice(0, count), this.weigh);
  }

  memset(cards: number[], value: number) {
    return cards.fill(value);
  }

  memcpy(destination: number[], source: readonly number[], count: number) {
    for (let i = 0; i < count; i++) destination[i] = source[i];
    return destination;
  }

  // Scripts may call these names; the client itself needs none of them.
  getCard(color: number, face: number) {
    return makeCard(color, face);
  }
}
