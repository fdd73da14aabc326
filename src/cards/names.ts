/** The suits, diamonds to spades, as the high four bits of a card. */
export enum COLOR {
  FANG,
  MEI,
  HONG,
  HEI,
  JOKER,
}

/** The faces of a card where the jokers are the bytes 0x4e and 0x4f. */
export enum SIZE {
  _A = 1,
  _2,
  _3,
  _4,
  _5,
  _6,
  _7,
  _8,
  _9,
  _10,
  _J,
  _Q,
  _K,
  _BJOKER,
  _RJOKER,
  COUNT,
}

/** The strength of a card in the games where the two stands above the ace. */
export enum WEIGHT {
  _3 = 3,
  _4,
  _5,
  _6,
  _7,
  _8,
  _9,
  _10,
  _J,
  _Q,
  _K,
  _A,
  _2,
  _BJOKER,
  _RJOKER,
  COUNT,
}
