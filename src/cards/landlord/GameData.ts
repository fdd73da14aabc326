import type { Combo } from './combo';

/** The current trick of a landlord table. */
export class GameData {
  /** The play to beat; null if the player leads. */
  preCombo: Combo | null = null;

  resetRound() {
    this.preCombo = null;
  }
}
