import { getLableRealSize } from '../../base/screen';
import { Label } from '../../engine';
import { roomNumber } from '../invitation';
import type { Table } from '../Table';
import type { Ranking } from './Ranking';

const longestRules = 800;
/** The corner of a friend table has its number; between the far player's melds and discards nothing ever lies on it. */
const placeAtFriends = { centerX: 0, top: 78 };

/** What the table plays by, in a line on the felt. */
export class Rules {
  constructor(
    private readonly table: Table,
    private readonly ranking: Ranking,
  ) {}

  /** A game may add to the line what is not part of the rules. */
  show(rules: string, line = rules) {
    this.ranking.offer(rules);
    const label = this.table.nodeOf('rules')?.getComponent(Label);
    const back = label?.node.parent;
    if (!label || !back) return;
    label.text = line;
    back.width = getLableRealSize(label, longestRules).width + 16;
    if (this.table.isFriendTable) back.align = this.table.traits.rulesPlace ?? placeAtFriends;
    back.realign();
    back.active = true;
  }

  /** The line of most friend tables: behind the rules it counts the hands, and has the number by which others come. */
  withRoom(rules: string) {
    return `${rules}/第${this.table.handsPlayed}局,房号${roomNumber()}`;
  }
}
