/**
 * The tiles that are still to be drawn. They lie as a ring of pairs, one tile on the other; the lower
 * position of a pair is its upper tile. Players draw from the front, and after a kong from the end.
 */
export class Wall {
  /** Positions that still hold a tile, from the front to the end. */
  private readonly places: number[];

  constructor(
    private readonly tiles: readonly number[],
    /** The first pair. */
    front = 0,
  ) {
    this.places = tiles.map((_, at) => (2 * front + at) % tiles.length);
  }

  get left() {
    return this.places.length;
  }

  get start() {
    return this.places.at(0) ?? 0;
  }

  /**
   * Position of the tile that is drawn next from the end: the upper one of the last pair, or the lower one if
   * that is gone. For an empty wall it lies before `start`.
   */
  get end() {
    if (this.left === 0) return this.tiles.length - 1;
    return this.places.at(this.isLastPairWhole ? -2 : -1)!;
  }

  /** The upper tile of a pair, counted from the end, and its position. */
  pairFromEnd(pairs: number) {
    const place = this.places.at(-2 * pairs)!;
    return { place, tile: this.tiles[place] };
  }

  /** The next `count` tiles from the front, or as many as are left. */
  next(count: number) {
    return this.places.slice(0, count).map((place) => this.tiles[place]);
  }

  takeFront() {
    return this.tiles[this.places.shift()!];
  }

  takeEnd() {
    return this.tiles[this.places.splice(this.isLastPairWhole ? -2 : -1, 1)[0]];
  }

  private get isLastPairWhole() {
    const last = this.places.at(-1)!;
    return last % 2 === 1 && this.places.at(-2) === last - 1;
  }
}
