import { g_the_global_data } from '../../../base/class_global_data';
import type { struct_friend_info } from '../../../base/globalData/lobbyRecords';
import { Component, instantiate, type Node, type NodeData } from '../../../engine';
import type { PageState } from '../../panels/PageState';
import type { RowList } from '../../panels/RowList';
import { whereabouts } from '../friendBook';
import { UserItemNode } from '../rows/UserItemNode';

/** A player to list. */
export interface Entry {
  record: struct_friend_info;
  isRequest: boolean;
}

/** A list of people, each in one row that is named by their id. */
export abstract class PeopleList extends Component {
  list!: RowList;
  /** Shown instead of rows while there are none. */
  state!: PageState;
  row!: NodeData;

  abstract get page(): number;

  /** Known people keep their row and its place; only its content is written anew. */
  addRows(entries: readonly Entry[], index?: number) {
    const made = new Map<number, Node>();
    for (const { record, isRequest } of entries) {
      const { _int_numid: id } = record;
      if (made.has(id)) continue;
      const known = this.rowOf(id);
      known?.SetValue(id, this.page, isRequest, record);
      if (known) continue;
      const row = instantiate(this.row);
      row.name = String(id);
      row.getComponent(UserItemNode)!.SetValue(id, this.page, isRequest, record);
      made.set(id, row);
    }
    this.list.add([...made.values()], index);
    this.tellState();
  }

  rowOf(id: number) {
    return this.list.find(id)?.getComponent(UserItemNode) ?? null;
  }

  get rows() {
    return this.list.rows.map((row) => row.getComponent(UserItemNode)!);
  }

  /** Removes a row; null and undefined are ignored. */
  RemoveItemNode(row: Node | null | undefined) {
    if (row) this.list.remove(row);
    this.tellState();
  }

  /** Requests come first, then friends in a game, then those in the lobby, then those who are away. */
  sort() {
    this.list.sort(by(rank));
  }

  /** Marks the friend whose talk is open. */
  choose(id: number) {
    for (const row of this.rows) row.choose(row.m_iNumid === id);
  }

  /** Updates where each player is. A player who is missing in the map is offline. */
  tellPresence(presence: ReadonlyMap<number, number>) {
    for (const row of this.rows) row.UpdateOnlineStatus(presence.get(row.m_iNumid) ?? 0);
  }

  override onEnable() {
    this.tellState();
  }

  /** Says that the list is empty only after the list of friends has come. */
  tellState() {
    if (this.list.rows.length > 0) this.state.clear();
    else if (!g_the_global_data.m_bIsFirstOpenFriendLayer) this.tellNobody();
  }

  protected tellNobody() {
    this.state.beEmpty();
  }

  // Scripts may call these names; the client itself needs none of them.
  GeteUserItemNodeSize() {
    const [width, height] = this.row.size!;
    return { width, height: height + this.list.gap };
  }
}

const order = ['playing', 'online', 'offline'];
const rank = ({ m_bIsAddFriend, m_iOnline }: UserItemNode) =>
  m_bIsAddFriend ? -1 : order.indexOf(whereabouts(m_iOnline));

/** Orders rows by a number, the lowest first. */
export const by = (rank: (row: UserItemNode) => number) => (one: Node, other: Node) =>
  rank(one.getComponent(UserItemNode)!) - rank(other.getComponent(UserItemNode)!);
