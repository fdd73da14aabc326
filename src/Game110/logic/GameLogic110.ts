/*
 * Adds the bonus of the bottom cards to the shared landlord hints, as a chain of tests in which
 * the first match wins, so their order matters.
 */
import { colorOf } from '../../cards/cards';
import { LandlordHints } from '../../cards/landlord/LandlordHints';
import { BCT_TYPE } from './GameDefine110';

const HIGHEST_SMALL_CARD = 9;

/** The rules of the two-player landlord game. */
export class GameLogic extends LandlordHints {
  /** The bonus of the three bottom cards. If several apply, the one with the highest multiple. */
  getTopCardType(cards: readonly number[]) {
    if (cards.length !== 3 || cards.some((card) => this.isBack(card))) return BCT_TYPE.CT_NULL;
    // Groups a copy, which leaves the caller's array as it was.
    const groups = this.getAllSameSizeCards([...cards]);
    const jokers = cards.filter((card) => this.isJoker(card)).length;
    if (jokers === 2) return BCT_TYPE.BCT_TWO_JOKER;
    if (groups.length === 1) return BCT_TYPE.BCT_THREE;
    if (groups.length === 3 && this.isStraight(groups)) return BCT_TYPE.BCT_ONE_LINE;
    if (cards.every((card) => colorOf(card) === colorOf(cards[0]))) return BCT_TYPE.BCT_SAME_COLOR;
    // Comes before the pair: 3 4 3 has a multiple of 3 as small cards, but 2 as a pair.
    if (cards.every((card) => this.getCardSize(card) <= HIGHEST_SMALL_CARD)) return BCT_TYPE.BCT_ALL_SMALL;
    if (jokers === 1) return BCT_TYPE.BCT_ONE_JOKER;
    return groups.length === 2 ? BCT_TYPE.BCT_DOUBLE : BCT_TYPE.CT_NULL;
  }

  private isStraight(groups: readonly number[][]) {
    // Q K A is a line, but K A 2 is not, although its cards form three groups too.
    return groups.every(([card]) => this.fitsLine(card)) && this.isConsecutive(groups);
  }
}
