/*
 * Describes the game and opens tables for it. Each table plays hand after hand: every hand gets
 * its own deal, actions, facts and round, while the banker is kept on the table and passes from
 * one hand to the next.
 */
import { fill } from '../../../src/base/record';
import {
  CMD_S_GameEnd3,
  GAME_PLAYER,
  KIND_ID,
  SUB_S_GAMEEND3,
} from '../../../src/Game205/common/GameMessage';
import { MahjongTable } from '../mahjong/MahjongTable';
import type { GameKind, GameMessage } from '../TableGame';
import { Actions205 } from './Actions205';
import { Deal205 } from './Deal205';
import { endHand } from './ending';
import { Facts205, placesFor } from './Facts205';
import { Round205 } from './Round205';
import { describeRules, houseRules } from './rules';

export const mahjong205: GameKind = {
  kind: KIND_ID,
  tip: '四风、三元和幺鸡可以摊牌，摊牌后补牌。',
  chairs: GAME_PLAYER,
  players: (rules) => houseRules(rules).players,
  describe: describeRules,
  open: (table) => new Mahjong205(table),
};

export class Mahjong205 extends MahjongTable<Round205> {
  private readonly rules = houseRules(this.table.rules);
  protected override readonly places = placesFor(this.rules.players);

  startHand() {
    const { table, rules } = this;
    const random = () => table.random();
    // Drawn only while no banker is set: with 3 players, a random 0.5 gives floor(1.5), chair 1.
    this.banker ??= Math.floor(rules.players * random());
    const deal = new Deal205(rules.players, this.banker, random);
    const actions = new Actions205(table, deal, new Facts205(deal, table.rules.df));
    this.round = new Round205(actions, (ending) => {
      this.round = undefined;
      // Without a winner the same banker deals again. A winner on chair 0 still counts, since ??
      // passes over only null and undefined.
      this.banker = ending.winner ?? deal.banker;
      endHand(actions, rules, ending);
    });
    actions.open(rules.paysWindless);
    this.round.begin();
  }

  bill(nWinLose: number[], nTime: number): GameMessage {
    return [SUB_S_GAMEEND3, fill(CMD_S_GameEnd3, { nWinLose, nTime })];
  }
}
