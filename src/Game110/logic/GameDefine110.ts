export { CARD_TYPE, Combo } from '../../cards/landlord/combo';

/** What the three bottom cards are worth to the landlord. */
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

/** What a player chooses when calling and grabbing. */
export enum Opt_Type {
  Opt_Jiao,
  Opt_BuJiao,
  Opt_Qiang,
  Opt_BuQiang,
}

/** What a sound tells of. */
export enum Audio_Type {
  Audio_Card,
  Audio_Pass,
  Opt_Card,
  Audio_Warn,
}

export const MAX_PLAYER = 2;
/** Nobody, in a field that holds a chair in one byte. */
export const INVALID_BYTE_CHAIR = 255;
/** The base score is a text that the server sends. */
export const BASESCORE_FLOAT = 2;
/** A friend room that ended because a player left. */
export const GER_USER_LEFT = 2;

/** How many times as much the hand is worth with such bottom cards. */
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
