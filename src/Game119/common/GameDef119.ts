import { CARD_INVALID } from '../../cards/cardCodes';

export * from '../../cards/cardCodes';

export const MAX_CARD_COUNT = 108;
/** 25 dealt cards and the 8 bottom cards that the banker takes. */
export const MAX_HANDCARD_COUNT = 33;
export const MAX_BASECARD_COUNT = 8;

/** Sort colours: plain cards keep their own colour, 0 to 3; everything from `SORT_COLOR_Z` up is trump. */
export const SORT_COLOR_Z = 5;
export const SORT_COLOR_10FZ_1 = 6;
export const SORT_COLOR_10FZ_2 = 7;
export const SORT_COLOR_10FZ_3 = 8;
export const SORT_COLOR_10ZZ = 9;
export const SORT_COLOR_JOKER = 14;

export const CardType_WRONG = 0;
export const CardType_SINGLE = 1;
export const CardType_DOUBLE = 2;
/** A tractor: pairs that follow on each other. */
export const CardType_LIAN_DUI = 3;
/** A follow that cannot win the trick. */
export const CardType_GEN_PAI = 4;
/** A throw: several cards of one suit class led together. */
export const CardType_SHUAI_PAI = 5;

/** A play with its combination, either chosen or proposed. */
export class RetOutComb {
  singlecards: number[] = new Array(MAX_HANDCARD_COUNT).fill(CARD_INVALID);
  singlecardscount = 0;
  /** The card that decides when two combinations are compared. */
  maxcard = -1;
  cardtype = -1;
}

export const VIEW_INDEX_0 = 0;
export const VIEW_INDEX_1 = 1;
export const VIEW_INDEX_2 = 2;
export const VIEW_INDEX_3 = 3;
export const VIEW_INDEX_SELF = 2;

/** Bits of the two masks in which the server shows and enables buttons. */
export const BUTTON_POWER_START = 1;
export const BUTTON_POWER_CHANGETABLE = 2;
export const BUTTON_POWER_WRAPCARD = 4;
export const BUTTON_POWER_NO_WRAPCARD = 8;
export const BUTTON_POWER_OUTCARD = 16;
export const BUTTON_POWER_NO_CALL = 32;
export const BUTTON_POWER_HINT = 64;
export const BUTTON_POWER_KOUDI = 128;
export const BUTTON_POWER_SURE_ZHU = 512;

export const USER_IDE_UNKNOW = 0;
export const USER_IDE_BANKER = 1;
export const USER_IDE_PARTNER = 2;
export const USER_IDE_WRAPER = 3;

export const USER_STATUS_NULL = 0;
export const USER_STATUS_READY = 1;
export const USER_STATUS_START_GAME = 2;
export const USER_STATUS_OUT_CARD = 3;

export const USER_RANK_NULL = 0;
export const USER_RANK_FIRST = 1;
export const USER_RANK_SCEOND = 2;
export const USER_RANK_THIRD = 3;
export const USER_RANK_FOUR = 4;

/** The phases of a hand. A later phase has a higher number. */
export const GAME_STATUS_FREE = 0;
export const GAME_STATUS_START = 1;
export const GAME_STAUS_SENDCARDS = 2;
export const GAME_STATUS_WAICALLZHU = 3;
export const GAME_STATUS_BIZHUANG = 4;
export const GAME_STATUS_WRAP_CARDS = 5;
export const GAME_STATUS_CHOOSE_ZHU = 6;
export const GAME_STATUS_KOUDI = 7;
export const GAME_STATUS_OUTCARD = 8;
export const GAME_STATUS_END = 9;

/**
 * The reasons for which the server sends a hand: the deal, an update, or the banker's hand before burying.
 */
export const HAND_CARDS_TYPE_FIRST = 1;
export const HAND_CARDS_TYPE_NORMAL = 2;
export const HAND_CARDS_TYPE_KOUDI = 3;

export enum CallZhuEnum {
  Call_3 = 1,
  Call_3_3,
  Call_Double_3,
  Call_Double_bj,
  Call_Double_rj,
  Call_Count,
}

export class CallZhuStruct {}

export enum KouEnum {
  Kou_di = 1,
  Kou_surrender,
  Kou_count,
}

export enum CallState {
  Call_State_Zero,
  Call_State_Show_Zhu,
  Call_state_Bi_zhuang,
  Call_state_ask_wrap,
  Call_State_Count,
}

export enum EndTypeEnum {
  EndType_surrender,
  EndType_Normal,
  EndType_Count,
}

export enum PlayStyleEnum {
  Style_Null,
  style_2vs2,
  style_ming_1vs3,
  style_an_1vs3,
  style_count,
}

/** How often the best play of the trick has been beaten. */
export enum BiTypeEnum {
  BiType_None,
  BiType_Two,
  BiType_Three,
  BiType_Four,
  BiType_Count,
}
