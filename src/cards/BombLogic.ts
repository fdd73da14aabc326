import { SORT_TYPE_A, SORT_TYPE_COUNT } from './bombCodes';
import { CardLogic } from './CardLogic';

type Test = (cards: number[], count?: number) => boolean;

/**
 * Helpers for the rules of games with several decks, whose bombs consist of many equal cards or of jokers.
 */
export class BombLogic extends CardLogic {
  readonly isFourBomb = this.equalCards(4);
  readonly is_five_bomb = this.equalCards(5);
  readonly is_six_bomb = this.equalCards(6);
  readonly is_seven_bomb = this.equalCards(7);
  readonly is_eight_bomb = this.equalCards(8);
  readonly is_joker_bomb = this.jokers(4);

  /** Whether all cards have one face and none is a joker, whatever their number. */
  is_no_joker_bomb(cards: number[], count = cards.length) {
    return !this.isExistJoker(cards, count) && this.getAllSameSizeCards(cards, count).length === 1;
  }

  /** The two modes are named crosswise: `SORT_TYPE_COUNT` sorts by weight, `SORT_TYPE_A` by group. */
  sort_cards_by_type(cards: number[], count: number, type: number) {
    if (type === SORT_TYPE_COUNT) this.sortCardsBySizeDown(cards, count);
    else if (type === SORT_TYPE_A) this.sortCardsByCount(cards, count);
  }

  /** Single cards, those that break no group first. */
  getAllHintSingleCards(cards: number[], count: number) {
    return this.takeFromGroups(cards, count, 1);
  }

  getAllHintDoubleCards(cards: number[], count: number) {
    return this.takeFromGroups(cards, count, 2);
  }

  getAllHintThreeCards(cards: number[], count: number) {
    return this.takeFromGroups(cards, count, 3);
  }

  swap(cards: number[], i: number, j: number) {
    [cards[i], cards[j]] = [cards[j], cards[i]];
  }

  protected equalCards(size: number): Test {
    return (cards, count = cards.length) => count === size && this.is_no_joker_bomb(cards, count);
  }

  protected jokers(size: number): Test {
    return (cards, count = cards.length) => count === size && this.areJokers(cards, count);
  }

  protected areJokers(cards: readonly number[], count: number) {
    return cards.slice(0, count).every((card) => this.isJoker(card));
  }

  /** Takes `size` cards from each group that has them, the smallest groups first. Bombs are left whole. */
  private takeFromGroups(cards: number[], count: number, size: number) {
    const groups = this.getAllSameSizeCards(cards, count);
    return [1, 2, 3]
      .filter((length) => length >= size)
      .flatMap((length) => groups.filter((group) => group.length === length))
      .map((group) => group.slice(0, size));
  }
}
