export * from '../../cards/bombCodes';
export { cardsToText as CARDS_TO_HEX_STR } from '../../cards/cards';
export { COLOR, SIZE, WEIGHT } from '../../cards/names';

export const MAX_PLAYER = 4;
export const MAX_CARD_COUNT = 108;
/** Length of all card arrays: hand, play, and play to beat. */
export const MAX_OUTCARD_COUNT = 27;

/**
 * The kinds of play in the order in which they beat each other: from `CT_WUSHI_K_BOMB` up a play beats
 * every lower kind, below it only its own.
 */
export enum CARD_TYPE {
  CT_WRONG,
  CT_SINGLE,
  CT_DOUBLE,
  CT_SHUN_ZI,
  CT_SAN_DAI_ER,
  CT_FEIJI,
  CT_LIAN_DUI,
  CT_WUSHI_K_BOMB,
  CT_WUSHI_K_TONGHUA_BOMB,
  CT_FOUR_BOMB,
  CT_TWO_DIFF_JOKER_BOMB,
  CT_TWO_BJOKER_BOMB,
  CT_TWO_RJOKER_BOMB,
  CT_FIVE_BOMB,
  CT_SIX_BOMB,
  CT_THREE_JOKER_BOMB,
  CT_THREE_WUSHIK_BOMB,
  CT_SEVEN_BOMB,
  CT_EIGHT_BOMB,
  CT_FOUR_JOKER_BOMB,
  CT_FOUR_WUSHIK_BOMB,
  CT_FIVE_WUSHIK_BOMB,
  CT_SIX_WUSHIK_BOMB,
  CT_SEVEN_WUSHIK_BOMB,
  CT_EIGHT_WUSHIK_BOMB,
}

/** A third order of the hand, which no button uses. */
export const SORT_TYPE_COLOR = 1;

export const BUTTON_POWER_WRAPCARD = 4;
export const BUTTON_POWER_NO_WRAPCARD = 8;
export const BUTTON_POWER_PASS = 32;
export const BUTTON_POWER_AWARD = 128;

export const USER_IDE_UNKNOW = 0;
export const USER_IDE_BANKER = 1;
export const USER_IDE_PARTNER = 2;
export const USER_IDE_WRAPER = 3;

/** The order in which players ran out of cards. */
export const USER_RANK_NULL = 0;
export const USER_RANK_FIRST = 1;
export const USER_RANK_SCEOND = 2;
export const USER_RANK_THIRD = 3;
export const USER_RANK_FOUR = 4;

export enum LOCAL_SEAT {
  VIEW_INDEX_0,
  VIEW_INDEX_1,
  VIEW_INDEX_2,
  VIEW_INDEX_3,
  LOCAL_COUNT,
}

/** The same seats by their direction on the screen. */
export enum enumDirection {
  enDirectionError = -1,
  enDirectionNorth,
  enDirectionEast,
  enDirectionSouth,
  enDirectionWest,
  enDirectionCount,
}
