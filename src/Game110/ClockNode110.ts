import { LandlordClock } from '../cards/landlord/table/LandlordClock';
import { kit } from './kit';
import { g_GameData } from './logic/GameClientData110';

export class ClockNode extends LandlordClock {
  static override id = 'ClockNode110';
  protected override readonly kit = kit;
  protected override readonly data = g_GameData;
}
