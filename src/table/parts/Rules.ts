import { getLableRealSize } from '../../base/screen';
import { Label } from '../../engine';
import type { Concern } from '../Concern';
import { roomNumber } from '../invitation';
import type { Table } from '../Table';
import type { Ranking } from './Ranking';

const longestRules = 800;

/** Shows the table's rules in a line on the felt. */
export class Rules implements Concern {
  private line = () => '';

  constructor(
    private readonly table: Table,
    private readonly ranking: Ranking,
  ) {}

  /** Shows the rules. A game may pass a `line` with further information, such as the number of the hand. */
  show(rules: string, line = () => rules) {
    this.ranking.offer(rules);
    this.line = line;
    this.write();
    const back = this.label?.node.parent;
    if (back) back.active = true;
  }

  /** The number of the hand may come after the rules. */
  refresh() {
    if (this.label?.text !== this.line()) this.write();
  }

  private write() {
    const { label, table } = this;
    const back = label?.node.parent;
    if (!back) return;
    label.text = this.line();
    back.width = getLableRealSize(label, longestRules).width + 16;
    const { rulesPlace } = table.traits;
    if (rulesPlace && table.namesRoom) back.align = rulesPlace;
    back.realign();
  }

  /** The line of most tables: among friends with the number of the hand, and that of the room for other players. */
  withRoom(rules: string) {
    return this.table.isFriendTable ? `${rules}/第${this.table.handsPlayed}局,房号${roomNumber()}` : rules;
  }

  private get label() {
    return this.table.nodeOf('rules')?.getComponent(Label);
  }
}
