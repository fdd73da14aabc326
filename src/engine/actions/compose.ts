/*
 * Combines actions into larger ones and wraps plain callbacks as actions. All of them rest on what
 * `advance` returns: -1 while going, otherwise the unused time, which the containers hand on so
 * that no time is lost between steps. Starting a container starts its first step or all its parts,
 * and stopping it stops everything inside.
 */
import { guard } from '../alive';
import { isCovered } from '../covered';
import type { Node } from '../Node';
import { Action } from './Action';

/** Something that happens at once. */
class Instant extends Action {
  constructor(
    private readonly run: (node: Node) => void,
    private readonly back?: () => Action,
  ) {
    super();
  }

  advance(dt: number) {
    guard(() => this.run(this.node));
    // Uses no time, so the next step of a sequence runs in the same frame.
    return dt;
  }

  override reversed(): Action {
    // Without a way back the same instance serves in both directions.
    return this.back?.() ?? this;
  }
}

class Delay extends Action {
  private left = 0;

  constructor(private readonly seconds: number) {
    super();
  }

  override start(node: Node) {
    super.start(node);
    this.left = this.seconds;
  }

  advance(dt: number) {
    this.left -= dt;
    // With 0.1 left, a dt of 0.25 gives 0.15 back. Landing exactly on 0 gives -0, which still
    // counts as ended, since -0 < 0 is false.
    return this.left <= 0 ? -this.left : -1;
  }

  override reversed(): Action {
    return new Delay(this.seconds);
  }
}

class Sequence extends Action {
  private index = 0;

  constructor(private readonly steps: Action[]) {
    super();
  }

  override start(node: Node) {
    super.start(node);
    this.index = 0;
    this.steps[0]?.start(node);
  }

  advance(dt: number) {
    let rest = dt;
    while (this.index < this.steps.length) {
      rest = this.steps[this.index].advance(rest);
      // A callback in the step may have stopped the whole sequence; returning here keeps the next
      // step from starting.
      if (rest < 0 || this.stopped) return -1;
      // Each step starts only when the one before has ended, so it sees the node as that one left
      // it.
      this.steps[++this.index]?.start(this.node);
    }
    return rest;
  }

  override stop() {
    super.stop();
    for (const step of this.steps) step.stop();
  }

  override reversed(): Action {
    return new Sequence(this.steps.map((step) => step.reversed()).reverse());
  }
}

class Spawn extends Action {
  private going: Action[] = [];

  constructor(private readonly parts: Action[]) {
    super();
  }

  override start(node: Node) {
    super.start(node);
    this.going = [...this.parts];
    for (const part of this.parts) part.start(node);
  }

  advance(dt: number) {
    let spare = dt;
    this.going = this.going.filter((part) => {
      if (this.stopped) return false;
      const rest = part.advance(dt);
      // The part that ends last decides: with 0.1 and 0.3 left, a dt of 0.5 leaves 0.4 and 0.2, so
      // 0.2 is spare. Parts that ended in earlier frames no longer count.
      if (rest >= 0) spare = Math.min(spare, rest);
      return rest < 0;
    });
    return this.going.length || this.stopped ? -1 : spare;
  }

  override stop() {
    super.stop();
    for (const part of this.parts) part.stop();
  }

  override reversed(): Action {
    return new Spawn(this.parts.map((part) => part.reversed()));
  }
}

class Repeat extends Action {
  private left = 0;

  constructor(
    private readonly inner: Action,
    private readonly times: number,
  ) {
    super();
  }

  override start(node: Node) {
    super.start(node);
    this.left = this.times;
    this.inner.start(node);
  }

  advance(dt: number) {
    // Rests behind a panel: an endless action there would have the screen drawn in every frame.
    if (this.times === Number.POSITIVE_INFINITY && isCovered(this.node)) return -1;
    let rest = dt;
    // Rounds share a frame: with an inner action of 0.2 seconds, a dt of 0.5 finishes two rounds
    // and gives 0.1 to the third. With 0 times the whole dt goes back.
    while (this.left > 0) {
      const before = rest;
      rest = this.inner.advance(rest);
      if (rest < 0 || this.stopped) return -1;
      this.left--;
      if (this.left > 0) this.inner.start(this.node);
      // An endless repetition of an action that takes no time runs once a frame.
      if (this.left === Number.POSITIVE_INFINITY && rest === before) return -1;
    }
    return rest;
  }

  override stop() {
    super.stop();
    this.inner.stop();
  }

  override reversed(): Action {
    return new Repeat(this.inner.reversed(), this.times);
  }
}

export const sequence = (...steps: Action[]): Action => new Sequence(steps);
export const spawn = (...parts: Action[]): Action => new Spawn(parts);
export const repeat = (inner: Action, times: number): Action => new Repeat(inner, times);
export const repeatForever = (inner: Action): Action => new Repeat(inner, Number.POSITIVE_INFINITY);
export const reverse = (action: Action): Action => action.reversed();
export const delay = (seconds: number): Action => new Delay(seconds);
export const call = (run: (node: Node) => void): Action => new Instant(run);
export const place = (x: number, y: number): Action => new Instant((node) => node.setPosition(x, y));
// A hidden node's actions stand still, so hiding makes the picture invisible and leaves the node active.
export const show = (): Action => new Instant((node) => (node.visible = true), hide);
/**
 * `show` and `hide` name each other only inside their functions, so it does not matter which is
 * defined first.
 */
export const hide = (): Action => new Instant((node) => (node.visible = false), show);
export const removeSelf = (): Action => new Instant((node) => node.destroy());
