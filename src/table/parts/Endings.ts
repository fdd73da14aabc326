import { GS_FREE } from '../../base/GlobalFrame';
import type { Table } from '../Table';
import type { Trustee } from './Trustee';
import type { WaysOut } from './WaysOut';

/** Handles the end of a hand and of a friend table. */
export class Endings {
  constructor(
    private readonly table: Table,
    private readonly trustee: Trustee,
    private readonly waysOut: WaysOut,
  ) {}

  handIsOver() {
    this.table.set_game_status(GS_FREE);
    this.trustee.end();
    this.waysOut.reconsider();
  }

  /** Ends a friend table. The bill follows, and nothing after it. */
  tableIsOver() {
    this.table.data.m_bDiss = true;
    this.table.m_pDissRoomLayer.node.active = false;
    this.handIsOver();
  }
}
