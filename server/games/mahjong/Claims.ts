/** A claim that goes before all others has the lowest rank. */
type Rank = number;

/**
 * Several players may want the same tile. Each answers alone; the best claim gets it as soon as nobody who still
 * thinks could go before it.
 */
export class Claims<Action> {
  private readonly open: Map<number, Rank>;
  private best?: { chair: number; action: Action; rank: Rank };

  /** The best rank that each chair could claim. */
  constructor(chances: Iterable<[chair: number, rank: Rank]>) {
    this.open = new Map(chances);
  }

  get isDecided() {
    const best = this.best?.rank ?? Infinity;
    return [...this.open.values()].every((chance) => chance > best);
  }

  /** Who still thinks. */
  get undecided() {
    return [...this.open.keys()];
  }

  get winner() {
    return this.best && { chair: this.best.chair, action: this.best.action };
  }

  claim(chair: number, action: Action, rank: Rank) {
    this.open.delete(chair);
    if (rank < (this.best?.rank ?? Infinity)) this.best = { chair, action, rank };
  }

  pass(chair: number) {
    this.open.delete(chair);
  }
}
