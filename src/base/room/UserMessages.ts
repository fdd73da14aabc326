/*
 * Applies user packets to the room's records and seats and forwards to the scene what concerns the
 * own table. `on_socket_main_user` picks the handler; a status packet then goes on to `userLeaves`
 * or `userChanges`. The order matters throughout: a seat is given up while the record still names
 * the old place, and `start_game_client` comes after the scene's messages. Packets about unknown
 * users are ignored and still count as read.
 */
import {
  CMD_GR_SitFailed,
  CMD_GR_UserScore,
  CMD_GR_UserStatus,
  SUB_GR_SIT_FAILED,
  SUB_GR_USER_CHAT,
  SUB_GR_USER_COME,
  SUB_GR_USER_SCORE,
  SUB_GR_USER_STATUS,
} from '../CMD_Game';
import { HEAD_SIZE, type tagUserData, tagUserInfoHead, US_NULL } from '../GlobalDef';
import {
  IPC_MAIN_CONCTROL,
  IPC_MAIN_USER,
  IPC_SUB_START_FINISH,
  IPC_SUB_USER_SCORE,
  IPC_SUB_USER_STATUS,
  IPC_UserScore,
  IPC_UserStatus,
} from '../GlobalFrame';
import { sizeof } from '../lobby_define';
import { fill } from '../record';
import { bodyReader, readBody } from '../socket/bodies';
import { base64_decode } from '../tools/base64';
import { oneLine } from '../tools/characters';
import { fromGbk } from '../tools/encodings';
import { RoomReplay } from './RoomReplay';
import { isAtTable, tagUserDataEx } from './RoomUsers';
import { takePerson, takeScore } from './userFields';
import { takeUserTags } from './userTags';

/** The high bits of a user's status are the server's own. */
const STATUS_BITS = 15;
/** By this error code the lobby tells a refused seat from other refusals. */
const SEAT_REFUSED = -666;

// A full room tells of hundreds of users at once.
const readHead = bodyReader(tagUserInfoHead);
const readStatus = bodyReader(CMD_GR_UserStatus);
const readScore = bodyReader(CMD_GR_UserScore);

/** Users come, change their places, win and lose. A handler gives false when its packet can't be read. */
export abstract class UserMessages extends RoomReplay {
  /** Who came last, for the failure message. */
  _temp_come_user_id = 0;

  on_socket_main_user(main: number, sub: number, view: DataView, size: number) {
    switch (sub) {
      case SUB_GR_USER_COME:
        return this.on_socket_sub_user_come(main, sub, view, size);
      case SUB_GR_USER_STATUS:
        return this.on_socket_sub_status(main, sub, view, size);
      case SUB_GR_USER_SCORE:
        return this.on_socket_sub_score(main, sub, view, size);
      case SUB_GR_SIT_FAILED:
        return this.on_socket_sub_sit_failed(main, sub, view, size);
      case SUB_GR_USER_CHAT:
        return this.on_socket_sub_chat(main, sub, view, size);
      default:
        return true;
    }
  }

  on_socket_sub_user_come(_main: number, _sub: number, view: DataView, size: number) {
    const head = readHead(view, size);
    if (!head) return false;
    this._temp_come_user_id = head.dwUserID;
    const user = this.recordFor(head.dwUserID);
    takePerson(user, head);
    // Keeps the low four bits: a status of 0x14 (20) becomes 4.
    user.cbUserStatus &= STATUS_BITS;
    // The tags fill the rest of the packet. `size` counts the body alone, so both offsets add
    // `HEAD_SIZE` to count from the start of the view.
    const nickname = takeUserTags(user, view, HEAD_SIZE + sizeof(head), HEAD_SIZE + size);
    const names = new tagUserDataEx();
    // A nickname from the tags wins. If there is none, or it decodes to nothing, the GBK name from
    // the record is used.
    names.utf8nick = oneLine((nickname && base64_decode(nickname)) || fromGbk(user.szName));
    // The record goes in before the user is seated and before the scene hears of them.
    this.insert_user_data(user, names);
    if (isAtTable(user)) this.seat(user);

    const own = this.need(this.viewerId);
    // The own user is left out here, and so are users at other tables.
    if (user !== own && isAtTable(own) && user.wTableID === own.wTableID)
      this.send_table_user_to_client(user);
    return true;
  }

  on_socket_sub_status(_main: number, _sub: number, view: DataView, size: number) {
    const change = readStatus(view, size);
    if (!change) return false;
    const user = this.select_user_data(change.dwUserID);
    // A status can name somebody the room has no record of. Returning false would report a
    // readable packet as broken.
    if (!user) return true;
    // The chair comes from the packet here, not from the record.
    if (change.cbUserStatus === US_NULL) this.userLeaves(user, change.wChairID);
    else this.userChanges(user, change);
    return true;
  }

  on_socket_sub_score(_main: number, _sub: number, view: DataView, size: number) {
    const change = readScore(view, size);
    if (!change) return false;
    const user = this.select_user_data(change.dwUserID);
    if (!user) return true;
    takeScore(user, change.UserScore);
    // The score is stored for users at any table, but the scene hears only of those at the own
    // one.
    if (this.own && isAtTable(this.own) && user.wTableID === this.own.wTableID) {
      const { dwUserID, UserScore } = change;
      const score = fill(IPC_UserScore, { dwUserID, UserScore });
      this.send_data_to_client2(IPC_MAIN_USER, IPC_SUB_USER_SCORE, score, sizeof(score));
    }
    return true;
  }

  on_socket_sub_sit_failed(_main: number, _sub: number, view: DataView, size: number) {
    const refusal = readBody(CMD_GR_SitFailed, view, size);
    // The code is fixed here and isn't taken from the packet; only the text is the server's.
    if (refusal) this.refused(fromGbk(refusal.szFailedDescribe), SEAT_REFUSED);
    return refusal !== undefined;
  }

  on_socket_sub_chat(_main: number, _sub: number, _view: DataView, _size: number) {
    return true;
  }

  /** Hands over to the game, once the own user has a place at a table. */
  start_game_client() {
    // Without a seat nothing changes: the callback stays and the owner isn't called.
    if (!isAtTable(this.need(this._int_user_id))) return false;
    const owner = this.owner;
    // From here on the game's scene hears of everything.
    this._ptr_game_room_callback = null;
    // The owner was fetched before the callback was cleared and is called last, so the handover is
    // complete if `StartGame` calls back into the room.
    owner?.StartGame();
    return true;
  }

  private userLeaves(user: tagUserData, chair: number) {
    const own = this.need(this._int_user_id);
    // Told first, while the user's record still holds the table that is compared with the own one.
    if (isAtTable(own) && own.wTableID === user.wTableID) this.tellStatus(user, chair, US_NULL);
    this.unseat(user);
    this.delete_user_data(user.dwUserID);
  }

  private userChanges(user: tagUserData, change: CMD_GR_UserStatus) {
    const own = this.need(this._int_user_id);
    // The old place is copied because the record is overwritten below, and both places are needed
    // afterwards.
    const { wTableID: oldTable, wChairID: oldChair } = user;
    const hasNewTable = change.wTableID !== oldTable;
    // Moving from chair 1 to chair 0 at table 2 gives a move without a new table: the seat
    // changes, but nobody is introduced again.
    const hasMoved = hasNewTable || change.wChairID !== oldChair;
    // Has to come before the new place is written, while the record still names the seat to give
    // up.
    if (hasMoved) this.unseat(user);
    user.wTableID = change.wTableID;
    user.wChairID = change.wChairID;
    user.cbUserStatus = change.cbUserStatus;
    user.wNetDelay = change.wNetDelay;

    // `isAtTable` sees the new place by now, so a user who merely stood up has moved but has no
    // new place.
    const hasNewPlace = hasMoved && isAtTable(user);
    if (hasNewPlace) this.seat(user);
    if (hasNewPlace && hasNewTable) this.introduce(user, own);
    if (hasNewPlace && user === own) this.send_data_to_client(IPC_MAIN_CONCTROL, IPC_SUB_START_FINISH);
    // Both tables count, so the scene also hears of a user who goes away from the own table. When
    // the own user moves, `own` is the same record and already has the new table.
    const concernsOwn = isAtTable(own) && [user.wTableID, oldTable].includes(own.wTableID);
    if (user === own || concernsOwn) this.tellStatus(user, user.wChairID, user.cbUserStatus);
    // Comes last, because it hands over to the game; the users, the finish signal and the status
    // have been sent by then.
    if (hasNewPlace && user === own) this.start_game_client();
  }

  /** The scene hears of everybody at its table: of one who comes there, or, when it is the own user, of all. */
  private introduce(user: tagUserData, own: tagUserData) {
    if (user === own) this.send_table_users_to_client();
    else if (user.wTableID === own.wTableID) this.send_table_user_to_client(user);
  }

  /**
   * Chair and status are passed separately because a leaving user is told with `US_NULL`, which is
   * never written to the record.
   */
  private tellStatus({ dwUserID, wNetDelay }: tagUserData, wChairID: number, cbUserStatus: number) {
    const status = fill(IPC_UserStatus, { dwUserID, wChairID, wNetDelay, cbUserStatus });
    this.send_data_to_client2(IPC_MAIN_USER, IPC_SUB_USER_STATUS, status, sizeof(status));
  }
}
