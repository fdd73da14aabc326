import type { Combo } from '../../../src/cards/landlord/combo';

/** The play that lies on the table, its player, and the players who have passed. */
export class Trick {
  /** The play to beat; null while a player leads. */
  combo: Combo | null = null;
  owner = 0;
  hasPassed: boolean[];
  /** How often each chair has played. */
  readonly plays: number[];

  constructor(private readonly players: number) {
    this.hasPassed = Array<boolean>(players).fill(false);
    this.plays = Array<number>(players).fill(0);
  }

  take(chair: number, combo: Combo) {
    this.combo = combo;
    this.owner = chair;
    this.plays[chair]++;
    this.hasPassed.fill(false);
  }

  /** Notes a pass. True when all others have passed: the owner leads again. */
  pass(chair: number) {
    this.hasPassed[chair] = true;
    if (this.hasPassed.filter(Boolean).length < this.players - 1) return false;
    this.combo = null;
    this.hasPassed.fill(false);
    return true;
  }
  /** The part that the snapshots of both games have in common. */
  get snapshot() {
    const bTurnCardData = this.combo?.cards ?? [];
    return {
      wLastOutUser: this.owner,
      bTurnCardCount: bTurnCardData.length,
      bTurnCardData,
      bIsPassCard: this.hasPassed.map(Number),
    };
  }
}
