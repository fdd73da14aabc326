import { getLableRealSize } from '../../base/screen';
import { Label } from '../../engine';
import { roomNumber } from '../invitation';
import type { Table } from '../Table';
import type { Ranking } from './Ranking';

const longestRules = 800;

/** Shows the table's rules in a line on the felt. */
export class Rules {
  constructor(
    private readonly table: Table,
    private readonly ranking: Ranking,
  ) {}

  /** Shows the rules. A game may pass a `line` with further information. */
  show(rules: string, line = rules) {
    this.ranking.offer(rules);
    const label = this.table.nodeOf('rules')?.getComponent(Label);
    const back = label?.node.parent;
    if (!label || !back) return;
    label.text = line;
    back.width = getLableRealSize(label, longestRules).width + 16;
    const { rulesPlace } = this.table.traits;
    if (rulesPlace && this.table.isFriendTable) back.align = rulesPlace;
    back.realign();
    back.active = true;
  }

  /**
   * The line of most friend tables: the rules, the number of the hand, and the room number for other players.
   */
  withRoom(rules: string) {
    return `${rules}/第${this.table.handsPlayed}局,房号${roomNumber()}`;
  }
}
