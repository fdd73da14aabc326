import { guard } from './alive';
import type { Component } from './Component';

export type Tick = (elapsed: number) => void;

export interface TimerOptions {
  /** Goes on while the component is hidden or disabled. */
  whileHidden?: boolean;
  /** Seconds before the first call, when they differ from the interval. */
  delay?: number;
  /** Calls in all; for ever by default. */
  times?: number;
}

interface Timer {
  owner: Component;
  tick: Tick;
  interval: number;
  /** Time until the next call; below 0 it is late. */
  left: number;
  sinceLastCall: number;
  timesLeft: number;
  whileHidden: boolean;
}

/** All timers, known by (component, function). Only those that run now are looked at each frame. */
class Scheduler {
  /** Seconds that the next frame will bring although they have already passed: the page is hidden. */
  lag = () => 0;
  private timers = new Map<Component, Map<Tick, Timer>>();
  private running = new Set<Timer>();

  every(owner: Component, tick: Tick, interval: number, options: TimerOptions = {}) {
    const known = this.timers.get(owner)?.get(tick);
    if (known) {
      // The time since the last call counts for the new interval too.
      known.left += interval - known.interval;
      known.interval = interval;
      known.timesLeft = options.times ?? Infinity;
      return;
    }
    this.add(owner, tick, interval, options.delay ?? interval, options.times ?? Infinity, options);
  }

  once(owner: Component, tick: Tick, delay: number, options: TimerOptions = {}) {
    if (!this.timers.get(owner)?.has(tick)) this.add(owner, tick, delay, delay, 1, options);
  }

  remove(owner: Component, tick: Tick) {
    const own = this.timers.get(owner);
    const timer = own?.get(tick);
    if (!own || !timer) return;
    own.delete(tick);
    this.running.delete(timer);
    if (own.size === 0) this.timers.delete(owner);
  }

  removeAll(owner: Component) {
    for (const timer of this.timers.get(owner)?.values() ?? []) this.running.delete(timer);
    this.timers.delete(owner);
  }

  /** The component was shown or hidden. */
  ownerSwitched(owner: Component, on: boolean) {
    for (const timer of this.timers.get(owner)?.values() ?? []) {
      if (on || timer.whileHidden) this.running.add(timer);
      else this.running.delete(timer);
    }
  }

  advance(dt: number) {
    const due: Timer[] = [];
    for (const timer of this.running) {
      timer.left -= dt;
      timer.sinceLastCall += dt;
      if (timer.left <= 1e-9) due.push(timer);
    }
    // After a long frame the steps of an animation must still follow each other.
    due.sort((one, other) => one.left - other.left);
    for (const timer of due) if (this.running.has(timer)) this.call(timer);
  }

  get count() {
    let count = 0;
    for (const own of this.timers.values()) count += own.size;
    return count;
  }

  private add(
    owner: Component,
    tick: Tick,
    interval: number,
    left: number,
    timesLeft: number,
    options: TimerOptions,
  ) {
    const whileHidden = options.whileHidden ?? false;
    const lag = this.lag();
    const timer = { owner, tick, interval, left: left + lag, sinceLastCall: -lag, timesLeft, whileHidden };
    const own = this.timers.get(owner) ?? new Map<Tick, Timer>();
    this.timers.set(owner, own.set(tick, timer));
    if (owner.life.on || whileHidden) this.running.add(timer);
  }

  private call(timer: Timer) {
    const elapsed = timer.sinceLastCall;
    timer.sinceLastCall = 0;
    timer.timesLeft--;
    if (timer.timesLeft <= 0) this.remove(timer.owner, timer.tick);
    // Keeps the beat after a slightly late call, and skips the beats that a long frame swallowed.
    timer.left = timer.interval > 0 ? timer.interval + (timer.left % timer.interval) : 0;
    guard(() => timer.tick.call(timer.owner, elapsed));
  }
}

export const scheduler = new Scheduler();
