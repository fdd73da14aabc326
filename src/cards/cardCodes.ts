import { colorOf, faceOf, makeCard } from './cards';

/** A card is one byte: the colour in the high four bits, the size in the low four. */
export const MAKE_CARD = makeCard;
export const CARD_COLOR = colorOf;
export const CARD_SIZE = faceOf;

export const CARD_COLOR_FANG = 0;
export const CARD_COLOR_MEI = 1;
export const CARD_COLOR_HONG = 2;
export const CARD_COLOR_HEI = 3;
export const CARD_COLOR_JOKER = 4;

export const CARD_INVALID = 0;
export const CARD_SIZE_A = 1;
export const CARD_SIZE_2 = 2;
export const CARD_SIZE_5 = 5;
export const CARD_SIZE_10 = 10;
export const CARD_SIZE_J = 11;
export const CARD_SIZE_Q = 12;
export const CARD_SIZE_K = 13;
export const CARD_SIZE_BJOKER = 14;
export const CARD_SIZE_RJOKER = 15;

/** Stands for a face-down card. No deck contains it. */
export const CARD_BACK = 62;
