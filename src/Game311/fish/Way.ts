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
  x = 0;
  y = 0;
  headingX = 1;
  headingY = 0;

  /** `t` of the way, from 0 to 1. Runs for each fish in each frame, so it makes nothing new. */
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
