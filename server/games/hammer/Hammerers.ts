/*
 * Plays for bots through one endless chain of timers per chair. `think` picks a hole, a mallet and
 * a number of hits, `strike` spends them through `HammerGame.hit`, and then control goes back to
 * `think`. Chairs without a bot keep thinking too, so one that sits down later needs no new start.
 */
import { HOLES, MALLETS } from '../../../src/Game315/common/GameMessage315';
import { isBotAt } from '../arcade';
import type { GameTable } from '../TableGame';
import type { HammerGame } from './HammerGame';

/** Bots with mallets. Each hits one animal several times, and then pauses. */
export class Hammerers {
  constructor(
    private readonly table: GameTable,
    private readonly game: HammerGame,
  ) {}

  start() {
    for (let chair = 0; chair < this.table.chairs; chair++) this.think(chair);
  }

  private think(chair: number) {
    this.table.after(1 + 3 * this.table.random(), () => {
      const hole = Math.floor(this.table.random() * HOLES);
      // Never the dearest mallet: with five, this gives 1 to 4.
      const mallet = 1 + Math.floor(this.table.random() * (MALLETS - 1));
      const hits = 2 + Math.floor(5 * this.table.random());
      this.strike(chair, hole, this.game.holes.residentOf(hole), mallet, hits);
    });
  }

  private strike(chair: number, hole: number, animal: number | undefined, mallet: number, hits: number) {
    // The 0.45 seconds between hits are shorter than any gap between two animals, so a successor
    // of the same kind isn't taken for the old one.
    const isThere = animal !== undefined && this.game.holes.residentOf(hole) === animal;
    if (!isThere || !isBotAt(this.table, chair) || hits === 0) return this.think(chair);
    this.game.hit(chair, hole, animal, mallet);
    this.table.after(0.45, () => this.strike(chair, hole, animal, mallet, hits - 1));
  }
}
