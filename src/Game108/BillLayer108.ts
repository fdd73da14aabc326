/*
 * Fits the shared bill of a friends' table to this game by its kit, kind, name and wait.
 */
import { FriendBill } from '../cards/widgets/results/FriendBill';
import { KIND_ID } from './common/GameMessage108';
import { kit } from './kit';

export class BillLayer extends FriendBill {
  static override id = 'BillLayer108';
  protected override readonly kit = kit;
  protected override readonly kind = KIND_ID;
  protected override readonly gameName = 'DuvikTorvan双剑';
  protected override readonly wait = 2.5;
}
