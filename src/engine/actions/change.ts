/*
 * Builds timed changes of a node's numbers: one kind heads for fixed targets, the other adds a
 * total bit by bit. `Interval` keeps the clock, calling `begin` at each start and then `show` with
 * the eased share of the time, which is exactly 1 at the end. The functions at the bottom choose
 * the keys and the kind.
 */
import { Interval } from './Action';

type Values = Partial<
  Record<'x' | 'y' | 'drawnAbove' | 'scaleX' | 'scaleY' | 'rotation' | 'opacity', number>
>;
type Key = keyof Values;

/** Moves plain numbers of a node from where they are to new ones. */
class ChangeTo extends Interval {
  private from: Values = {};

  constructor(
    seconds: number,
    private readonly to: Values,
  ) {
    super(seconds);
  }

  protected override begin() {
    // Read at the start, not when the action is built, so in a sequence it sets off from where the
    // step before left the node.
    for (const key of Object.keys(this.to) as Key[]) this.from[key] = this.node[key];
  }

  protected show(t: number) {
    for (const key of Object.keys(this.to) as Key[]) {
      const from = this.from[key]!;
      this.node[key] = t === 1 ? this.to[key]! : from + (this.to[key]! - from) * t;
    }
  }
}

/** Adds to numbers of a node, step by step, so that two such actions can run on one node. */
class ChangeBy extends Interval {
  private added = 0;

  constructor(
    seconds: number,
    private readonly by: Values,
    private readonly height = 0,
    private readonly jumps = 1,
  ) {
    super(seconds);
  }

  override reversed() {
    // The height keeps its sign, so the way back still hops upwards.
    const back = Object.fromEntries(Object.entries(this.by).map(([key, value]) => [key, -value]));
    return new ChangeBy(this.duration, back, this.height, this.jumps).eased(this.curve);
  }

  protected override begin() {
    this.added = 0;
  }

  protected show(t: number) {
    // Adds only the share since the last call: with x: 100, t going to 0.25 and then 0.75 adds 25,
    // then 50.
    for (const key of Object.keys(this.by) as Key[]) this.node[key] += this.by[key]! * (t - this.added);
    if (this.height) this.node.y += this.arc(t) - this.arc(this.added);
    this.added = t;
  }

  private arc(t: number) {
    // Each jump is a parabola, 0 at both ends and `height` in its middle: with two jumps, t = 0.25
    // gives jump = 0.5 and the full height.
    const jump = t === 1 ? 0 : (t * this.jumps) % 1;
    return this.height * 4 * jump * (1 - jump);
  }
}

export const moveTo = (seconds: number, x: number, y: number) => new ChangeTo(seconds, { x, y });
export const moveBy = (seconds: number, x: number, y: number) => new ChangeBy(seconds, { x, y });
/** Lets a node be seen to arrive at the place that it has already. */
export const settle = (seconds: number) => new ChangeTo(seconds, { drawnAbove: 0 });
export const scaleTo = (seconds: number, x: number, y = x) => new ChangeTo(seconds, { scaleX: x, scaleY: y });
export const rotateTo = (seconds: number, degrees: number) => new ChangeTo(seconds, { rotation: degrees });
export const rotateBy = (seconds: number, degrees: number) => new ChangeBy(seconds, { rotation: degrees });
export const fadeTo = (seconds: number, opacity: number) => new ChangeTo(seconds, { opacity });
export const fadeIn = (seconds: number) => fadeTo(seconds, 255);
export const fadeOut = (seconds: number) => fadeTo(seconds, 0);
export const jumpBy = (seconds: number, x: number, y: number, height: number, jumps = 1) =>
  new ChangeBy(seconds, { x, y }, height, jumps);
