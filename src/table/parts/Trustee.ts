import { GS_FREE } from '../../base/GlobalFrame';
import { tell } from '../../Public/speech';
import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** Lets the server play for the player. */
export class Trustee implements Concern {
  constructor(private readonly table: Table) {}

  readonly obeys = { 取消托管: () => this.request(false), cancelTuo: () => this.request(false) };

  refresh() {
    const { table } = this;
    const isOn = Boolean(table.data.m_bTuoGuan?.[table.get_self_chair_id()]);
    table.show('cancelTrustee', isOn && !table.isOnlooker);
  }

  /** Handles the button of the tool bar. */
  ask() {
    if (this.table.get_game_status() === GS_FREE) tell('游戏未开始不能使用托管');
    else this.request(true);
  }

  /** Asks the server to play, or to stop. Its answer brings the new state. False if it could not be asked. */
  request(isOn: boolean) {
    const message = this.table.traits.trustee?.(this.table.get_self_chair_id(), isOn);
    return message !== undefined && this.table.sendPlay(...message);
  }
}
