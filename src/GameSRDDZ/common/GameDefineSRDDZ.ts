import { SIZE as FACES } from '../../cards/names';

export { CARD_TYPE, Combo } from '../../cards/landlord/combo';
export { COLOR, WEIGHT } from '../../cards/names';

/** Faces of the cards, with the jokers as bytes 0x41 and 0x42. */
export const SIZE = { ...FACES, _BJOKER: 1, _RJOKER: 2 } as const;

/** A player's answers when bidding and doubling. */
export enum Opt_Type {
  Opt_Jiao1Fen,
  Opt_Jiao2Fen,
  Opt_Jiao3Fen,
  Opt_BuJiao,
  Opt_JiaBei,
  Opt_BuJiaBei,
}

/** Occasions for sounds. */
export enum Audio_Type {
  Audio_Card,
  Audio_Pass,
  Opt_Card,
  Audio_Chat,
  Audio_Warn,
}

/** Stands for no card, and in a hand for a face-down card. */
export const CARD_INVALID = 0;

export const MAX_PLAYER = 3;
/** Largest hand: 17 dealt cards and the 3 bottom cards of the landlord. */
export const MAX_HAND_CARD = 20;

export const INVALID_SEAT = -1;
export const INVALID_BYTE_CHAIR = -1;

/** Types of the base score: a number, or a text that the server sends. */
export const BASESCORE_FIXED = 1;
export const BASESCORE_FLOAT = 2;

/** Reasons for the end of a friend room. */
export const GER_NORMAL = 0;
export const GER_DISMISS = 1;
export const GER_USER_LEFT = 2;
