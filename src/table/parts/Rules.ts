import { getLableRealSize } from '../../base/screen';
import { Label } from '../../engine';
import type { Table } from '../Table';
import type { Ranking } from './Ranking';

const longestRules = 800;
/** The corner of a friend table has its number. */
const placeAtFriends = { centerX: 0, bottom: 220 };
const aboveControls = { centerX: 0, bottom: 244 };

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
    const place = this.table.isReplay ? aboveControls : placeAtFriends;
    if (this.table.isFriendTable) back.align = this.table.traits.rulesPlace ?? place;
    back.realign();
    back.active = true;
  }
}
