import { fill } from '../../../src/base/record';
import { CMD_S_Clock, SUB_S_CLOCK, SUB_S_TUOGUAN } from '../../../src/cards/landlord/messages';
import type * as records from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import { PlayerTurn } from '../PlayerTurn';
import type { GameMessage, GameTable } from '../TableGame';

/** A turn as landlord tables tell it. */
export class Turn extends PlayerTurn {
  constructor(
    table: GameTable,
    private readonly TuoGuan: typeof records.CMD_S_TuoGuan,
    /** The step of the hand, by the id of its message. */
    private readonly step: () => number,
    answerFor: (chair: number) => void,
  ) {
    super(table, answerFor);
  }

  get clockFact(): GameMessage {
    const nSec = Math.ceil(this.secondsLeft);
    return [SUB_S_CLOCK, fill(CMD_S_Clock, { nSec, nChair: this.chair })];
  }

  /** Of all players at once. */
  get trusteesFact(): GameMessage {
    const bTuoGuan = this.isTrustee.map(Number);
    const record = fill(this.TuoGuan, { bTuoGuan, currentUser: this.chair, gameStatus: this.step() });
    return [SUB_S_TUOGUAN, record];
  }

  protected trusteeFact() {
    return this.trusteesFact;
  }
}
