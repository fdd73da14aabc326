import type { Component } from '../../engine';
import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** Word in the rules of tables that play for gold. */
const gold = '金币';

/** The ranking at a friend table for gold. */
export class Ranking implements Concern {
  constructor(private readonly table: Table) {}

  enter() {
    const plate = this.table.nodeOf('plate');
    if (plate) this.panel?.standBeside(plate, this.table.traits.ranksOnPlate);
    if (!this.table.isFriendTable || this.table.isReplay) this.panel?.showRankBtnNode(false);
  }

  /** Shows the button if the rules mention gold. Called with each new state of the table. */
  offer(rules: string) {
    if (!this.table.isFriendTable) return;
    const isOffered = rules.includes(gold) && !this.table.isReplay;
    this.panel?.showRankBtnNode(isOffered);
    if (isOffered) this.refresh();
  }

  refresh() {
    const { m_pRankBg, m_pRankBtnNode } = this.panel ?? {};
    const isOpen = [m_pRankBg, m_pRankBtnNode].every(
      (node) => node && node.scale > 0 && node.opacity === 255,
    );
    if (this.table.isFriendTable && isOpen) this.onClickRank('noaction');
  }

  /** Opens the panel; with "noaction" only updates an open one. */
  onClickRank(reason: Component | 'noaction') {
    const isUpdate = reason === 'noaction';
    if (!isUpdate || !this.table.traits.ranksQuietly) this.table.sounds.playBtnClick();
    this.panel?.showLayer(true, !isUpdate);
    this.panel?.SetRankInfo(this.table.seatedUsers());
  }

  private get panel() {
    return this.table.m_pGameRankLayer;
  }
}
