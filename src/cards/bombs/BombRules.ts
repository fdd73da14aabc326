/** Cards that somebody puts on the table. */
export interface Play {
  readonly cards: readonly number[];
  /** They were all that their owner had left, which admits a few shorter plays. */
  readonly isLast: boolean;
}

/** What table and server ask of a game's rules. Nothing that is handed in changes. */
export interface BombRules {
  /** The game's own number for the kind of play; 0 when it is none. */
  typeOf(play: Play): number;
  beats(play: Play, trick: Play): boolean;
  /** Plays of this type, and of all above it, beat everything below them. */
  readonly firstBomb: number;
  /** What the hint button offers, one after the other. Without a trick the player leads. */
  hints(hand: readonly number[], trick?: Play): number[][];
}
