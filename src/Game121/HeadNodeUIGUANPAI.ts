import { CardHead } from '../cards/widgets/seats/CardHead';
import { kit } from './kit';

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUIGUANPAI';
  protected override readonly kit = kit;

  /** Leads the hand. */
  showBanker(on: boolean): void {
    this.showRole(on && 'bank');
  }
}
