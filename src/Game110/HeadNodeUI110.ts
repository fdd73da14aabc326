/*
 * Gives the shared landlord head the id of this game.
 */
import { LandlordHead } from '../cards/landlord/table/LandlordHead';

export class HeadNodeUI extends LandlordHead {
  static override id = 'HeadNodeUI110';
}
