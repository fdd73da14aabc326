/*
 * Turns the number of cards in a play into its `CARD_TYPE`, through one table for equal cards and
 * one for jokers. A type is found by its position: the first table starts at zero cards and the
 * second at four jokers, so an entry added or left out in the middle would shift all types after
 * it. `GameLogic` extends this class and examines the cards before it asks for a type, because the
 * lookups see nothing but a number.
 */
import { BombLogic } from '../../cards/BombLogic';
import { CARD_TYPE } from './GameDefine115';

/** Types of plays of equal cards, by their number. */
const SAME_SIZE_TYPES = [
  CARD_TYPE.CT_WRONG,
  CARD_TYPE.CT_SINGLE,
  CARD_TYPE.CT_DOUBLE,
  CARD_TYPE.CT_GZ_TRIPLE,
  CARD_TYPE.CT_FOUR_BOMB,
  CARD_TYPE.CT_FIVE_BOMB,
  CARD_TYPE.CT_SIX_BOMB,
  CARD_TYPE.CT_SEVEN_BOMB,
  CARD_TYPE.CT_GZ_EIGHT_BOMB,
  CARD_TYPE.CT_NINE_BOMB,
  CARD_TYPE.CT_TEN_BOMB,
  CARD_TYPE.CT_ELEVEN_BOMB,
  CARD_TYPE.CT_TEWLVE_BOMB,
  CARD_TYPE.CT_THIRTEEN_BOMB,
  CARD_TYPE.CT_FOURTEEN_BOMB,
  CARD_TYPE.CT_FIVETEEN_BOMB,
  CARD_TYPE.CT_SIXTEEN_BOMB,
  CARD_TYPE.CT_SEVENTEEN_BOMB,
  CARD_TYPE.CT_EIGHTTEEN_BOMB,
  CARD_TYPE.CT_NINETEEN_BOMB,
  CARD_TYPE.CT_TWENTY_BOMB,
  CARD_TYPE.CT_TWENTY_ONE_BOMB,
  CARD_TYPE.CT_TWENTY_TWO_BOMB,
  CARD_TYPE.CT_TWENTY_THREE_BOMB,
  CARD_TYPE.CT_TWENTY_FOUR_BOMB,
  CARD_TYPE.CT_TWENTY_FIVE_BOMB,
  CARD_TYPE.CT_TWENTY_SIX_BOMB,
  CARD_TYPE.CT_TWENTY_SEVEN_BOMB,
  CARD_TYPE.CT_TWENTY_EIGHT_BOMB,
];

/** Types of joker bombs, by their number from four on. */
const JOKER_TYPES = [
  CARD_TYPE.CT_FOUR_JOKER_BOMB,
  CARD_TYPE.CT_FIVE_JOKER_BOMB,
  CARD_TYPE.CT_SIX_JOKER_BOMB,
  CARD_TYPE.CT_SEVEN_JOKER_BOMB,
  CARD_TYPE.CT_EIGHT_JOKER_BOMB,
  CARD_TYPE.CT_NINE_JOKER_BOMB,
  CARD_TYPE.CT_TEN_JOKER_BOMB,
  CARD_TYPE.CT_ELEVEN_JOKER_BOMB,
  CARD_TYPE.CT_TEWLVE_JOKER_BOMB,
  CARD_TYPE.CT_THIRTEEN_JOKER_BOMB,
  CARD_TYPE.CT_FOURTEEN_JOKER_BOMB,
  CARD_TYPE.CT_FIVETEEN_JOKER_BOMB,
  CARD_TYPE.CT_SIXTEEN_JOKER_BOMB,
];

/** Bombs of up to 28 cards of one size, or of up to 16 jokers. */
export class Bombs115 extends BombLogic {
  /**
   * The helper is inherited and can be called here, because field initializers run after the base
   * constructor. The sizes end at 28, like `SAME_SIZE_TYPES`.
   */
  readonly is_nine_bomb = this.equalCards(9);
  readonly is_ten_bomb = this.equalCards(10);
  readonly is_eleven_bomb = this.equalCards(11);
  readonly is_twelve_bomb = this.equalCards(12);
  readonly is_thirteen_bomb = this.equalCards(13);
  readonly is_fourteen_bomb = this.equalCards(14);
  readonly is_fifteen_bomb = this.equalCards(15);
  readonly is_sixteen_bomb = this.equalCards(16);
  readonly is_seventeen_bomb = this.equalCards(17);
  readonly is_eighteen_bomb = this.equalCards(18);
  readonly is_nineteen_bomb = this.equalCards(19);
  readonly is_twenty_bomb = this.equalCards(20);
  readonly is_twenty_one_bomb = this.equalCards(21);
  readonly is_twenty_two_bomb = this.equalCards(22);
  readonly is_twenty_three_bomb = this.equalCards(23);
  readonly is_twenty_four_bomb = this.equalCards(24);
  readonly is_twenty_five_bomb = this.equalCards(25);
  readonly is_twenty_six_bomb = this.equalCards(26);
  readonly is_twenty_seven_bomb = this.equalCards(27);
  readonly is_twenty_eight_bomb = this.equalCards(28);

  /**
   * These end at 16, the last size that `JOKER_TYPES` has an entry for.
   */
  readonly is_five_joker_bomb = this.jokers(5);
  readonly is_six_joker_bomb = this.jokers(6);
  readonly is_seven_joker_bomb = this.jokers(7);
  readonly is_eight_joker_bomb = this.jokers(8);
  readonly is_nine_joker_bomb = this.jokers(9);
  readonly is_ten_joker_bomb = this.jokers(10);
  readonly is_eleven_joker_bomb = this.jokers(11);
  readonly is_twelve_joker_bomb = this.jokers(12);
  readonly is_thirteen_joker_bomb = this.jokers(13);
  readonly is_fourteen_joker_bomb = this.jokers(14);
  readonly is_fifteen_joker_bomb = this.jokers(15);
  readonly is_sixteen_joker_bomb = this.jokers(16);

  /**
   * The count itself is the index: 8 gives `CT_GZ_EIGHT_BOMB`. 29 lies beyond the end of the
   * table, so the fallback turns it into `CT_WRONG`. The caller must know already that the cards
   * are equal.
   */
  get_cards_type_by_count(count: number) {
    return SAME_SIZE_TYPES[count] ?? CARD_TYPE.CT_WRONG;
  }

  /**
   * Four jokers are entry 0, so 6 reads entry 2, `CT_SIX_JOKER_BOMB`. 3 would read entry -1 and 17
   * entry 13; neither exists, and both become `CT_WRONG`.
   */
  get_joker_bomb_count(count: number) {
    return JOKER_TYPES[count - 4] ?? CARD_TYPE.CT_WRONG;
  }
}
