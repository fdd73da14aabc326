import type { Point } from '../../engine';

/** From one edge of the pond to another: straight, or curved past two points. */
export class Way {
  isCurve = false;
  readonly points: [Point, Point, Point, Point] = [
    { x: 0, y: 0 },
    { x: 0, y: 0 },
    { x: 0, y: 0 },
    { x: 0, y: 0 },
  ];
  /** Where `goTo` has come, and where it heads there. */
  readonly place = { x: 0, y: 0 };
  readonly heading = { x: 1, y: 0 };

  /** `part` of the way, from 0 to 1. */
  goTo(part: number) {
    this.along('x', part);
    this.along('y', part);
  }

  private along(axis: 'x' | 'y', t: number) {
    const [a, b, c, d] = this.points;
    const [from, to] = [a[axis], d[axis]];
    const u = 1 - t;
    if (!this.isCurve) {
      this.place[axis] = from * u + to * t;
      this.heading[axis] = to - from;
      return;
    }
    const [first, second] = [b[axis], c[axis]];
    this.place[axis] = u * u * u * from + 3 * u * u * t * first + 3 * u * t * t * second + t * t * t * to;
    this.heading[axis] = u * u * (first - from) + 2 * u * t * (second - first) + t * t * (to - second);
  }
}
