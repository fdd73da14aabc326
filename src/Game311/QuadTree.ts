/*
 * Sorts points into nested quarters of a rectangle. Items collect in a leaf until it is too full
 * and then move down into four branches; add and retrieve choose the branch in the same way, so a
 * lookup ends in the leaf where such a point would be stored.
 */
import type { Point, Rect } from '../engine';

const CAPACITY = 16;
const DEPTH = 3;

/** Finds objects near a point. It keeps its branches, so filling it again allocates no memory. */
export class QuadTree<T extends Point> {
  private readonly items: T[] = [];
  private branches: QuadTree<T>[] | null = null;
  private isSplit = false;

  constructor(
    private readonly bounds: Rect,
    private readonly pointMode = true,
    private readonly depth = 0,
  ) {}

  clear() {
    this.items.length = 0;
    if (this.isSplit) for (const branch of this.branches!) branch.clear();
    this.isSplit = false;
  }

  insert(item: T | readonly T[]) {
    if (Array.isArray(item)) for (const one of item) this.add(one);
    else this.add(item as T);
  }

  /** All objects in the same leaf as the given one. */
  retrieve(item: Point): readonly T[] {
    return this.isSplit ? this.branchAt(item).retrieve(item) : this.items;
  }

  private add(item: T) {
    if (this.isSplit) this.branchAt(item).add(item);
    else {
      this.items.push(item);
      // The 17th item splits a leaf. At depth 3 a leaf just keeps growing, so many items at one
      // point cannot cause endless splitting.
      if (this.items.length > CAPACITY && this.depth < DEPTH) this.split();
    }
  }

  private split() {
    const { x, y, width, height } = this.bounds;
    const half = { width: width / 2, height: height / 2 };
    this.branches ??= [0, 1, 2, 3].map((i) => {
      // Bit 0 of i is the column and bit 1 the row, matching branchAt: for 100 by 80 at (0, 0), i
      // = 2 begins at (0, 40).
      const corner = { x: x + (i & 1) * half.width, y: y + (i >> 1) * half.height };
      return new QuadTree<T>({ ...corner, ...half }, this.pointMode, this.depth + 1);
    });
    this.isSplit = true;
    for (const item of this.items) this.branchAt(item).add(item);
    this.items.length = 0;
  }

  private branchAt(item: Point) {
    const { x, y, width, height } = this.bounds;
    const column = item.x < x + width / 2 ? 0 : 1;
    const row = item.y < y + height / 2 ? 0 : 1;
    return this.branches![column + 2 * row];
  }
}
