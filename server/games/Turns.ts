import type { Cancel } from '../clock';
import type { GameTable } from './TableGame';

interface Question {
  stop: Cancel;
  until: number;
}

/**
 * Questions to players, with a time limit each. When the time is up, the game answers in the player's place;
 * for an absent player it does so after a short pause.
 */
export class Turns {
  private readonly open = new Map<number, Question>();

  constructor(
    private readonly table: GameTable,
    private readonly answerFor: (chair: number) => void,
    /** Chairs for which the game answers soon; a game may add those that have handed over to the server. */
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

  /** The player left or came back: the question is asked anew for the time that is left. */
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
