export { CARD_TYPE, Combo } from '../../cards/landlord/combo';
export { COLOR, WEIGHT } from '../../cards/names';

/** What a player chooses when bidding and doubling. */
export enum Opt_Type {
  Opt_Jiao1Fen,
  Opt_Jiao2Fen,
  Opt_Jiao3Fen,
  Opt_BuJiao,
  Opt_JiaBei,
  Opt_BuJiaBei,
}

/** What a sound tells of. */
export enum Audio_Type {
  Audio_Card,
  Audio_Pass,
  Opt_Card,
  Audio_Chat,
  Audio_Warn,
}

/** No card, and in a hand a card that lies face down. */
export const CARD_INVALID = 0;

export const MAX_PLAYER = 3;
/** 17 dealt cards and the 3 bottom cards of the landlord. */
export const MAX_HAND_CARD = 20;

export const INVALID_SEAT = -1;
export const INVALID_BYTE_CHAIR = -1;

/** The base score is a number, or a text that the server sends. */
export const BASESCORE_FIXED = 1;
export const BASESCORE_FLOAT = 2;

/** Why a friend room ended. */
export const GER_NORMAL = 0;
export const GER_DISMISS = 1;
export const GER_USER_LEFT = 2;
