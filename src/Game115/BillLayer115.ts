import { FriendBill } from '../cards/widgets/results/FriendBill';
import { KIND_ID } from './common/GameMessage115';
import { kit } from './kit';

export class BillLayer extends FriendBill {
  static override id = 'BillLayer115';
  protected override readonly kit = kit;
  protected override readonly kind = KIND_ID;
  protected override readonly gameName = 'DuvikTorvan过炸';
}
