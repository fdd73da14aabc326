import type { Combo } from './combo';

/** The trick as a landlord table sees it. */
export class GameData {
  /** What the own play must beat; null when the player leads. */
  preCombo: Combo | null = null;

  resetRound() {
    this.preCombo = null;
  }
}
