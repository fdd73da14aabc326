import { g_pAllMahs, MAH_HAND_COUNT } from '../../../src/Game205/common/GameData';
import { Seat } from '../mahjong/Seat';
import { Wall } from '../mahjong/Wall';
import { shuffled } from '../shuffled';

/** A tile that others may claim: a discard, a single tile laid out, or the fourth of a pung. */
export interface Offer {
  from: number;
  tile: number;
  origin: 'discard' | 'layOut' | 'kong';
}

/** All that lies on the table during one hand. */
export class Deal {
  /** Until somebody claims the tile, or nobody. */
  offer?: Offer;
  readonly seats: Seat[];
  readonly wall: Wall;
  readonly dice: readonly number[];

  constructor(
    players: number,
    readonly banker: number,
    random: () => number,
  ) {
    this.dice = [0, 1].map(() => 1 + Math.floor(6 * random()));
    this.wall = new Wall(shuffled(g_pAllMahs, random), this.dice[0] + this.dice[1]);
    this.seats = Array.from({ length: players }, () => new Seat());
    for (const [chair, seat] of this.seats.entries()) {
      const count = chair === banker ? MAH_HAND_COUNT : MAH_HAND_COUNT - 1;
      seat.hand = Array.from({ length: count }, () => this.wall.takeFront());
      seat.sort();
    }
  }

  /** Everybody else, from the one whose turn comes next. Turns go towards the lower chairs. */
  others(chair: number) {
    const { length } = this.seats;
    return this.seats.slice(1).map((_, i) => (chair + length - 1 - i) % length);
  }

  next(chair: number) {
    return this.others(chair)[0];
  }

  /** Copies of a tile that the player sees nowhere. */
  unseen(chair: number, tile: number) {
    const open = this.seats.flatMap(({ melds, discards, laidOut }) => [
      ...melds.flatMap(({ bMahs }) => bMahs),
      ...discards,
      ...laidOut,
    ]);
    const seen = [...open, ...this.seats[chair].hand].filter((other) => other === tile).length;
    return g_pAllMahs.filter((other) => other === tile).length - seen;
  }
}
