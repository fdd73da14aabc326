import { BIG_JOKER, SMALL_JOKER } from './LandlordShapes';

const SUIT_CARDS = Array.from({ length: 52 }, (_, i) => Math.floor(i / 13) * 16 + (i % 13) + 1);
export const LANDLORD_DECK: readonly number[] = [...SUIT_CARDS, SMALL_JOKER, BIG_JOKER];

/** Cards that each player is dealt, and those of the landlord, who takes three more. */
export const DEALT = 17;
export const LANDLORDS_HAND = 20;
