import { LONGEST_FRAME } from './PendingRequests';

/** Seconds after which pages no longer wait for an answer. */
const PATIENCE = 20;

/** Commands that change nothing, and whose answer is all that is wanted. */
const questions = new Set([
  'pmlist',
  'pmhis',
  'frecordlist',
  'get_goldroom_his',
  'rankgold',
  'rankweek',
  'rankaward',
  'dhconfig',
  'getaddr',
  'dhhis',
  'flist',
  'finfo',
  'reqgamedata',
  'reqsig',
]);

/**
 * What pages have asked and nobody has answered. A question that finds no line waits for the next one, and one that a
 * line took with it is asked again: whoever opens a page in that moment sees it fill all the same.
 */
export class Questions {
  /** By command, with the seconds that are left: a newer one takes the place of an older one. */
  private readonly open = new Map<string, { text: string; patience: number }>();

  /** Gives whether it is one. */
  keep(command: string, text: string): boolean {
    const isQuestion = questions.has(command);
    if (isQuestion) this.open.set(command, { text, patience: PATIENCE });
    return isQuestion;
  }

  answered(command: string): void {
    this.open.delete(command);
  }

  get texts(): string[] {
    return [...this.open.values()].map(({ text }) => text);
  }

  update(seconds: number): void {
    for (const [command, question] of this.open) {
      question.patience -= Math.min(seconds, LONGEST_FRAME);
      if (question.patience <= 0) this.open.delete(command);
    }
  }
}
