import { EndLayer as LandlordBill } from '../cards/landlord/table/EndLayer';
import { kit } from './kit';

export class EndLayer extends LandlordBill {
  static override id = 'EndLayerSRDDZ';
  protected override readonly kit = kit;
}
