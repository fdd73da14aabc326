import { fill } from '../../../src/base/record';
import { ComboMah } from '../../../src/mahjong/tableRecords';
import { copies } from './tileLists';

/** What one player has on the table and in hand. */
export class Seat {
  /** `rank` gives the order in which the hand is sorted. */
  constructor(private readonly rank = (tile: number) => tile) {}

  /** Sorted by rank; a tile that was just drawn stands at the end. */
  hand: number[] = [];
  readonly melds: ComboMah[] = [];
  readonly discards: number[] = [];
  laidOut: number[] = [];
  /** Marks that the client shows at the seat, as bits. */
  status = 0;
  /**
   * How the player has won: 255 by a self-drawn tile, else 1 + the chair that gave the tile. 0 without a win.
   */
  winState = 0;
  /** Whether the server plays for this player, who may take over again. */
  isTrustee = false;

  count(tile: number) {
    return copies(this.hand, tile);
  }

  holds(tiles: readonly number[]) {
    return tiles.every((tile) => this.count(tile) >= tiles.filter((other) => other === tile).length);
  }

  take(tiles: readonly number[]) {
    for (const tile of tiles) this.hand.splice(this.hand.lastIndexOf(tile), 1);
    this.sort();
  }

  sort() {
    this.hand.sort((a, b) => this.rank(a) - this.rank(b));
  }

  addMeld(enFlag: number, tile: number, nFrom: number, nCount: number) {
    const bMahs = [0, 1, 2, 3].map((place) => (place < nCount ? tile : 0));
    this.melds.push(fill(ComboMah, { enFlag, nCount, bMahs, nFrom }));
  }
}
