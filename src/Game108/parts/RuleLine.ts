import { g_the_game_room } from '../../base/room/class_game_room';
import { fromGbk } from '../../base/tools/encodings';
import { type Concern, reader } from '../../table/Concern';
import { CMD_S_Friend_Rule, SUB_S_FRIEND_RULE } from '../common/GameMessage108';
import type { GameScene108 } from '../GameScene108';

/** Shows the rules in the corner, and the base in the middle. */
export class RuleLine implements Concern {
  /** The rules of a friend table, for invitations. */
  m_friendinfotext = '';

  constructor(private readonly table: GameScene108) {}

  readonly plays = {
    [SUB_S_FRIEND_RULE]: reader(
      CMD_S_Friend_Rule,
      ({ szRoomInfo }) => {
        const { table } = this;
        const rules = fromGbk(szRoomInfo);
        if (table.isFriendTable) this.m_friendinfotext = rules;
        table.rules.show(rules, () => table.rules.withRoom(rules));
      },
      1,
    ),
  };

  /** Removes a variable base, which is unknown until the next hand begins. */
  clear() {
    if (this.table.data.m_bFudongBase) this.table.m_ptr_basescore_text.text = '';
  }

  tellStakes(base: number) {
    if (base > 0) this.table.m_ptr_basescore_text.text = base;
  }

  tellRounds() {
    this.table.rules.show(this.m_friendinfotext, () => {
      const { nJS, wTablePlayRanderTimes: played, pass } = g_the_game_room._the_table_info2;
      return `${this.table.gameName}好友场, 共${nJS}局/第${played}局,房号${pass}`;
    });
  }
}
