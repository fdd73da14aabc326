import { CMD_GR_ServerInfo } from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import { INVALID_TABLE, tagUserData, US_LOOKON } from '../GlobalDef';
import { Map as OrderedMap } from '../lobby_define';
import { class_game_table } from './class_game_table';

/** A user's name as the screens show it. */
export class tagUserDataEx {
  utf8nick = '';
}

export const isAtTable = ({ wTableID }: { readonly wTableID: number }) => wTableID !== INVALID_TABLE;

/** The users of the room, and where they sit. Knows no line and no scene. */
export class People {
  /** The own id in the room. */
  ownId = 0;
  /** What the room is: its kind, tables and chairs. */
  room = new CMD_GR_ServerInfo();
  readonly users = new OrderedMap<tagUserData>();
  /** Names outlive a change of table: the server tells only some of them again. */
  readonly names = new OrderedMap<tagUserDataEx>();
  /** By table id. A table is made when a user comes there: rooms have many that stay empty. */
  tables: class_game_table[] = [];
  /** Which operation last emptied the user map, and who came last: support reads both off the failure message. */
  clearedBy = 0;
  lastComer = 0;
  /** Records of users who left, for those who come. */
  private readonly free: tagUserData[] = [];

  find(userId: number) {
    return this.users.find(userId);
  }

  /** The user's record, without which the packet at hand makes no sense. */
  need(userId: number) {
    const user = this.find(userId);
    if (!user) throw new Error(`no user ${userId}`);
    return user;
  }

  get own() {
    return this.find(this.ownId);
  }

  /** Through whose eyes the room is seen; developers may look at a replay through another player's. */
  get viewerId() {
    const { m_bool_look_replay, m_nLook_userid, _the_user_data } = g_the_global_data;
    return m_bool_look_replay ? m_nLook_userid : _the_user_data._int_user_id;
  }

  add(user: tagUserData, names: tagUserDataEx) {
    this.users.add(user.dwUserID, user);
    this.names.add(user.dwUserID, names);
  }

  remove(user: tagUserData) {
    this.free.push(user);
    this.users.remove(user.dwUserID);
    this.names.remove(user.dwUserID);
  }

  /** An empty record; a user who comes again keeps theirs. */
  recordFor(userId: number) {
    const known = this.find(userId);
    if (known) this.unseat(known);
    const user = known ?? this.free.pop() ?? new tagUserData();
    user.szName = '';
    user.szGroupName = '';
    return user;
  }

  hasTable(id: number) {
    return id < this.tables.length;
  }

  table(id: number) {
    if (!this.hasTable(id)) throw new RangeError(`no table ${id}`);
    return (this.tables[id] ??= new class_game_table());
  }

  seat(user: tagUserData) {
    if (user.cbUserStatus !== US_LOOKON) this.table(user.wTableID).sit_down(user.wChairID, user);
    else if (this.hasTable(user.wTableID)) this.table(user.wTableID).add_look_user(user.wChairID, user);
  }

  unseat(user: tagUserData) {
    if (!isAtTable(user)) return;
    const table = this.table(user.wTableID);
    if (table.get_user_data(user.wChairID) === user) table.stand_up(user.wChairID);
    table.del_look_user(user.wChairID, user.dwUserID);
  }

  /** Forgets all users, or all but one. Seats go with them: their records get new owners. */
  forget(operation: number, keep: tagUserData | null = null) {
    this.free.push(...this.users.values().filter((user) => user !== keep));
    this.users.clear();
    if (keep) this.users.add(keep.dwUserID, keep);
    // Skips the tables where no user has been.
    this.tables.forEach((table) => {
      table.clear();
    });
    this.clearedBy = operation;
  }
}
