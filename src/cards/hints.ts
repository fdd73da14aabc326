/** The plays that the hint button offers one after another. Each game has a store of its own. */
export interface HintStore<Hint> {
  combos: Hint[];
  /** Position of the next hint. */
  idx: number;
  /** Sets the list, without copying it, and starts at its first entry. */
  init(hints: Hint[]): void;
  /** The next hint; after the last one the first again. Null if there is none. */
  getNextHint(): Hint | null;
  clear(): void;
  getHintDataLength(): number;
}

export function createHintStore<Hint>(): HintStore<Hint> {
  return {
    combos: [],
    idx: 0,
    init(hints) {
      this.combos = hints;
      this.idx = 0;
    },
    getNextHint() {
      if (this.combos.length === 0) return null;
      if (this.idx >= this.combos.length) this.idx = 0;
      return this.combos[this.idx++];
    },
    clear() {
      this.init([]);
    },
    getHintDataLength() {
      return this.combos.length;
    },
  };
}
