export * from '../../cards/bombCodes';
export { cardsToText as CARDS_TO_HEX_STR } from '../../cards/cards';
export { COLOR, SIZE, WEIGHT } from '../../cards/names';

export const MAX_PLAYER = 5;
/** Number of cards in all decks together. */
export const MAX_CARD_COUNT = 380;
/** Number of cards in the largest play. */
export const MAX_OUTCARD_COUNT = 28;
/** Largest hand without a bomb: three of each face, and three jokers. */
export const MOST_WITHOUT_BOMB = 42;
export const CARD_INDEX_COUNT = 16;

/**
 * The kinds of play. From `CT_FOUR_BOMB` up, a play beats every lower kind. The missing numbers belong to
 * other games of the same server.
 */
export enum CARD_TYPE {
  CT_WRONG = 0,
  CT_SINGLE = 1,
  CT_DOUBLE = 2,
  CT_GZ_TRIPLE = 3,
  CT_FOUR_BOMB = 9,
  CT_FIVE_BOMB = 13,
  CT_SIX_BOMB = 14,
  CT_SEVEN_BOMB = 17,
  CT_FOUR_JOKER_BOMB = 19,
  CT_GZ_EIGHT_BOMB = 25,
  CT_NINE_BOMB,
  CT_FIVE_JOKER_BOMB,
  CT_TEN_BOMB,
  CT_ELEVEN_BOMB,
  CT_SIX_JOKER_BOMB,
  CT_TEWLVE_BOMB,
  CT_THIRTEEN_BOMB,
  CT_SEVEN_JOKER_BOMB,
  CT_FOURTEEN_BOMB,
  CT_FIVETEEN_BOMB,
  CT_EIGHT_JOKER_BOMB,
  CT_SIXTEEN_BOMB,
  CT_SEVENTEEN_BOMB,
  CT_NINE_JOKER_BOMB,
  CT_EIGHTTEEN_BOMB,
  CT_NINETEEN_BOMB,
  CT_TEN_JOKER_BOMB,
  CT_TWENTY_BOMB,
  CT_TWENTY_ONE_BOMB,
  CT_ELEVEN_JOKER_BOMB,
  CT_TWENTY_TWO_BOMB,
  CT_TWENTY_THREE_BOMB,
  CT_TEWLVE_JOKER_BOMB,
  CT_TWENTY_FOUR_BOMB,
  CT_TWENTY_FIVE_BOMB,
  CT_THIRTEEN_JOKER_BOMB,
  CT_TWENTY_SIX_BOMB,
  CT_TWENTY_SEVEN_BOMB,
  CT_FOURTEEN_JOKER_BOMB,
  CT_TWENTY_EIGHT_BOMB,
  CT_FIVETEEN_JOKER_BOMB,
  CT_SIXTEEN_JOKER_BOMB,
}

/** Button bit for passing automatically, because no card of the hand can be played. */
export const BUTTON_HINT_PASS = 128;

/** Reasons for the bill: the last round was played, the room was dissolved, or a player left. */
export const GER_NORMAL = 0;
export const GER_DISMISS = 1;
export const GER_USER_LEFT = 2;

export enum LOCAL_SEAT {
  VIEW_INDEX_0,
  VIEW_INDEX_1,
  VIEW_INDEX_2,
  VIEW_INDEX_3,
  VIEW_INDEX_4,
  LOCAL_COUNT,
}
