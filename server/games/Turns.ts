import type { Cancel } from '../clock';
import type { GameTable } from './TableGame';

/** The least time that a player gets who takes over again from the server in the middle of a turn. */
const LEAST_SECONDS = 5;

interface Question {
  until: number;
  /** Whether the player has taken over from the server. Only the first time brings more seconds. */
  isTakenOver: boolean;
  stop: Cancel;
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
    this.wait(chair, this.table.now() + seconds, false);
  }

  /** The player left, came back or has handed over to the server, which answers in the time that is left. */
  presenceChanged(chair: number) {
    const question = this.open.get(chair);
    if (question) this.wait(chair, question.until, question.isTakenOver);
  }

  /** The player answers again, for whom the server was about to. */
  takeOver(chair: number) {
    const question = this.open.get(chair);
    if (!question) return;
    const least = question.isTakenOver ? 0 : this.table.now() + LEAST_SECONDS;
    this.wait(chair, Math.max(question.until, least), true);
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

  private wait(chair: number, until: number, isTakenOver: boolean) {
    this.answered(chair);
    const seconds = Math.max(0, until - this.table.now());
    const thought = 0.8 + 0.7 * this.table.random();
    const stop = this.table.after(this.isAbsent(chair) ? Math.min(seconds, thought) : seconds, () => {
      this.open.delete(chair);
      this.answerFor(chair);
    });
    this.open.set(chair, { until, isTakenOver, stop });
  }
}
