/*
 * Connects this mahjong game to the shared table and runs its hands. Each hand gets a fresh deal,
 * with its actions and round built on top, while the banker is kept from one hand to the next.
 * When the round reports its end, the next banker is settled first, and the round is dropped once
 * `endHand` calls back.
 */
import { fill } from '../../../src/base/record';
import {
  CMD_S_GameEnd3,
  GAME_PLAYER,
  KIND_ID,
  SUB_S_GAMEEND3,
} from '../../../src/Game212/common/GameMessage212';
import { MahjongTable } from '../mahjong/MahjongTable';
import type { GameKind, GameMessage } from '../TableGame';
import { Actions212 } from './Actions212';
import { Deal212 } from './Deal212';
import { endHand } from './ending';
import { Facts212, placesFor } from './Facts212';
import { Round212 } from './Round212';
import { describeRules, houseRules } from './rules';

export const mahjong212: GameKind = {
  kind: KIND_ID,
  tip: '翻开的牌的下一张是鬼牌，可以当任意牌使用。',
  chairs: GAME_PLAYER,
  players: (rules) => houseRules(rules).players,
  describe: describeRules,
  open: (table) => new Mahjong212(table),
};

export class Mahjong212 extends MahjongTable<Round212> {
  private readonly rules = houseRules(this.table.rules);
  /**
   * Reads `rules`, so it must stay below it: fields are set in the order in which they are
   * written.
   */
  protected override readonly places = placesFor(this.rules.players);

  startHand() {
    const { table, rules } = this;
    const random = () => table.random();
    // Drawn by lot only while no banker is set; later hands keep the one chosen below.
    this.banker ??= Math.floor(rules.players * random());
    const deal = new Deal212(rules.players, this.banker, random);
    const actions = new Actions212(table, deal, new Facts212(deal, table.rules.df));
    const round = new Round212(actions, ({ winner }) => {
      this.banker = winner ?? deal.banker;
      endHand(round, rules, winner, () => {
        this.round = undefined;
      });
    });
    this.round = round;
    round.start();
  }

  bill(nWinLose: number[], nTime: number, isDissolved: boolean): GameMessage {
    return [SUB_S_GAMEEND3, fill(CMD_S_GameEnd3, { nWinLose, nTime, nReason: Number(isDissolved) })];
  }
}
