/** The suits, diamonds to spades, as the high four bits of a card. */
export enum COLOR {
  FANG,
  MEI,
  HONG,
  HEI,
  JOKER,
}

const FACES = { _3: 3, _4: 4, _5: 5, _6: 6, _7: 7, _8: 8, _9: 9, _10: 10, _J: 11, _Q: 12, _K: 13 } as const;

/** Faces of the cards, with the jokers as bytes 0x4e and 0x4f. */
export const SIZE = { ...FACES, _A: 1, _2: 2, _BJOKER: 14, _RJOKER: 15, COUNT: 16 } as const;

/** Weights of the cards, in games where the two is above the ace. */
export const WEIGHT = { ...FACES, _A: 14, _2: 15, _BJOKER: 16, _RJOKER: 17, COUNT: 18 } as const;
