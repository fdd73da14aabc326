import { CardHead } from '../cards/widgets/seats/CardHead';
import { kit } from './kit';

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUIGUANPAI';
  protected override readonly kit = kit;

  /** Marks the player who leads the hand first. */
  showBanker(on: boolean) {
    this.showRole(on && 'bank');
  }
}
