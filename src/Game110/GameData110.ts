import { GameData as TrickData } from '../cards/landlord/GameData';

export class GameData extends TrickData {
  /** Clears the data when the table ends. */
  freeData() {
    this.resetRound();
  }
}
