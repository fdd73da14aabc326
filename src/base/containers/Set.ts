import { type Key, Map } from './Map';

/** Values without repetition. 3 and "3" count as one value; the first stays. */
export class Set<T extends Key> {
  private readonly members = new Map<T>();

  has(value: Key) {
    return this.members.has(value);
  }

  add(value: T) {
    if (!this.has(value)) this.members.add(value, value);
  }

  remove(value: Key) {
    this.members.remove(value);
  }

  clear() {
    this.members.clear();
  }

  size() {
    return this.members.size();
  }

  values() {
    return this.members.values();
  }
}
