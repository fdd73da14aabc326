import { tell } from '../../Public/speech';
import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** Lets the server play for the player. */
export class Trustee implements Concern {
  /** Whether the server has not said since a lost line if it still plays for the player. */
  private isDoubtful = false;

  constructor(private readonly table: Table) {}

  readonly obeys = { 取消托管: this.takeOver, cancelTuo: this.takeOver };

  refresh() {
    const { table } = this;
    const isOn = Boolean(table.data.m_bTuoGuan?.[table.get_self_chair_id()]);
    table.show('cancelTrustee', isOn && !table.isOnlooker);
  }

  /** Marks the player on a chair for whom the server plays from now on, or no more. */
  mark(chair: number, isOn: boolean) {
    const { data, chairs } = this.table;
    if (!data.m_bTuoGuan || !chairs.includes(chair)) return;
    if (chair === this.table.get_self_chair_id()) this.isDoubtful = false;
    data.m_bTuoGuan[chair] = isOn;
    this.changed();
  }

  /** Takes for whom the server plays, by chair. */
  take(flags: unknown[]) {
    this.isDoubtful = false;
    this.table.data.m_bTuoGuan = flags;
    this.changed();
  }

  forgetTurn() {
    this.isDoubtful = true;
  }

  /** Ends it for all players with the result of a hand. If it goes on in the next one, the server tells so. */
  end() {
    this.table.data.m_bTuoGuan?.fill(false);
    this.show();
  }

  private changed() {
    this.show();
    this.table.trustChanged();
  }

  private show() {
    this.table.UpdateButton();
    this.table.UpdateUser();
  }

  /** Ends play by the server. If it has ended that already, it need not answer. */
  private takeOver() {
    if (this.request(false) && this.isDoubtful) this.mark(this.table.get_self_chair_id(), false);
  }

  /** Handles the button of the tool bar. */
  ask() {
    if (!this.table.hand.isOn) tell('游戏未开始不能使用托管');
    else this.request(true);
  }

  /** Asks the server to play, or to stop. Its answer brings the new state. False if it could not be asked. */
  request(isOn: boolean) {
    const message = this.table.traits.trustee?.(this.table.get_self_chair_id(), isOn);
    return message !== undefined && this.table.sendPlay(...message);
  }
}
