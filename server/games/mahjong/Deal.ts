import type { Meld } from '../../../src/mahjong/melds';
import type { MahjongKind } from './MahjongKind';
import { Seat } from './Seat';
import type { Wall } from './Wall';

/** A tile that others may claim: a discard, a single tile laid out, or the fourth of a pung. */
export interface Offer {
  from: number;
  tile: number;
  origin: 'discard' | 'layOut' | 'kong';
}

/** All that lies on the table during one hand. */
export abstract class Deal {
  /** Until somebody claims the tile, or nobody. */
  offer?: Offer;
  /** Whose discard was the last that nobody wanted. */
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

  /** How many tiles the hand still has to exchange: 0 is a ready one, -1 a complete one. */
  abstract distance(hand: readonly number[]): number;
  abstract wins(hand: readonly number[], melds: readonly Meld[]): boolean;

  /** Pungs and kongs can be made of it. */
  joinsMelds(_tile: number) {
    return true;
  }

  /** Hands are sorted by it. */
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

  /** The winning tile is the last in hand. A robbed one was still in the hand that it came from. */
  takeWinningTile(winner: number) {
    const { offer, seats } = this;
    if (!offer) return;
    if (offer.origin === 'kong') seats[offer.from].take([offer.tile]);
    seats[winner].hand.push(offer.tile);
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
    return this.kind.tiles.filter((other) => other === tile).length - seen;
  }
}
