import { Popup } from '../../../../Public/Popup';
import { type Concern, reader } from '../../../../table/Concern';
import { SUB_S_GAMEEND, SUB_S_GAMEEND3 } from '../../messages';
import type { BombScene } from '../BombScene';

/** A hand is over, and in the end the whole friend table. */
export class HandEnd implements Concern {
  /** The last hand still lies open. */
  isShown = false;

  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_GAMEEND]: () => this.endPlay(),
    [SUB_S_GAMEEND3]: reader(this.table.kind.records.CMD_S_GameEnd3, (totals) => {
      this.stopAsking();
      this.table.endings.tableIsOver();
      this.table.showTotals(totals);
    }),
  };

  clear() {
    this.isShown = false;
  }

  /** What lies on the table stays until the player gets ready; nobody is warned of it any more. */
  private endPlay() {
    const { table } = this;
    this.isShown = true;
    this.stopAsking();
    table.counts.clear();
    table.endings.handIsOver();
    table.clocks.waitForReady();
  }

  /** Takes back all that the player was asked, and the clocks: a friend table may end in the middle of a turn. */
  private stopAsking() {
    const { table } = this;
    for (const button of table.btnNode.children) button.active = false;
    table.clocks.clear();
    table.offerSorting(false);
  }

  /** From the bill a way leads out of the table: the tool bar is not needed any more. */
  showBill() {
    const bill = this.table.m_pBillLayer.part(Popup);
    if (!bill.isOpen) bill.open();
    this.table.m_pToolbarLayer.node.active = false;
  }
}
