/** Codes that the games of bombs share. */

export const CARD_INVALID = 0;

/** Orders of the own hand, see `sort_cards_by_type`. */
export const SORT_TYPE_A = 0;
export const SORT_TYPE_COUNT = 2;

export const USER_STATUS_NULL = 0;
export const USER_STATUS_READY = 1;
export const USER_STATUS_START_GAME = 2;
export const USER_STATUS_WRAP_CARDS = 3;
export const USER_STATUS_PASS = 4;
export const USER_STATUS_OUT_CARD = 5;

/**
 * Kinds of hands that the server sends: a dealt one, the own one during play, or a third kind that depends on
 * the game.
 */
export const HAND_CARDS_TYPE_FIRST = 1;
export const HAND_CARDS_TYPE_NORMAL = 2;
export const HAND_CARDS_TYPE_OTHER = 3;

/** Bits of the two masks with which the server shows and enables buttons. */
export const BUTTON_POWER_START = 1;
export const BUTTON_POWER_CHANGETABLE = 2;
export const BUTTON_POWER_OUTCARD = 16;
export const BUTTON_POWER_HINT = 64;

export const VIEW_INDEX_SELF = 2;
/** Stands for "no chair" in a field of one byte. */
export const INVALID_BYTECHAIR = 255;

/** The seats on the screen. East is at the left, West at the right; the own seat is South. */
export enum ViewDirection {
  enDirectionError = -1,
  enDirectionNorth,
  enDirectionEast,
  enDirectionSouth,
  enDirectionWest,
  enDirectionTop,
  enDirectionCount,
}
