import type { Play } from '../../../src/cards/bombs/BombRules';
import type { BombRecords } from '../../../src/cards/bombs/records';

import type { KnownRules } from './brain';

/** What a game of bombs has of its own besides what it pays. */
export interface House {
  readonly rules: KnownRules;
  readonly records: BombRecords;
  /** Buttons of the player in turn; `canBeat` tells of the hints for it. */
  buttons(isLead: boolean, canBeat: boolean): number;
  /** Those that are shown to whoever leads, and can't be pressed. */
  readonly restingOnLead?: number;
  /** Whether a player who can beat the trick may not pass. */
  readonly mustBeat?: boolean;
  /** In seconds: the lead of a whole hand, and every other play. */
  readonly seconds: { first: number; play: number };
}

/** What happens while cards are played, to whoever counts it. */
export interface PlayEvents {
  /** Cards were put on the table. The table knows of them. */
  played(chair: number, play: Play, type: number): void;
  /** Nobody wants to beat it: the cards of the trick belong to that chair. */
  trickWon?(chair: number): void;
  /** Who leads when the winner of the trick has no cards left; the next player, if it says nothing. */
  heir?(chair: number): number | undefined;
  /** Whether the hand ends here: it is asked each time that somebody has no cards left. */
  isOver(): boolean;
  end(): void;
}
