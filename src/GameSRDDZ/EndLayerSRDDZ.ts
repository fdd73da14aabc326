/*
 * Gives the shared landlord bill this game's own id.
 */
import { EndLayer as LandlordBill } from '../cards/landlord/table/EndLayer';

export class EndLayer extends LandlordBill {
  static override id = 'EndLayerSRDDZ';
}
