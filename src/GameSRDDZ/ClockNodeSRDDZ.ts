/*
 * Lets the shared landlord clock work on this game's own state.
 */
import { LandlordClock } from '../cards/landlord/table/LandlordClock';
import { g_GameData } from './common/GameClientDataSRDDZ';

export class ClockNode extends LandlordClock {
  static override id = 'ClockNodeSRDDZ';
  protected override readonly data = g_GameData;
}
