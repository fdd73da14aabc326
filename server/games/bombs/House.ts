import type { Play } from '../../../src/cards/bombs/BombRules';
import type { BombRecords } from '../../../src/cards/bombs/records';

import type { KnownRules } from './brain';

/** What differs between the games of bombs, apart from what they pay. */
export interface House {
  readonly rules: KnownRules;
  readonly records: BombRecords;
  /** Buttons for the player in turn. `canBeat` tells whether the player holds cards that beat the trick. */
  buttons(isLead: boolean, canBeat: boolean): number;
  /** Buttons that the leading player sees, but can't press. */
  readonly restingOnLead?: number;
  /** Whether a player who can beat the trick may not pass. */
  readonly mustBeat?: boolean;
  /** Seconds for the first lead of a hand, and for every other play. */
  readonly seconds: { first: number; play: number };
}

/** Events of the play, which each game counts in its own way. */
export interface PlayEvents {
  /** A player has put cards on the table. The clients have been told already. */
  played(chair: number, play: Play, type: number): void;
  /** All others have passed: the cards of the trick go to that chair. */
  trickWon?(chair: number): void;
  /**
   * The chair that leads when the winner of the trick has no cards left. Undefined stands for the next
   * player.
   */
  heir?(chair: number): number | undefined;
  /** Whether the hand ends here. Asked each time that a player has played the last card. */
  isOver(): boolean;
  end(): void;
}
