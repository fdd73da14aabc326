/** Codes that the tables of kinds 108 and 115 share. */

export const CARD_INVALID = 0;

/** The order of the own hand: see `sort_cards_by_type` for what the rules make of it. */
export const SORT_TYPE_A = 0;
export const SORT_TYPE_COUNT = 2;

export const USER_STATUS_NULL = 0;
export const USER_STATUS_READY = 1;
export const USER_STATUS_START_GAME = 2;
export const USER_STATUS_WRAP_CARDS = 3;
export const USER_STATUS_PASS = 4;
export const USER_STATUS_OUT_CARD = 5;

/** What a hand sent by the server is: the deal, the own hand later on, or a third case that each game names. */
export const HAND_CARDS_TYPE_FIRST = 1;
export const HAND_CARDS_TYPE_NORMAL = 2;
export const HAND_CARDS_TYPE_OTHER = 3;

/** Bits of the two masks in which the server shows and enables buttons. */
export const BUTTON_POWER_START = 1;
export const BUTTON_POWER_CHANGETABLE = 2;
export const BUTTON_POWER_OUTCARD = 16;
export const BUTTON_POWER_HINT = 64;

export const VIEW_INDEX_SELF = 2;
/** No chair, in a field of one byte. */
export const INVALID_BYTECHAIR = 255;
