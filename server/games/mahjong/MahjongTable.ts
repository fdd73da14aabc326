import { GS_FREE, GS_PLAYING } from '../../../src/base/GlobalFrame';
import { fill } from '../../../src/base/record';
import { toGbk } from '../../../src/base/tools/encodings';
import { CMD_S_Clock, CMD_S_StatusFree, IDC_START } from '../../../src/mahjong/messages';
import { SUB_S_CLOCK } from '../../../src/mahjong/subIds';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, TableGame, Viewer } from '../TableGame';
import { basePoint } from './Facts';
import type { Round } from './Round';

/** A mahjong table from one hand to the next. */
export abstract class MahjongTable<R extends Round = Round> implements TableGame {
  round?: R;
  /** The banker of the next hand: the last winner, or the same banker again if the wall was empty. */
  protected banker?: number;

  constructor(protected readonly table: GameTable) {}

  /** Tells the client which chairs take part. */
  protected abstract readonly places: GameMessage;
  abstract startHand(): void;
  abstract bill(totals: number[], number: number, isDissolved: boolean): GameMessage;

  get status() {
    return this.round ? GS_PLAYING : GS_FREE;
  }

  show(viewer: Viewer) {
    const szRoomInfo = toGbk(this.table.description);
    const snapshot = fill(CMD_S_StatusFree, { nLen: szRoomInfo.length, szRoomInfo });
    return { snapshot, messages: this.round?.facts(viewer) ?? this.betweenHands };
  }

  receive(chair: number, packet: Packet) {
    this.round?.receive(chair, packet);
  }

  presenceChanged(chair: number) {
    this.round?.presenceChanged(chair);
  }

  goesOn() {
    this.round?.tellClocks();
  }

  /** Before the first hand the client also has to learn which chairs take part. */
  private get betweenHands() {
    const { round, rules } = this.table;
    return [basePoint(rules.df), ...(round === 0 ? [this.places] : [])];
  }

  readyClock(nChair: number, nSec: number): GameMessage {
    return [SUB_S_CLOCK, fill(CMD_S_Clock, { nID: IDC_START, nSec, nChair })];
  }
}
