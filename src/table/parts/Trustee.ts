import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** The server plays for whoever hands over to it, until they ask it to stop. */
export class Trustee implements Concern {
  constructor(private readonly table: Table) {}

  readonly obeys = { 取消托管: () => this.ask(false), cancelTuo: () => this.ask(false) };

  refresh() {
    const { table } = this;
    const isOn = Boolean(table.data.m_bTuoGuan?.[table.get_self_chair_id()]);
    table.show('cancelTrustee', isOn && !table.isOnlooker);
  }

  /** The server's answer shows whether it does. */
  ask(isOn: boolean) {
    const request = this.table.traits.trustee?.(this.table.get_self_chair_id(), isOn);
    if (request) this.table.request(...request);
  }
}
