import { CARD_INVALID } from '../../cards/cardCodes';

export {
  BUTTON_POWER_CHANGETABLE,
  BUTTON_POWER_HINT,
  BUTTON_POWER_OUTCARD,
  BUTTON_POWER_START,
  HAND_CARDS_TYPE_FIRST,
  HAND_CARDS_TYPE_NORMAL,
  USER_STATUS_NULL,
  USER_STATUS_OUT_CARD,
  USER_STATUS_PASS,
  USER_STATUS_READY,
  USER_STATUS_START_GAME,
  ViewDirection,
} from '../../cards/bombCodes';
export * from '../../cards/cardCodes';
export { CARD_TYPE, Combo } from '../../cards/landlord/combo';
export { COLOR, SIZE, WEIGHT } from '../../cards/names';

export const BUTTON_POWER_PASS = 32;

export const MAX_PLAYER = 3;
/** One deck without the jokers and the two of spades. */
export const MAX_121_CARD_COUNT = 51;
export const MAX_121_HANDCARD_COUNT = 17;

/**
 * The plays of this game. Of two different types only a bomb can win, and the higher number decides between
 * bombs.
 */
export enum CardTypeEnum {
  CT_121_WRONG,
  CT_121_SINGLE,
  CT_121_DOUBLE,
  CT_121_SHUN_ZI,
  CT_121_SAN_DAI_ER,
  CT_121_FEIJI,
  CT_121_LIAN_DUI,
  CT_121_SIDAIER,
  CT_121_FOUR_BOMB,
  CT_121_THREE_2_BOMB,
  CT_121_COUNT,
  /** Stands for both bombs, which share a sound. */
  CT_121__0_BOMB,
}

/** A recognised play. */
export class RetOutComb {
  cardtype = CardTypeEnum.CT_121_WRONG;
  singlecardscount = 0;
  /** Number of triples in a plane. */
  feijicount = 0;
  /** The card whose weight decides between two plays of one type. */
  maxcard = 0;
  /** The key group first, then the other cards. From `singlecardscount` on the entries are 0. */
  singlecards: number[];

  constructor(cards: readonly number[] = new Array(MAX_121_HANDCARD_COUNT).fill(CARD_INVALID)) {
    this.singlecards = [...cards];
  }
}

export const VIEW_121_INDEX_0 = 0;
export const VIEW_121_INDEX_1 = 1;
export const VIEW_121_INDEX_2 = 2;
export const VIEW_121_INDEX_SELF = 1;

/** Value of the banker's chair while it is unknown. */
export const INVALID_BYTE_CHAIR = -1;
/** Value of the base score while it is unknown. */
export const BASEPOINT_BYTE_CHAIR = -1;

/** Occasions for sounds. */
export enum Audio_Type {
  Audio_Card,
  Audio_Pass,
  Opt_Card,
  Audio_Chat,
  Audio_Warn,
  Audio_WinLose,
  Audio_LeftWarn,
  Audio_enter,
}

export enum CheckBoxEventType {
  CHECKBOX_STATE_EVENT_SELECTED,
  CHECKBOX_STATE_EVENT_UNSELECTED,
}
