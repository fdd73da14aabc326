import type { Node } from '../Node';

/** A course of change on one node. It can be started again after its end. */
export abstract class Action {
  protected node!: Node;
  protected stopped = false;

  start(node: Node) {
    this.node = node;
    this.stopped = false;
  }

  /** Moves on by `dt` seconds. Gives the time it did not need, or -1 while it is still going. */
  abstract advance(dt: number): number;

  /** From now on nothing happens any more, not even the rest of the running step. */
  stop() {
    this.stopped = true;
  }

  reversed(): Action {
    throw new Error(`${this.constructor.name} has no way back`);
  }
}

export type Ease = (t: number) => number;
export const linear: Ease = (t) => t;
export const easeIn: Ease = (t) => t * t;
export const easeOut: Ease = (t) => 1 - (1 - t) * (1 - t);
export const easeInOut: Ease = (t) => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t));

/** Changes something evenly over a time; 0 seconds ends at once. */
export abstract class Interval extends Action {
  private passed = 0;
  private ease = linear;

  constructor(readonly duration: number) {
    super();
  }

  eased(ease: Ease) {
    this.ease = ease;
    return this;
  }

  override start(node: Node) {
    super.start(node);
    this.passed = 0;
    this.begin();
  }

  override advance(dt: number) {
    this.passed += dt;
    const done = this.passed >= this.duration;
    this.show(done ? 1 : this.ease(this.passed / this.duration));
    return done ? this.passed - this.duration : -1;
  }

  protected get curve() {
    return this.ease;
  }

  protected begin() {}
  protected abstract show(t: number): void;
}
