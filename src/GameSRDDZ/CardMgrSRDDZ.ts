/*
 * Gives the shared landlord card manager this game's own id.
 */
import { LandlordCards } from '../cards/landlord/table/LandlordCards';

export default class CardMgrSRDDZ extends LandlordCards {
  static override id = 'CardMgrSRDDZ';
}
