/** Keeps the newest values, up to its size. */
export class Queue<T> {
  /** Newest first. */
  private elements: T[] = [];

  constructor(private readonly _size?: number) {}

  /** Adds a value. An empty one is left out, with false. */
  Push(value: T | null | undefined) {
    if (value === null || value === undefined) return false;
    if (this._size && this.Size() === this._size) this.Pop();
    this.elements.unshift(value);
    return true;
  }

  /** Takes the oldest value out. */
  Pop() {
    return this.elements.pop();
  }

  Size() {
    return this.elements.length;
  }

  Empty() {
    return this.Size() === 0;
  }

  Clear() {
    this.elements = [];
  }
}
