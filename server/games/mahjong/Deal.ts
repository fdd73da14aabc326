import type { Meld } from '../../../src/mahjong/melds';
import type { MahjongKind } from './MahjongKind';
import { Seat } from './Seat';
import { copies } from './tileLists';
import type { Wall } from './Wall';

/** A tile that other players may claim: a discard, a single tile laid out, or the fourth one of a pung. */
export interface Offer {
  from: number;
  tile: number;
  origin: 'discard' | 'layOut' | 'kong';
}

/** All tiles of one hand, and where they lie. */
export abstract class Deal {
  /** The tile that players may claim now. */
  offer?: Offer;
  /** The player whose discard was the last to join a row. */
  lastDiscarder?: number;
  readonly seats: Seat[];
  abstract readonly wall: Wall;

  constructor(
    readonly kind: MahjongKind,
    players: number,
    readonly banker: number,
  ) {
    this.seats = Array.from({ length: players }, () => new Seat((tile) => this.rank(tile)));
  }

  /**
   * Number of tiles that the hand still has to exchange: 0 if one tile completes it, -1 if it is complete.
   */
  abstract distance(hand: readonly number[]): number;
  abstract wins(hand: readonly number[], melds: readonly Meld[]): boolean;

  /** Whether pungs and kongs can be made of the tile. */
  joinsMelds(_tile: number) {
    return true;
  }

  /** The order in which hands are sorted. */
  protected rank(tile: number) {
    return tile;
  }

  protected handOut() {
    for (const [chair, seat] of this.seats.entries()) {
      const count = this.kind.handSize - (chair === this.banker ? 0 : 1);
      seat.hand = Array.from({ length: count }, () => this.wall.takeFront());
      seat.sort();
    }
  }

  /**
   * Puts the winning tile at the end of the winner's hand. If it was to join a pung, its player loses it now.
   */
  takeWinningTile(winner: number) {
    const { offer, seats } = this;
    if (!offer) return;
    if (offer.origin === 'kong') seats[offer.from].take([offer.tile]);
    seats[winner].hand.push(offer.tile);
  }

  /** All other chairs, beginning with the next player. Turns go towards the lower chairs. */
  others(chair: number) {
    const { length } = this.seats;
    return this.seats.slice(1).map((_, i) => (chair + length - 1 - i) % length);
  }

  next(chair: number) {
    return this.others(chair)[0];
  }

  /** Whether the player has every copy of a tile, in hand or in melds. */
  holdsAll(chair: number, tile: number) {
    const { hand, melds } = this.seats[chair];
    return copies([...hand, ...melds.flatMap(({ bMahs }) => bMahs)], tile) === copies(this.kind.tiles, tile);
  }

  /** Number of copies of a tile that the player can't see. */
  unseen(chair: number, tile: number) {
    const open = this.seats.flatMap(({ melds, discards, laidOut }) => [
      ...melds.flatMap(({ bMahs }) => bMahs),
      ...discards,
      ...laidOut,
    ]);
    return copies(this.kind.tiles, tile) - copies([...open, ...this.seats[chair].hand], tile);
  }
}
