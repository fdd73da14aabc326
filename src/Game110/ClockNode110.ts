/*
 * Lets the shared landlord clock work on this table's own game data.
 */
import { LandlordClock } from '../cards/landlord/table/LandlordClock';
import { g_GameData } from './logic/GameClientData110';

export class ClockNode extends LandlordClock {
  static override id = 'ClockNode110';
  protected override readonly data = g_GameData;
}
