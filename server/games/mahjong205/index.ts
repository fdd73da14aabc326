import { GS_FREE, GS_PLAYING } from '../../../src/base/CMD_Frame';
import { toGbk } from '../../../src/base/tools/encodings';
import {
  CMD_S_Clock,
  CMD_S_GameEnd3,
  CMD_S_StatusFree,
  GAME_PLAYER,
  IDC_START,
  KIND_ID,
  SUB_S_CLOCK,
  SUB_S_GAMEEND3,
} from '../../../src/Game205/common/GameMessage';
import { fill, type Packet } from '../../wire/packet';
import type { GameKind, GameMessage, GameTable, TableGame, Viewer } from '../TableGame';
import { Deal } from './Deal';
import { endHand } from './ending';
import { allFacts, baseFact } from './facts';
import { Round } from './Round';
import { describeRules, houseRules } from './rules';

export const mahjong205: GameKind = {
  kind: KIND_ID,
  name: 'Torvan麻将',
  tip: '四风、三元和幺鸡可以摊牌，摊牌后补牌。',
  chairs: GAME_PLAYER,
  firstDigit: 4,
  players: (rules) => houseRules(rules).players,
  describe: describeRules,
  open: (table) => new Mahjong205(table),
};

/** The table from hand to hand. */
export class Mahjong205 implements TableGame {
  round?: Round;
  private banker?: number;
  private readonly rules = houseRules(this.table.rules);

  constructor(private readonly table: GameTable) {}

  get status() {
    return this.round ? GS_PLAYING : GS_FREE;
  }

  startHand() {
    const { table, rules } = this;
    const random = () => table.random();
    this.banker ??= Math.floor(rules.players * random());
    const deal = new Deal(rules.players, this.banker, random);
    this.round = new Round(table, deal, (winner, isAfterKong) => {
      this.round = undefined;
      this.banker = winner ?? deal.banker;
      endHand(table, deal, rules, winner, isAfterKong);
    });
    this.round.start(rules.paysWindless);
  }

  show(viewer: Viewer) {
    const szRoomInfo = toGbk(this.table.description);
    const snapshot = fill(CMD_S_StatusFree, { nLen: szRoomInfo.length, szRoomInfo });
    const { round, table } = this;
    const messages = round
      ? [...allFacts(round.deal, table.rules.df, viewer), ...round.powers.factsFor(viewer)]
      : [baseFact(table.rules.df)];
    return { snapshot, messages };
  }

  receive(chair: number, packet: Packet) {
    this.round?.receive(chair, packet);
  }

  presenceChanged(chair: number) {
    this.round?.powers.presenceChanged(chair);
  }

  goesOn() {
    this.round?.powers.tellClocks();
  }

  readyClock(nChair: number, nSec: number): GameMessage {
    return [SUB_S_CLOCK, fill(CMD_S_Clock, { nID: IDC_START, nSec, nChair })];
  }

  bill(nWinLose: number[], nTime: number): GameMessage {
    return [SUB_S_GAMEEND3, fill(CMD_S_GameEnd3, { nWinLose, nTime })];
  }
}
