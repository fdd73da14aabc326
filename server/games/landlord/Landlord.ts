/*
 * Keeps a landlord table going across hands and passes packets and presence on to the hand in
 * play. `startHand` makes a `Hand` of the table's kind, which reports its winner back when it
 * ends; between hands there is none, so packets are ignored and the status is free. Only the
 * winner is carried over to the next hand.
 */
import { fill } from '../../../src/base/record';
import { toGbk } from '../../../src/base/tools/encodings';
import type { finalResults } from '../../../src/cards/landlord/messages';
import * as ids from '../../../src/cards/landlord/messages';
import { BASESCORE_FIXED, GER_DISMISS, GER_NORMAL } from '../../../src/GameSRDDZ/common/GameDefineSRDDZ';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, TableGame, Viewer } from '../TableGame';
import type { Hand } from './Hand';

interface Kind {
  Hand: new (table: GameTable, onEnd: (winner: number) => void) => Hand;
  GameEnd2: ReturnType<typeof finalResults>;
}

/** The table from one hand to the next. The winner of a hand is asked first in the next one. */
export class Landlord implements TableGame {
  hand?: Hand;
  private winner?: number;

  constructor(
    private readonly table: GameTable,
    private readonly kind: Kind,
  ) {}

  get status() {
    return this.hand?.status ?? ids.GS_WK_FREE;
  }

  startHand() {
    this.hand = new this.kind.Hand(this.table, (winner) => {
      // `Hand` calls this before it has the table settle the points, so by then the table already
      // counts as free.
      this.hand = undefined;
      this.winner = winner;
    });
    // Comes after `hand` is set, because the message carries the status, which must be that of the
    // new hand.
    this.table.tell(...this.baseFact);
    // Undefined in the first hand, when nobody has won yet.
    this.hand.start(this.winner);
  }

  show(viewer: Viewer) {
    const { hand, table } = this;
    const snapshot = hand?.snapshot(viewer) ?? fill(ids.CMD_S_StatusFree, { lReserved: table.rules.df });
    // The facts of the hand come last and end with the clock.
    const messages = [this.baseFact, ...this.rulesFact, ...(hand?.facts(viewer) ?? [])];
    return { snapshot, messages };
  }

  receive(chair: number, packet: Packet) {
    this.hand?.receive(chair, packet);
  }

  presenceChanged(chair: number) {
    this.hand?.presenceChanged(chair);
  }

  goesOn() {
    // Tells the clock of the turn again; between hands there is none to tell.
    if (this.hand) this.table.tell(...this.hand.turn.clockFact);
  }

  bill(nWinLoseScore: number[], nTime: number, isDissolved: boolean): GameMessage {
    const nReason = isDissolved ? GER_DISMISS : GER_NORMAL;
    return [ids.SUB_S_GAMEEND2, fill(this.kind.GameEnd2, { nWinLoseScore, nTime, nReason })];
  }

  private get baseFact(): GameMessage {
    const base = { lBasePoint: this.table.rules.df, bBaseType: BASESCORE_FIXED, bGameStatus: this.status };
    return [ids.SUB_S_BASEPOINT, fill(ids.CMD_S_BasePoint, base)];
  }

  private get rulesFact(): GameMessage[] {
    const { isFriendTable, description } = this.table;
    const rules = fill(ids.CMD_S_Message, { szMessage: toGbk(description) });
    return isFriendTable ? [[ids.SUB_S_GAMERULEMESSAGE, rules]] : [];
  }
}
