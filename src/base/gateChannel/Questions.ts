import { LONGEST_FRAME } from './PendingRequests';

/** Seconds after which pages no longer wait for an answer. */
const PATIENCE = 20;

/** Commands that only ask for data and change nothing. */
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
 * Questions of pages that are not answered yet. Each new connection sends them again, so that a page fills
 * even if it was opened while the connection was down or breaking.
 */
export class Questions {
  /** The last question of each command, with the seconds left for its answer. */
  private readonly open = new Map<string, { text: string; patience: number }>();

  /** Keeps a command if it is a question, and returns whether it is one. */
  keep(command: string, text: string) {
    const isQuestion = questions.has(command);
    if (isQuestion) this.open.set(command, { text, patience: PATIENCE });
    return isQuestion;
  }

  answered(command: string) {
    this.open.delete(command);
  }

  get isAwaited() {
    return this.open.size > 0;
  }

  get texts() {
    return [...this.open.values()].map(({ text }) => text);
  }

  update(seconds: number) {
    for (const [command, question] of this.open) {
      question.patience -= Math.min(seconds, LONGEST_FRAME);
      if (question.patience <= 0) this.open.delete(command);
    }
  }
}
