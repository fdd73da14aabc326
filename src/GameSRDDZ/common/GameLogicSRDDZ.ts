import type { Combo } from '../../cards/landlord/combo';
import { LandlordHints } from '../../cards/landlord/LandlordHints';

/** The rules of the three-player landlord game. */
export class GameLogic extends LandlordHints {
  /** Planes with a whole triple as single wings are offered too. They count by the key they were found with. */
  protected override isOffered(play: Combo, trick: Combo | null) {
    return !trick || this.compareTwoCombos(play, trick) || super.isOffered(play, trick);
  }
}
