/*
 * Rolls two dice, builds the shuffled wall with their sum and then hands out the tiles; a hand
 * counts as won once huType finds a nonzero type for it.
 */
import { shuffled } from '../../../src/base/tools/random';
import type { Meld } from '../../../src/mahjong/melds';
import { Deal } from '../mahjong/Deal';
import { distance } from '../mahjong/distance';
import { Wall } from '../mahjong/Wall';
import { kind } from './kind';
import { huType } from './score';

export class Deal205 extends Deal {
  readonly dice: readonly number[];
  readonly wall: Wall;

  constructor(players: number, banker: number, random: () => number) {
    super(kind, players, banker);
    // A random value of 0.5 gives 1 + floor(3) = 4. The dice use up two values before the shuffle,
    // so changing the order changes the deal for a repeatable source.
    this.dice = [0, 1].map(() => 1 + Math.floor(6 * random()));
    this.wall = new Wall(shuffled(kind.tiles, random), this.dice[0] + this.dice[1]);
    this.handOut();
  }

  distance(hand: readonly number[]) {
    return distance(hand);
  }

  wins(hand: readonly number[], melds: readonly Meld[]) {
    return huType(hand, melds) !== 0;
  }
}
