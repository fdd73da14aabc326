export { CARD_TYPE, Combo } from '../../cards/landlord/combo';

/** Bonuses for the three bottom cards. */
export enum BCT_TYPE {
  CT_NULL,
  BCT_ONE_JOKER,
  BCT_DOUBLE,
  BCT_ONE_LINE,
  BCT_THREE,
  BCT_TWO_JOKER,
  BCT_ALL_SMALL,
  BCT_SAME_COLOR,
}

/** A player's answers when calling and grabbing. */
export enum Opt_Type {
  Opt_Jiao,
  Opt_BuJiao,
  Opt_Qiang,
  Opt_BuQiang,
}

/** Occasions for sounds. */
export enum Audio_Type {
  Audio_Card,
  Audio_Pass,
  Opt_Card,
  Audio_Warn,
}

export const MAX_PLAYER = 2;
/** Stands for "no chair" in a field of one byte. */
export const INVALID_BYTE_CHAIR = 255;
/** Base type of stakes that the server sends as a text. */
export const BASESCORE_FLOAT = 2;
/** Reason code of a friend room that ended because a player left. */
export const GER_USER_LEFT = 2;

/** The multiple for each bonus of the bottom cards. */
export const TOP_MULTIPLES: Record<BCT_TYPE, number> = {
  [BCT_TYPE.CT_NULL]: 1,
  [BCT_TYPE.BCT_ONE_JOKER]: 2,
  [BCT_TYPE.BCT_DOUBLE]: 2,
  [BCT_TYPE.BCT_ONE_LINE]: 3,
  [BCT_TYPE.BCT_THREE]: 3,
  [BCT_TYPE.BCT_TWO_JOKER]: 4,
  [BCT_TYPE.BCT_ALL_SMALL]: 3,
  [BCT_TYPE.BCT_SAME_COLOR]: 3,
};
