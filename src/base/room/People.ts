import { stage } from '../../engine';
import { CMD_GR_ServerInfo } from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import { INVALID_TABLE, tagUserData, US_LOOKON, US_PLAY, US_READY, US_SIT } from '../GlobalDef';
import { Map as OrderedMap } from '../lobby_define';
import { tableList } from './class_game_table';

/** Seconds in which a server gives up the old place for the one that the user has asked for. */
const PATIENCE = 10;

/** A user's name as screens show it. */
export class tagUserDataEx {
  utf8nick = '';
}

export const isAtTable = ({ wTableID }: { readonly wTableID: number }) => wTableID !== INVALID_TABLE;

/** The users of the room and their places. Does not depend on the connection or a scene. */
export class People {
  /** The user's id in the room. */
  ownId = 0;
  /** When the user has asked for another place, in seconds of the stage. */
  askedAt = Number.NEGATIVE_INFINITY;
  /** Data of the room: its kind, tables and chairs. */
  room = new CMD_GR_ServerInfo();
  readonly users = new OrderedMap<tagUserData>();
  /**
   * Names by user id. They are kept at a change of table, because the server sends only some of them again.
   */
  readonly names = new OrderedMap<tagUserDataEx>();
  tables = tableList(0);
  /**
   * The last operation that cleared the users, and the last user who came. Failure messages show both, for
   * support.
   */
  clearedBy = 0;
  lastComer = 0;
  /** Records of users who left, to be used again. */
  private readonly free: tagUserData[] = [];

  find(userId: number) {
    return this.users.find(userId);
  }

  /** The user's record. Throws if there is none, because then the packet makes no sense. */
  need(userId: number) {
    const user = this.find(userId);
    if (!user) throw new Error(`no user ${userId}`);
    return user;
  }

  get own() {
    return this.find(this.ownId);
  }

  /**
   * The user from whose side the room is shown. For a developer who watches a replay, this is one of its
   * players.
   */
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

  /** An empty record for a user. A user who comes again keeps the same one. */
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
    return this.tables[id];
  }

  /** Whether the user is on the way to another place. Servers need not answer when there is none. */
  get isMoving() {
    return stage.time - this.askedAt < PATIENCE;
  }

  seat(user: tagUserData) {
    if (user.dwUserID === this.ownId) this.askedAt = Number.NEGATIVE_INFINITY;
    if (user.cbUserStatus !== US_LOOKON) this.table(user.wTableID).sit_down(user.wChairID, user);
    else if (this.hasTable(user.wTableID)) this.table(user.wTableID).add_look_user(user.wChairID, user);
  }

  unseat(user: tagUserData) {
    if (!isAtTable(user)) return;
    const table = this.table(user.wTableID);
    if (table.get_user_data(user.wChairID) === user) table.stand_up(user.wChairID);
    table.del_look_user(user.wChairID, user.dwUserID);
  }

  /**
   * Notes that a hand has begun or ended, for a scene that attaches later. The server also tells "no hand" to a player
   * who enters between two hands, and that takes nobody's ready mark.
   */
  noteHand(table: number, isPlaying: boolean) {
    const [before, after] = isPlaying ? [[US_SIT, US_READY], US_PLAY] : [[US_PLAY], US_SIT];
    for (const user of this.users.values()) {
      if (user.wTableID === table && before.includes(user.cbUserStatus)) user.cbUserStatus = after;
    }
  }

  /**
   * Removes all users, or all but one, also from their seats, because their records will be used for others.
   */
  forget(operation: number, keep: tagUserData | null = null) {
    for (const { wTableID } of this.users.values()) if (this.hasTable(wTableID)) this.table(wTableID).clear();
    this.free.push(...this.users.values().filter((user) => user !== keep));
    this.users.clear();
    if (keep) this.users.add(keep.dwUserID, keep);
    this.clearedBy = operation;
  }
}
