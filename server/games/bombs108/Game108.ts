/*
 * Deals one hand after another and carries the banker from each to the next. When a hand ends, its
 * callback stores the new banker before it passes control on. The class also builds the closing
 * bill and the rule text of the room.
 */
import { fill } from '../../../src/base/record';
import { toGbk } from '../../../src/base/tools/encodings';
import {
  CMD_S_Friend_Rule,
  CMD_S_GameEnd3,
  SUB_S_FRIEND_RULE,
  SUB_S_GAMEEND3,
} from '../../../src/Game108/common/GameMessage108';
import { BombGame } from '../bombs/BombGame';
import type { GameMessage, GameTable } from '../TableGame';
import { dealt } from './deal';
import { Hand108 } from './Hand108';
import { house } from './house';

/** The first player without cards is banker of the next hand. */
export class Game108 extends BombGame<Hand108> {
  /**
   * Undefined until a first hand has ended; until then the banker is drawn at random.
   */
  private banker?: number;

  constructor(table: GameTable) {
    super(table, house);
  }

  protected newHand(onEnd: () => void) {
    const { table } = this;
    const banker = this.banker ?? Math.floor(table.chairs * table.random());
    const deal = dealt(table.rules.zs === 1 ? 26 : 27, banker, () => table.random());
    const hand = new Hand108(table, deal, banker, () => {
      // Has to be set before onEnd, in case that call leads straight to the next hand.
      this.banker = hand.play.places[0];
      onEnd();
    });
    return hand;
  }

  bill(nWinLose: number[], nTime: number): GameMessage {
    return [SUB_S_GAMEEND3, fill(CMD_S_GameEnd3, { nWinLose, nTime })];
  }

  protected override get roomFacts(): GameMessage[] {
    const text = toGbk(this.table.description);
    // The length is that of the encoded text, not of the string.
    const rules = fill(CMD_S_Friend_Rule, { nLen: text.length, szRoomInfo: text });
    return [...super.roomFacts, [SUB_S_FRIEND_RULE, rules]];
  }
}
