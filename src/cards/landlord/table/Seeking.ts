import type { Concern } from '../../../table/Concern';
import type { LandlordScene } from './LandlordScene';

/** How a game finds its landlord. */
export interface Seeking extends Concern {
  /** The choice that is open to the player, if there is one: also when the server begins or ends to play for them. */
  show(): void;
}

/** What can be answered on the way: with which button, and how the others read and hear it. */
export interface Answer {
  readonly button: string;
  readonly mark: string;
  readonly sound: number;
}

/** Somebody has answered. */
export function announce(table: LandlordScene, chair: number, { mark, sound }: Answer) {
  const seat = table.seatOf(chair);
  const user = table.get_user_data(chair);
  if (!seat) return;
  table.clocks.stop(table.viewOf(chair));
  seat.say(mark);
  if (user) table.sounds.playEffect(table.kind.heard.Opt_Card, sound, user.cbGender, 0, 0);
}
