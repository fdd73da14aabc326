import { isBotAt } from '../arcade';
import type { GameTable } from '../TableGame';
import type { FishGame } from './FishGame';

/** Seconds that a new fish needs from the edge to where every client shows it. */
const COMING = 3;
const FLIGHT = 0.7;

/**
 * Bots at the cannons. Each shoots at one fish for some shots, pauses, and changes its stake now and then.
 */
export class Anglers {
  constructor(
    private readonly table: GameTable,
    private readonly game: FishGame,
  ) {}

  start() {
    for (let chair = 0; chair < this.table.chairs; chair++) this.think(chair);
  }

  private think(chair: number) {
    this.table.after(1 + 3 * this.table.random(), () => {
      if (!this.isBot(chair)) return this.think(chair);
      if (this.table.random() < 0.1) this.game.changeLevel(chair, this.game.levels[chair] > 4 ? 0 : 1);
      this.shoot(chair, this.choose(), 2 + Math.floor(6 * this.table.random()));
    });
  }

  private shoot(chair: number, fishId: number | undefined, shots: number) {
    if (fishId === undefined || shots === 0 || !this.game.pond.fish.has(fishId) || !this.isBot(chair))
      return this.think(chair);
    const bulletLevel = this.game.levels[chair];
    this.game.tellAimed(chair, { bulletLevel, fishId });
    this.game.fire(chair, { bulletLevel, angle: 0, nFlag: 1 });
    // A player may have taken the bot's chair meanwhile.
    this.table.after(FLIGHT, () => this.isBot(chair) && this.game.hit(chair, bulletLevel, fishId));
    this.table.after(0.35, () => this.shoot(chair, fishId, shots - 1));
  }

  private isBot(chair: number) {
    return isBotAt(this.table, chair);
  }

  private choose() {
    const seen = [...this.game.pond.fish.values()].filter(
      ({ bornAt }) => this.table.now() - bornAt > COMING && this.table.now() - bornAt < 12,
    );
    return seen[Math.floor(this.table.random() * seen.length)]?.id;
  }
}
