import type { Combo } from '../../cards/landlord/combo';
import { LandlordHints } from '../../cards/landlord/LandlordHints';

/** The rules of the three-player landlord game. */
export class GameLogic extends LandlordHints {
  /** Here a hint counts by the key it was found with: a plane by its lowest triple. */
  protected override isOffered(play: Combo, trick: Combo | null) {
    return !trick || this.compareTwoCombos(play, trick);
  }
}
