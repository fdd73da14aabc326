/*
 * Gives the landlord head of the shared table this game's `kit`.
 */
import { LandlordHead } from '../cards/landlord/table/LandlordHead';
import { kit } from './kit';

export class HeadNodeUI extends LandlordHead {
  static override id = 'HeadNodeUISRDDZ';
  protected override readonly kit = kit;
}
