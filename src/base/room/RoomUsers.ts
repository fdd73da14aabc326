import { CMD_GR_ServerInfo } from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import { INVALID_TABLE, tagUserData, US_LOOKON } from '../GlobalDef';
import {
  IPC_GF_ServerInfo,
  IPC_MAIN_CONCTROL,
  IPC_MAIN_CONFIG,
  IPC_MAIN_USER,
  IPC_SUB_SERVER_INFO,
  IPC_SUB_START_FINISH,
  IPC_SUB_USER_COME,
} from '../GlobalFrame';
import { Map as OrderedMap, sizeof } from '../lobby_define';
import { fill } from '../record';
import type { class_game_frame_callback } from './callbacks';
import { class_game_table } from './class_game_table';
import { RoomLine } from './RoomLine';
import { userView } from './userView';

/** A user's name as the screens show it. */
export class tagUserDataEx {
  utf8nick = '';
}

/** Everybody in the room, and where they sit. */
export abstract class RoomUsers extends RoomLine {
  /** The own id in the room. */
  _int_user_id = 0;
  readonly _map_user_data = new OrderedMap<tagUserData>();
  /** Names outlive a change of table: the server tells only some of them again. */
  readonly _map_user_data_ex = new OrderedMap<tagUserDataEx>();
  /** Records of users who left, for those who come. */
  readonly _list_free_user_data: tagUserData[] = [];
  /** By table id. A table is made when somebody comes there: rooms have many that stay empty. */
  _vector_game_table: class_game_table[] = [];
  _the_room_data_ext = new CMD_GR_ServerInfo();
  /** Which operation last emptied the user map; support reads it off the failure message. */
  _clear_user_map_position = 0;

  select_user_data(userId: number) {
    return this._map_user_data.find(userId);
  }

  insert_user_data(user: tagUserData | null, names: tagUserDataEx) {
    if (!user) return false;
    this._map_user_data.add(user.dwUserID, user);
    this._map_user_data_ex.add(user.dwUserID, names);
    return true;
  }

  delete_user_data(userId: number) {
    const user = this.select_user_data(userId);
    if (!user) return false;
    this._list_free_user_data.push(user);
    this._map_user_data.remove(userId);
    this._map_user_data_ex.remove(userId);
    return true;
  }

  /** Attaches the scene at the table and tells it what happened so far. */
  set_game_frame_callback(frame: class_game_frame_callback) {
    this._ptr_game_frame_callback = frame;
    this.send_game_info_to_client();
    this.send_table_users_to_client();
    this.send_data_to_client(IPC_MAIN_CONCTROL, IPC_SUB_START_FINISH);
  }

  send_game_info_to_client() {
    const own = this.own;
    if (!own) return false;
    const { wKindID, wGameGenre, wChairCount } = this._the_room_data_ext;
    const info = fill(IPC_GF_ServerInfo, {
      dwUserID: this._int_user_id,
      wTableID: own.wTableID,
      wChairID: own.wChairID,
      wServerID: this._the_room_data._int_room_id,
      szKindName: this._the_game_data._str_name,
      szServerName: this._the_room_data._str_name,
      wKindID,
      wGameGenre,
      wChairCount,
    });
    return this.send_data_to_client2(IPC_MAIN_CONFIG, IPC_SUB_SERVER_INFO, info, sizeof(info));
  }

  send_table_users_to_client() {
    const own = this.own;
    if (!own || !isAtTable(own)) return false;
    for (const user of this.table(own.wTableID).everybody()) this.send_table_user_to_client(user);
    return true;
  }

  send_table_user_to_client(user: tagUserData | null) {
    if (user) this.send_data_to_client2(IPC_MAIN_USER, IPC_SUB_USER_COME, ...userView(user));
    return true;
  }

  /** Through whose eyes the room is seen; developers may look at a replay through somebody else's. */
  protected get viewerId() {
    const { m_bool_look_replay, m_nLook_userid, _the_user_data } = g_the_global_data;
    return m_bool_look_replay ? m_nLook_userid : _the_user_data._int_user_id;
  }

  protected get own() {
    return this.select_user_data(this._int_user_id);
  }

  /** The user's record, without which the packet at hand makes no sense. */
  protected need(userId: number) {
    const user = this.select_user_data(userId);
    if (!user) throw new Error(`no user ${userId}`);
    return user;
  }

  protected hasTable(id: number) {
    return id < this._vector_game_table.length;
  }

  protected table(id: number) {
    if (!this.hasTable(id)) throw new RangeError(`no table ${id}`);
    return (this._vector_game_table[id] ??= new class_game_table());
  }

  /** An empty record; somebody who comes again keeps theirs. */
  protected recordFor(userId: number) {
    const known = this.select_user_data(userId);
    if (known) this.unseat(known);
    const user = known ?? this._list_free_user_data.pop() ?? new tagUserData();
    user.szName = '';
    user.szGroupName = '';
    return user;
  }

  protected seat(user: tagUserData) {
    if (user.cbUserStatus !== US_LOOKON) this.table(user.wTableID).sit_down(user.wChairID, user);
    else if (this.hasTable(user.wTableID)) this.table(user.wTableID).add_look_user(user.wChairID, user);
  }

  protected unseat(user: tagUserData) {
    if (!isAtTable(user)) return;
    const table = this.table(user.wTableID);
    if (table.get_user_data(user.wChairID) === user) table.stand_up(user.wChairID);
    table.del_look_user(user.wChairID, user.dwUserID);
  }

  /** Forgets everybody, or everybody but the own user. Seats go with them: their records get new owners. */
  protected forgetUsers(position: number, keep: tagUserData | null = null) {
    const others = this._map_user_data.values().filter((user) => user !== keep);
    this._list_free_user_data.push(...others);
    this._map_user_data.clear();
    if (keep) this._map_user_data.add(keep.dwUserID, keep);
    // Skips the tables where nobody has been.
    this._vector_game_table.forEach((table) => {
      table.clear();
    });
    this._clear_user_map_position = position;
  }
}

export const isAtTable = ({ wTableID }: { readonly wTableID: number }) => wTableID !== INVALID_TABLE;
