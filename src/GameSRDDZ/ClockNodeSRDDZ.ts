import { LandlordClock } from '../cards/landlord/table/LandlordClock';
import { g_GameData } from './common/GameClientDataSRDDZ';
import { kit } from './kit';

export class ClockNode extends LandlordClock {
  static override id = 'ClockNodeSRDDZ';
  protected override readonly kit = kit;
  protected override readonly data = g_GameData;
}
