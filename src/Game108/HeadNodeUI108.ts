/*
 * Marks a seat's role: the three flag setters share `showRole`, handing it a role name when on and
 * just `false` when off.
 */
import { CardHead } from '../cards/widgets/seats/CardHead';
import { kit } from './kit';

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUI108';
  protected override readonly kit = kit;

  SetBankFlagVisable(on: boolean) {
    this.showRole(on && 'bank');
  }

  SetPartnerFlagVisable(on: boolean) {
    this.showRole(on && 'partner');
  }

  SetWrapFlagVisable(on: boolean) {
    this.showRole(on && 'wrap');
  }
}
