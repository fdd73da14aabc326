import { GS_FREE } from '../../base/GlobalFrame';
import type { Table } from '../Table';

/** Seconds until a state that does not come is missed. The table may have ended while the scene was loading. */
const PATIENCE = 10;

/** Waits for the state of the table, which the server sends when the scene has come, or come back. */
export class StateWait {
  /** Whether the table still shows the state from before an interruption. */
  isOutdated = false;
  /** `restingCompany` when the connection was lost. */
  private leftCompany = '';

  constructor(
    private readonly table: Table,
    private readonly missed: () => void,
  ) {}

  begin(isOutdated: boolean) {
    this.isOutdated = isOutdated;
    if (!this.table.isReplay) this.table.scheduleOnce(this.missed, PATIENCE);
  }

  /** Called when the line is lost, and with it the state. */
  lose() {
    this.table.unschedule(this.missed);
    this.leftCompany = this.restingCompany;
  }

  /**
   * Called when the state comes. Clears an outdated table, unless the player is back among the same people between the
   * same two hands. Returns whether it was outdated.
   */
  end() {
    const { isOutdated, restingCompany, table } = this;
    table.unschedule(this.missed);
    this.isOutdated = false;
    if (isOutdated && (restingCompany === '' || restingCompany !== this.leftCompany)) table.Clear();
    return isOutdated;
  }

  /** The players who look at the last hand, by their ids; empty during a hand. */
  private get restingCompany() {
    const { table } = this;
    if (table.traits.neverEnds || table.get_game_status() !== GS_FREE) return '';
    return table
      .seatedUsers()
      .map(({ dwUserID }) => dwUserID)
      .join();
  }
}
