import { comeForward } from '../../../../Public/overlays/zOrders';
import { Popup } from '../../../../Public/Popup';
import { type Concern, reader } from '../../../../table/Concern';
import { SUB_S_GAMEEND, SUB_S_GAMEEND3 } from '../../messages';
import type { BombScene } from '../BombScene';

/** Handles the end of a hand, and of a friend table. */
export class HandEnd implements Concern {
  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_GAMEEND]: () => this.endPlay(),
    [SUB_S_GAMEEND3]: reader(this.table.kind.records.CMD_S_GameEnd3, (totals) => {
      this.stopAsking();
      this.table.hand.endTable();
      this.table.showTotals(totals);
    }),
  };

  /**
   * Ends the hand. The cards stay on the table until the player gets ready; the counters with their warnings
   * go.
   */
  endPlay() {
    const { table } = this;
    this.stopAsking();
    table.counts.hide();
    table.hand.end();
    table.clocks.waitForReady();
  }

  /** Hides the buttons of a turn, and all clocks. A friend table may end during a turn. */
  private stopAsking() {
    const { table } = this;
    for (const button of table.btnNode.children) button.active = false;
    table.ownTurn.end();
    table.clocks.clear();
    table.offerSorting(false);
  }

  /**
   * Opens the bill, or brings it before a result that came after it and now goes. Hides the tool bar, because the bill
   * has a button to leave the table.
   */
  showBill() {
    this.table.m_pEndLayer?.close();
    const bill = this.table.m_pBillLayer.part(Popup);
    if (bill.isOpen) comeForward(bill.node);
    else bill.open();
    this.table.m_pToolbarLayer.node.active = false;
  }
}
