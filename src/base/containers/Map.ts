export type Key = string | number;

/**
 * Values under text keys. Whole-number keys come first, in ascending order, then the others in the order in
 * which they were added. This is the order of a plain object, and several callers rely on it.
 */
export class Map<V> {
  private entries: Record<Key, V> = Object.create(null);

  has(key: Key) {
    return key in this.entries;
  }

  add(key: Key, value: V) {
    this.entries[key] = value;
  }

  remove(key: Key) {
    return delete this.entries[key];
  }

  find(key: Key): V | null {
    return this.entries[key] ?? null;
  }

  size() {
    return this.keys().length;
  }

  clear() {
    this.entries = Object.create(null);
  }

  keys() {
    return Object.keys(this.entries);
  }

  values() {
    return Object.values(this.entries);
  }

  /** Orders the keys as texts. */
  kSort() {
    this.insertAgain(this.keys().sort());
  }

  /** Orders the entries by their values as numbers. */
  vSort() {
    const value = (key: string) => Number(this.entries[key]);
    this.insertAgain(this.keys().sort((a, b) => value(a) - value(b)));
  }

  private insertAgain(keys: string[]) {
    const old = this.entries;
    this.clear();
    for (const key of keys) this.add(key, old[key]);
  }
}

/** Adds every entry of `source` to `target`. */
export function mapcopy<V>(target: Map<V> | null | undefined, source: Map<V> | null | undefined) {
  for (const key of source?.keys() ?? []) target?.add(key, source!.find(key)!);
}

/** The entries of a plain object, in its order. */
export function mapOf<V>(entries: Record<Key, V>) {
  const map = new Map<V>();
  for (const [key, value] of Object.entries(entries)) map.add(key, value);
  return map;
}
