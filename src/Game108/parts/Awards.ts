/*
 * Turns award messages into rising amounts and marks at the seats. The message for the special
 * award only lets its picture rise, while an ordinary one updates the info node and, unless it is
 * only about the count, shows the gold. Loading and clearing both return to a table without
 * awards.
 */
import { riseUp } from '../../cards/widgets/results/RisingAmount';
import { type Concern, reader } from '../../table/Concern';
import { SUB_S_AWARD, SUB_S_BAWANG_AWARD, struct_award } from '../common/GameMessage108';
import type { GameScene108 } from '../GameScene108';

/** Shows awards for strong plays. */
export class Awards implements Concern {
  constructor(private readonly table: GameScene108) {}

  readonly plays = {
    [SUB_S_AWARD]: reader(struct_award, (award) => {
      const { _int_chair_id: chair, _int_award_count: count, _int_gold: gold } = award;
      // Gold of [30, -10, -10, -10] leaves only chair 0 here.
      const winners = this.table.chairs.filter((one) => gold[one] > 0);
      if (!award._bool_only_show_count) this.table.gains.show(gold);
      // When only the count is shown, gold is ignored and the mark goes to the chair named in the
      // message.
      for (const one of award._bool_only_show_count ? [chair] : winners) {
        this.table.m_pInfoNode.showAwards(this.table.viewOf(one), count);
      }
    }),
    [SUB_S_BAWANG_AWARD]: () => riseUp(this.table.m_pImgeBaWang),
  };

  load() {
    this.clear();
  }

  clear() {
    const { m_pImgeBaWang: special, m_pInfoNode } = this.table;
    // Stopped before hiding, since a running action could change the opacity again.
    special.stopAllActions();
    special.opacity = 0;
    m_pInfoNode.Clear();
  }
}
