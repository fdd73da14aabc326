/*
 * Adapts the shared landlord widgets to this table by subclassing them, each with its own id. Most
 * of the behaviour stays in the base classes; what differs are the medals of a result, the factors
 * of a settlement and the `seconds` of the tool bar.
 */
import { EndLayer as LandlordBill } from '../cards/landlord/table/EndLayer';
import { LandlordClock } from '../cards/landlord/table/LandlordClock';
import { LandlordHead } from '../cards/landlord/table/LandlordHead';
import { type Factor, SettlementLayer as LandlordSettlement } from '../cards/landlord/table/SettlementLayer';
import { TableTools } from '../table/widgets/buttons/TableTools';
import type { DetailGameMul } from './logic/GameMessage110';

export class ClockNode extends LandlordClock {
  static override id = 'ClockNode110';
}

export class EndLayer extends LandlordBill {
  static override id = 'EndLayer110';

  /** A medal for the winner of the two, if there is one. */
  protected override placesOf(totals: number[]): number[] {
    const most = Math.max(...totals);
    // Totals of [12, -12] give [0, -1], so only chair 0 has a medal. With [0, 0] nobody has one.
    const winner = most > 0 ? totals.indexOf(most) : -1;
    return totals.map((_, chair) => (chair === winner ? 0 : -1));
  }
}

export class HeadNodeUI extends LandlordHead {
  static override id = 'HeadNodeUI110';
}

export class SettlementLayer extends LandlordSettlement<DetailGameMul> {
  static override id = 'SettlementLayer110';

  /**
   * `qiangBank` is added, so it counts from 1. A `bomb` or `spring` of 1 multiplies nothing, and
   * is left out.
   */
  protected override factorsOf({ qiangBank, backCard, bomb, spring }: DetailGameMul): Factor[] {
    return [
      [qiangBank > 0, '叫/抢地主', `+ ${qiangBank}`],
      [backCard > 0, '底牌', `x ${backCard}`],
      [bomb > 1, '炸弹', `x ${bomb}`],
      [spring > 1, '春天', `x ${spring}`],
    ];
  }
}

export class ToolbarLayer106 extends TableTools {
  static override id = 'ToolbarLayer110';
  protected override readonly seconds = 0.3;
}
