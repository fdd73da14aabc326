import type { Concern } from '../../../table/Concern';
import type { LandlordScene } from './LandlordScene';

/** The choice of the landlord, which each game does in its own way. */
export interface Seeking extends Concern {
  /** Shows the player's current choice, if there is one. Also called when the server takes over or stops. */
  show(): void;
}

/** An answer during the choice: its button, its words at the seat, and its sound. */
export interface Answer {
  readonly button: string;
  readonly mark: string;
  readonly sound: number;
}

/** Shows and plays a player's answer. */
export function announce(table: LandlordScene, chair: number, { mark, sound }: Answer) {
  const seat = table.seatOf(chair);
  const user = table.get_user_data(chair);
  if (!seat) return;
  table.clocks.stop(table.viewOf(chair));
  seat.say(mark);
  if (user) table.sounds.playEffect(table.kind.heard.Opt_Card, sound, user.cbGender, 0, 0);
}
