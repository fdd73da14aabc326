import type { Cancel } from '../clock';
import type { GameTable } from './TableGame';

interface Question {
  stop: Cancel;
  until: number;
}

/**
 * Questions to players. Whoever is absent gets an answer from the game after a moment of thought, and
 * whoever takes too long when the time is up.
 */
export class Turns {
  private readonly open = new Map<number, Question>();

  constructor(
    private readonly table: GameTable,
    private readonly answerFor: (chair: number) => void,
    /** The game may know more players who leave their answers to it. */
    private readonly isAbsent = (chair: number) => table.isAbsent(chair),
  ) {}

  ask(chair: number, seconds: number) {
    this.answered(chair);
    const until = this.table.now() + seconds;
    const thought = 0.8 + 0.7 * this.table.random();
    const wait = this.isAbsent(chair) ? Math.min(seconds, thought) : seconds;
    const stop = this.table.after(wait, () => {
      this.open.delete(chair);
      this.answerFor(chair);
    });
    this.open.set(chair, { stop, until });
  }

  /** The player went, or came back in time. */
  presenceChanged(chair: number) {
    if (this.isAsked(chair)) this.ask(chair, this.secondsLeft(chair));
  }

  isAsked(chair: number) {
    return this.open.has(chair);
  }

  secondsLeft(chair: number) {
    return Math.max(0, (this.open.get(chair)?.until ?? 0) - this.table.now());
  }

  answered(chair: number) {
    this.open.get(chair)?.stop();
    this.open.delete(chair);
  }

  clear() {
    for (const chair of [...this.open.keys()]) this.answered(chair);
  }
}
