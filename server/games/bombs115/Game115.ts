import { fill } from '../../../src/base/record';
import { GER_DISMISS, GER_NORMAL } from '../../../src/Game115/common/GameDefine115';
import {
  CMD_S_GameEnd3,
  SUB_S_GAME_PLAYER,
  SUB_S_GAMEEND3,
  struct_game_player,
} from '../../../src/Game115/common/GameMessage115';
import { BombGame } from '../bombs/BombGame';
import type { GameMessage, GameTable } from '../TableGame';
import { Hand115 } from './Hand115';
import { house } from './house';
import { playersBy } from './players';

/** Flag for friend tables that play for gold: the client shows a ranking. */
const WITH_RANKING = 2;

/** The first player without cards leads the next hand. */
export class Game115 extends BombGame<Hand115> {
  private leader?: number;

  constructor(table: GameTable) {
    super(table, house);
  }

  protected newHand(onEnd: () => void) {
    const { table } = this;
    const players = playersBy(table.rules);
    const leader = this.leader ?? Math.floor(players * table.random());
    const hand = new Hand115(table, players, leader, () => {
      this.leader = hand.play.places[0];
      onEnd();
    });
    return hand;
  }

  bill(nWinLose: number[], nTime: number, isDissolved: boolean): GameMessage {
    const nReason = isDissolved ? GER_DISMISS : GER_NORMAL;
    return [SUB_S_GAMEEND3, fill(CMD_S_GameEnd3, { nWinLose, nTime, nReason })];
  }

  /** The number of players comes first: clients need it to place the players. */
  protected override get roomFacts(): GameMessage[] {
    const { rules, isFriendTable } = this.table;
    const nFlag = isFriendTable && rules.feetype === 2 ? WITH_RANKING : 0;
    const players = fill(struct_game_player, { _int_game_player: playersBy(rules), nFlag });
    return [[SUB_S_GAME_PLAYER, players], ...super.roomFacts];
  }
}
