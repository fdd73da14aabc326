import { GS_FREE } from '../../base/GlobalFrame';
import type { Concern } from '../Concern';
import type { Table } from '../Table';
import type { Trustee } from './Trustee';
import type { WaysOut } from './WaysOut';

/** Handles the end of a hand and of a friend table. */
export class Endings implements Concern {
  /** Whether the last hand still lies on the table, because the player has not got ready for the next one. */
  isHandLeft = false;

  constructor(
    private readonly table: Table,
    private readonly trustee: Trustee,
    private readonly waysOut: WaysOut,
  ) {}

  clear() {
    this.isHandLeft = false;
  }

  /** Ends a hand. A friend table that is over gets no other. */
  handIsOver() {
    this.isHandLeft = !this.table.data.m_bDiss;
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
