import type { Combo } from '../../cards/landlord/combo';
import { LandlordHints } from '../../cards/landlord/LandlordHints';

/** The rules of the three-player landlord game. */
export class GameLogic extends LandlordHints {
  /**
   * Also offers planes with a whole triple among their single wings, compared by the key card of the search.
   */
  protected override isOffered(play: Combo, trick: Combo | null) {
    return !trick || this.compareTwoCombos(play, trick) || super.isOffered(play, trick);
  }
}
