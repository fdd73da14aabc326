/*
 * Gives the shared friend bill this game's id and name.
 */
import { FriendBill } from '../cards/widgets/results/FriendBill';

export class BillLayer extends FriendBill {
  static override id = 'BillLayer115';
  protected override readonly gameName = 'DuvikTorvan过炸';
}
