import type { Clock } from '../clock';

/** A clock for tests, whose time passes only by `step`. */
export class StepClock implements Clock {
  private time = 1_700_000_000;
  private readonly waiting = new Set<{ at: number; act: () => void }>();

  now() {
    return this.time;
  }

  after(seconds: number, act: () => void) {
    const entry = { at: this.time + seconds, act };
    this.waiting.add(entry);
    return () => this.waiting.delete(entry);
  }

  /** Lets time pass, and runs each timer at its own time. */
  step(seconds: number) {
    const end = this.time + seconds;
    for (let next = this.next(end); next; next = this.next(end)) {
      this.waiting.delete(next);
      this.time = next.at;
      next.act();
    }
    this.time = end;
  }

  get count() {
    return this.waiting.size;
  }

  private next(end: number) {
    const due = [...this.waiting].filter(({ at }) => at <= end);
    return due.sort((a, b) => a.at - b.at)[0];
  }
}
