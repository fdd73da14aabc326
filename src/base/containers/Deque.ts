/** A list that grows and shrinks at both ends. `count` and `lowestCount` are positions, not sizes. */
export class Deque<T> {
  items: Record<number, T> = {};
  /** Position behind the last value. */
  count = 0;
  /** Position of the first value. */
  lowestCount = 0;

  push_back(value: T) {
    this.items[this.count++] = value;
  }

  push_front(value: T) {
    if (this.isEmpty()) return this.push_back(value);
    if (this.lowestCount === 0) {
      for (let i = this.count++; i > 0; i--) this.items[i] = this.items[i - 1];
    } else this.lowestCount--;
    this.items[this.lowestCount] = value;
  }

  pop_front() {
    return this.isEmpty() ? null : this.take(this.lowestCount++);
  }

  pop_back() {
    return this.isEmpty() ? null : this.take(--this.count);
  }

  front() {
    return this.isEmpty() ? null : this.items[this.lowestCount];
  }

  back() {
    return this.isEmpty() ? null : this.items[this.count - 1];
  }

  isEmpty() {
    return this.Size() === 0;
  }

  Size() {
    return this.count - this.lowestCount;
  }

  clear() {
    this.items = {};
    this.count = 0;
    this.lowestCount = 0;
  }

  values() {
    return Array.from({ length: this.Size() }, (_, i) => this.items[this.lowestCount + i]);
  }

  toString() {
    return this.values().map(String).join(',');
  }

  private take(index: number) {
    const value = this.items[index];
    delete this.items[index];
    return value;
  }
}
