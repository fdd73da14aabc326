import { fill } from '../../../src/base/record';
import { CMD_S_Clock, SUB_S_CLOCK, SUB_S_TUOGUAN } from '../../../src/cards/landlord/messages';
import type * as records from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import { PlayerTurn } from '../PlayerTurn';
import type { GameMessage, GameTable } from '../TableGame';

/** Whose turn it is, in the messages of landlord games. */
export class Turn extends PlayerTurn {
  constructor(
    table: GameTable,
    private readonly TuoGuan: typeof records.CMD_S_TuoGuan,
    /** The present step of the hand, as the id of its message. */
    private readonly step: () => number,
    answerFor: (chair: number) => void,
  ) {
    super(table, answerFor);
  }

  get clockFact(): GameMessage {
    const nSec = Math.ceil(this.secondsLeft);
    return [SUB_S_CLOCK, fill(CMD_S_Clock, { nSec, nChair: this.chair })];
  }

  /** Tells for which players the server plays; one message names them all. */
  get trusteesFact(): GameMessage {
    const bTuoGuan = this.isTrustee.map(Number);
    const record = fill(this.TuoGuan, { bTuoGuan, currentUser: this.chair, gameStatus: this.step() });
    return [SUB_S_TUOGUAN, record];
  }

  protected trusteeFact() {
    return this.trusteesFact;
  }
}
