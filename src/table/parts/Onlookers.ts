import { LOOKONMESSAGE } from '../../base/class_global_data';
import { SUB_GF_APPLYLOOK } from '../../base/GlobalFrame';
import { NOT_SENT } from '../../base/socket/texts';
import { type Component, Toggle } from '../../engine';
import { toast } from '../../Public/speech';
import type { Concern } from '../Concern';
import type { LookOnNode } from '../onlookers/LookOnNode';
import type { Table } from '../Table';

/** Seconds until an onlooker's request for the cards expires. */
const questionTime = 5;

/** The onlookers, and their requests to see a player's cards. */
export class Onlookers implements Concern {
  constructor(private readonly table: Table) {}

  readonly hears = { [LOOKONMESSAGE]: this.OnLookOnNotify };
  readonly reads = { [SUB_GF_APPLYLOOK]: () => this.table.show('onlookersPoint', true) };
  readonly obeys = { look: this.openList, lookon: this.openList, LookCard: this.askForCards };

  load() {
    this.table.m_pLookLayer.SetSourcePtr(this.table);
  }

  /** Shows the box to onlookers during a hand. */
  refresh() {
    this.table.show('askForCards', this.table.isOnlooker && this.table.hand.isOn);
  }

  /** Sends the player's decision about an onlooker in the list. If that fails, the row shows the last one. */
  OnLookOnNotify(row: LookOnNode) {
    if (this.table.send_allow_look(row.m_iNumID, row.m_bIsAllowLookOn)) return;
    row.allow(!row.m_bIsAllowLookOn);
    toast(NOT_SENT);
  }

  /** Unticks the box when the request has expired. */
  readonly OnApplyTimeout = () => {
    const box = this.table.nodeOf('askForCards')?.getComponent(Toggle);
    if (box) box.isChecked = false;
  };

  private openList() {
    this.table.show('onlookersPoint', false);
    this.table.m_pLookLayer.ShowLayer(true);
  }

  /** Asks the watched player to show the cards, when the onlooker ticks the box. */
  private askForCards(button: Component | null) {
    const { table } = this;
    const box = button as Toggle;
    if (!box.isChecked) return;
    const chair = table.get_self_chair_id();
    const player = table.playerAt(chair);
    table.unschedule(this.OnApplyTimeout);
    if (table.isOnlooker && player) {
      table.send_appply_look(chair, player.dwUserID);
      table.scheduleOnce(this.OnApplyTimeout, questionTime);
    } else box.isChecked = false;
  }
}
