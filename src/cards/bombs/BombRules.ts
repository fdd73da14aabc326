/** The cards of a play. */
export interface Play {
  readonly cards: readonly number[];
  /** Whether these are all cards of the player, which allows a few shorter plays. */
  readonly isLast: boolean;
}

/** The rules of a game, for table and server. The methods don't change their arguments. */
export interface BombRules {
  /** The game's number for the kind of play; 0 if the cards are not a valid play. */
  typeOf(play: Play): number;
  beats(play: Play, trick: Play): boolean;
  /** The lowest type of bomb. Bombs beat all types below their own. */
  readonly firstBomb: number;
  /** The plays that the hint button offers, in their order. Without a trick the player leads. */
  hints(hand: readonly number[], trick?: Play): number[][];
}
