import { US_READY } from '../../base/GlobalDef';
import { GS_FREE } from '../../base/GlobalFrame';
import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** Between two hands: who still has to get ready, in what time, and who goes to another table. */
export class GettingReady implements Concern {
  constructor(private readonly table: Table) {}

  readonly obeys = {
    准备: this.getReady,
    ready: this.getReady,
    换桌: this.changeTable,
    change: this.changeTable,
  };

  /** Friends stay at their table: they have one button in place of two. */
  enter() {
    const button = this.table.nodeOf('ready');
    if (button && this.table.isFriendTable) button.x = 0;
  }

  /** Behind the bill of a friend table nobody waits for anybody. */
  refresh() {
    const { table } = this;
    const own = table.get_self_user_data();
    table.show('ready', own !== null && own.cbUserStatus < US_READY && !table.data.m_bDiss);
    table.show('changeTable', table.mayChangeTable && table.get_game_status() === GS_FREE);
  }

  /** Some servers say which of the two buttons there are: of those that make sense, no others. */
  offer(isReadyOffered: boolean, isChangeOffered: boolean) {
    this.refresh();
    if (!isReadyOffered) this.table.show('ready', false);
    if (!isChangeOffered) this.table.show('changeTable', false);
  }

  clear() {
    this.table.show('ready', false);
  }

  /** Nobody else is timed while they get ready. */
  get isAwaited() {
    const own = this.table.get_self_user_data();
    return own !== null && own.cbUserStatus < US_READY && !this.table.isReplay;
  }

  /** The time for it is over. */
  timeUp() {
    if (this.isAwaited) this.table.on_game_close('长时间未准备，您被系统自动离开，请重新进入');
  }

  private getReady() {
    this.table.Clear();
    if (this.table.isNoCheatRoom) this.table.sit_and_ready();
    else this.table.send_ready_data();
  }

  private changeTable() {
    if (this.table.get_game_status() !== GS_FREE) return;
    this.table.Clear();
    this.table.re_sit_down();
    this.table.playBgMusic();
  }
}
