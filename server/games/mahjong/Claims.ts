/** Order of the claims; the lowest rank goes first. */
type Rank = number;

/**
 * The claims on one tile, which several players may want. Each answers separately. The best claim is decided
 * as soon as no player who has yet to answer could make a better one.
 */
export class Claims<Action> {
  private readonly open: Map<number, Rank>;
  private best?: { chair: number; action: Action; rank: Rank };

  /** `chances`: the best rank that each asked player could claim. */
  constructor(chances: Iterable<[chair: number, rank: Rank]>) {
    this.open = new Map(chances);
  }

  get isDecided() {
    const best = this.best?.rank ?? Infinity;
    return [...this.open.values()].every((chance) => chance > best);
  }

  /** Chairs that have yet to answer. */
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
