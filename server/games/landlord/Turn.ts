import { CMD_S_Clock, SUB_S_CLOCK, SUB_S_TUOGUAN } from '../../../src/cards/landlord/messages';
import type * as records from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import { fill } from '../../wire/packet';
import type { GameMessage, GameTable } from '../TableGame';
import { Turns } from '../Turns';

/** For a player who takes over again from the server. */
const LEAST_SECONDS = 5;

/** Whose turn it is and for how long, and for whom the server plays. */
export class Turn {
  chair = 0;
  readonly isTrustee: boolean[];
  private readonly turns = new Turns(
    this.table,
    (chair) => this.timeIsUp(chair),
    (chair) => this.isAutomatic(chair),
  );

  constructor(
    private readonly table: GameTable,
    private readonly TuoGuan: typeof records.CMD_S_TuoGuan,
    /** The step of the hand, by the id of its message. */
    private readonly step: () => number,
    private readonly answerFor: (chair: number) => void,
  ) {
    this.isTrustee = Array<boolean>(table.chairs).fill(false);
  }

  give(chair: number, seconds: number) {
    this.chair = chair;
    this.turns.ask(chair, seconds);
    this.table.tell(...this.clockFact);
  }

  isWith(chair: number) {
    return this.turns.isAsked(chair);
  }

  end() {
    this.turns.clear();
  }

  /** Whoever goes leaves the hand to the server, and takes over again by asking for it. */
  presenceChanged(chair: number) {
    if (this.table.isAbsent(chair)) this.setTrustee(chair, true);
    else this.turns.presenceChanged(chair);
  }

  setTrustee(chair: number, isTrustee: boolean) {
    if (this.isTrustee[chair] === isTrustee) return;
    this.isTrustee[chair] = isTrustee;
    this.table.tell(...this.trusteesFact);
    if (!this.isWith(chair)) return;
    if (isTrustee) this.turns.presenceChanged(chair);
    else this.give(chair, Math.max(LEAST_SECONDS, this.turns.secondsLeft(chair)));
  }

  get clockFact(): GameMessage {
    const nSec = Math.ceil(this.turns.secondsLeft(this.chair));
    return [SUB_S_CLOCK, fill(CMD_S_Clock, { nSec, nChair: this.chair })];
  }

  get trusteesFact(): GameMessage {
    const bTuoGuan = this.isTrustee.map(Number);
    const record = fill(this.TuoGuan, { bTuoGuan, currentUser: this.chair, gameStatus: this.step() });
    return [SUB_S_TUOGUAN, record];
  }

  private isAutomatic(chair: number) {
    return this.table.isAbsent(chair) || this.isTrustee[chair];
  }

  private timeIsUp(chair: number) {
    if (!this.isAutomatic(chair)) this.setTrustee(chair, true);
    this.answerFor(chair);
  }
}
