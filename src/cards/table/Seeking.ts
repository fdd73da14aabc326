import type { Concern } from '../../table/Concern';

/** How a game finds its landlord. */
export interface Seeking extends Concern {
  /** The choice that is open to the player, if there is one: also when the server begins or ends to play for them. */
  show(): void;
}
