import { GS_FREE } from '../../base/GlobalFrame';
import type { Table } from '../Table';
import type { WaysOut } from './WaysOut';

/** Handles the end of a hand and of a friend table. */
export class Endings {
  constructor(
    private readonly table: Table,
    private readonly waysOut: WaysOut,
  ) {}

  handIsOver() {
    const { data, traits } = this.table;
    const own = this.table.get_self_chair_id();
    if (data.m_bTuoGuan && own >= 0 && own < traits.chairs) data.m_bTuoGuan[own] = false;
    this.table.set_game_status(GS_FREE);
    this.table.UpdateButton();
    this.waysOut.reconsider();
  }

  /** Ends a friend table. The bill follows, and nothing after it. */
  tableIsOver() {
    this.table.data.m_bDiss = true;
    this.table.m_pDissRoomLayer.node.active = false;
    this.handIsOver();
  }
}
