import type { tagUserData } from '../../base/GlobalDef';
import { Component, instantiate, type NodeData } from '../../engine';
import { Popup } from '../../Public/Popup';
import type { PageState } from '../../Public/panels/PageState';
import type { RowList } from '../../Public/panels/RowList';
import { nicknameOf } from '../popups/nickname';
import { LookOnNode } from './LookOnNode';

/** The table's methods for the list of onlookers. */
interface WatchedTable extends Component {
  readonly _list_look_user_data: readonly tagUserData[];
  readonly isOnlooker: boolean;
  readonly isLineLost: boolean;
  get_self_chair_id(): number;
  playerAt(chair: number): tagUserData | null;
}

/** Lists the onlookers of the table, and lets the player show the cards to some of them. */
export class LookOnLayer extends Component {
  static override id = 'LookOnLayer';
  list!: RowList;
  state!: PageState;
  m_pLookOnNode!: NodeData;
  private table: WatchedTable | null = null;

  SetSourcePtr(table: WatchedTable) {
    this.table = table;
  }

  ShowLayer(show: boolean) {
    if (show) this.part(Popup).open();
    else this.part(Popup).close();
  }

  close() {
    this.ShowLayer(false);
  }

  /**
   * Removes the row of an onlooker who goes, also while the list is closed: the server forgets the permission.
   */
  userLeaves({ dwUserID }: tagUserData) {
    const row = this.list.rows.find(({ name }) => name === String(dwUserID));
    if (row) this.list.remove(row);
  }

  /** Updates the list regularly while it is open. */
  override onEnable() {
    this.followTable();
    this.schedule(this.followTable, 0.5);
  }

  override onDisable() {
    this.unschedule(this.followTable);
  }

  /**
   * Adds and removes rows. An onlooker who stays keeps the row, with the permission. While the line is lost, nobody
   * knows who stays.
   */
  private followTable() {
    const { table, list } = this;
    if (!table || table.isLineLost) return;
    const present = new Map(table._list_look_user_data.map((user) => [String(user.dwUserID), user]));
    for (const row of [...list.rows]) if (!present.has(row.name)) list.remove(row);
    const coming = [...present].filter(([id]) => !list.find(id));
    if (coming.length) list.add(coming.map(([id, user]) => this.rowFor(id, user)));
    for (const row of list.rows) {
      const onlooker = row.getComponent(LookOnNode)!;
      onlooker.m_iChair = present.get(row.name)!.wChairID;
      this.place(onlooker, table);
    }
    if (present.size) this.state.clear();
    else this.state.beEmpty();
  }

  private rowFor(id: string, user: tagUserData) {
    const row = instantiate(this.m_pLookOnNode);
    row.name = id;
    row.getComponent(LookOnNode)!.SetValue(user);
    return row;
  }

  private place(row: LookOnNode, table: WatchedTable) {
    const isOwn = !table.isOnlooker && row.m_iChair === table.get_self_chair_id();
    row.standBehind(isOwn ? null : nicknameOf(table.playerAt(row.m_iChair)?.dwUserID ?? 0));
  }
}
