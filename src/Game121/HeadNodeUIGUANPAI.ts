import { CardHead } from '../cards/widgets/seats/CardHead';

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUIGUANPAI';

  /** Marks the player who leads the hand first. */
  showBanker(on: boolean) {
    this.showRole(on && 'bank');
  }
}
