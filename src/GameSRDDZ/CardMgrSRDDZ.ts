import { LandlordCards } from '../cards/widgets/LandlordCards';

export default class CardMgrSRDDZ extends LandlordCards {
  static override id = 'CardMgrSRDDZ';
}
