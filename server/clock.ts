export type Cancel = () => void;

/** The server's time in seconds. Tests use a clock of their own. */
export interface Clock {
  now(): number;
  after(seconds: number, act: () => void): Cancel;
}

export const realClock: Clock = {
  now: () => Date.now() / 1000,
  after(seconds, act) {
    const timer = setTimeout(act, seconds * 1000);
    return () => clearTimeout(timer);
  },
};

/** A clock that goes on when a timer's function throws, and reports the fault. */
export const guarded = (clock: Clock, onFault: (fault: unknown) => void): Clock => ({
  now: () => clock.now(),
  after: (seconds, act) =>
    clock.after(seconds, () => {
      try {
        act();
      } catch (fault) {
        onFault(fault);
      }
    }),
});

interface Wait {
  at: number;
  act: () => void;
  cancel?: Cancel;
}

/** A clock that can be stopped; its timers wait as long as it stands still. */
export class StoppableClock implements Clock {
  private stoppedAt?: number;
  /** Seconds for which the clock has stood still. */
  private lost = 0;
  private readonly waits = new Set<Wait>();

  constructor(private readonly clock: Clock) {}

  now() {
    return this.stoppedAt ?? this.clock.now() - this.lost;
  }

  after(seconds: number, act: () => void): Cancel {
    const wait: Wait = { at: this.now() + seconds, act };
    this.waits.add(wait);
    if (this.stoppedAt === undefined) this.run(wait);
    return () => {
      wait.cancel?.();
      this.waits.delete(wait);
    };
  }

  stop() {
    if (this.stoppedAt !== undefined) return;
    this.stoppedAt = this.now();
    for (const wait of this.waits) wait.cancel?.();
  }

  goOn() {
    if (this.stoppedAt === undefined) return;
    this.lost = this.clock.now() - this.stoppedAt;
    this.stoppedAt = undefined;
    for (const wait of this.waits) this.run(wait);
  }

  private run(wait: Wait) {
    wait.cancel = this.clock.after(Math.max(0, wait.at - this.now()), () => {
      this.waits.delete(wait);
      wait.act();
    });
  }
}

/** Timers of one owner, which end with it: none outlives its line, table or server. */
export class Timers implements Clock {
  private readonly pending = new Set<Cancel>();

  constructor(private readonly clock: Clock) {}

  get isIdle() {
    return this.pending.size === 0;
  }

  now() {
    return this.clock.now();
  }

  after(seconds: number, act: () => void): Cancel {
    const stop = this.clock.after(seconds, () => {
      this.pending.delete(cancel);
      act();
    });
    const cancel = () => {
      this.pending.delete(cancel);
      stop();
    };
    this.pending.add(cancel);
    return cancel;
  }

  every(seconds: number, act: () => void) {
    this.after(seconds, () => {
      this.every(seconds, act);
      act();
    });
  }

  stopAll() {
    for (const cancel of [...this.pending]) cancel();
  }
}
