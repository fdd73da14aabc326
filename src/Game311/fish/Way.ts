import type { Point } from '../../engine';

/** The way of a fish through the pond: straight, or curved by two points. */
export class Way {
  isCurve = false;
  readonly points: [Point, Point, Point, Point] = [
    { x: 0, y: 0 },
    { x: 0, y: 0 },
    { x: 0, y: 0 },
    { x: 0, y: 0 },
  ];
  /** The place and direction that `goTo` has computed. */
  x = 0;
  y = 0;
  headingX = 1;
  headingY = 0;

  /**
   * Computes the place at `t`, from 0 to 1. It runs for each fish in each frame, so it allocates no memory.
   */
  goTo(t: number) {
    const [from, first, second, to] = this.points;
    const u = 1 - t;
    if (!this.isCurve) {
      this.x = u * from.x + t * to.x;
      this.y = u * from.y + t * to.y;
      this.headingX = to.x - from.x;
      this.headingY = to.y - from.y;
      return;
    }
    const a = u * u * u;
    const b = 3 * u * u * t;
    const c = 3 * u * t * t;
    const d = t * t * t;
    this.x = a * from.x + b * first.x + c * second.x + d * to.x;
    this.y = a * from.y + b * first.y + c * second.y + d * to.y;
    const leaving = u * u;
    const turning = 2 * u * t;
    const arriving = t * t;
    this.headingX =
      leaving * (first.x - from.x) + turning * (second.x - first.x) + arriving * (to.x - second.x);
    this.headingY =
      leaving * (first.y - from.y) + turning * (second.y - first.y) + arriving * (to.y - second.y);
  }
}
