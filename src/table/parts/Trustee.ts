import { GS_FREE } from '../../base/GlobalFrame';
import { tell } from '../../Public/words';
import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** The server plays for whoever hands over to it, until they ask it to stop. */
export class Trustee implements Concern {
  constructor(private readonly table: Table) {}

  readonly obeys = { 取消托管: () => this.request(false), cancelTuo: () => this.request(false) };

  refresh() {
    const { table } = this;
    const isOn = Boolean(table.data.m_bTuoGuan?.[table.get_self_chair_id()]);
    table.show('cancelTrustee', isOn && !table.isOnlooker);
  }

  /** By the tool bar. */
  ask() {
    if (this.table.get_game_status() === GS_FREE) tell('游戏未开始不能使用托管');
    else this.request(true);
  }

  /** The server's answer shows whether it does. */
  request(isOn: boolean) {
    const message = this.table.traits.trustee?.(this.table.get_self_chair_id(), isOn);
    if (message) this.table.request(...message);
  }
}
