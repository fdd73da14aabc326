import { GameData as TrickData } from '../cards/landlord/GameData';

export class GameData extends TrickData {
  /** The table is gone. */
  freeData() {
    this.resetRound();
  }
}
