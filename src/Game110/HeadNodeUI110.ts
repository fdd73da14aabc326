import { LandlordHead } from '../cards/landlord/table/LandlordHead';
import { kit } from './kit';

export class HeadNodeUI extends LandlordHead {
  static override id = 'HeadNodeUI110';
  protected override readonly kit = kit;
}
