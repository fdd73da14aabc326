import type { WireRecord } from '../../base/record';
import { stage } from '../../engine';
import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** Seconds after which a server that has taken an answer has said so, also on a slow line. */
export const ANSWER_HEARD = 5;

/**
 * The server's question to the player. Its buttons may stay until the server has heard the answer, and people touch
 * them again meanwhile. On a slow line that would answer the next question, which they have not seen.
 */
export class Question implements Concern {
  /** When a plain answer and a play were last sent, if the server has not asked again since then. */
  private answeredAt?: number;
  private playedAt?: number;

  constructor(private readonly table: Table) {}

  /** Called when the server asks, maybe the same again. */
  ask() {
    this.answeredAt = this.playedAt = undefined;
  }

  /** An answer may have been lost with the line. */
  forgetTurn() {
    this.ask();
  }

  /**
   * Sends a pass or another plain answer, of which each question gets one. Another can follow only when the server must
   * have refused it without a word. False if it has not gone out.
   */
  answer(sub: number, record?: WireRecord) {
    if (isUnderWay(this.answeredAt) || isUnderWay(this.playedAt)) return false;
    if (!this.table.sendPlay(sub, record)) return false;
    this.answeredAt = stage.time;
    return true;
  }

  /**
   * Sends a play. Another can follow, because the server may refuse it without a word; so can a pass if that is certain,
   * because the play `breaksRules`. False if it has not gone out.
   */
  play(sub: number, record: WireRecord, breaksRules = false) {
    if (isUnderWay(this.answeredAt) || !this.table.sendPlay(sub, record)) return false;
    if (!breaksRules) this.playedAt = stage.time;
    return true;
  }
}

const isUnderWay = (sentAt?: number) => sentAt !== undefined && stage.time - sentAt < ANSWER_HEARD;
