import {
  CMD_GR_LogonByUserID2,
  CMD_GR_LogonError,
  CMD_GR_LogonSuccess,
  MDM_GR_LOGON,
  SUB_GR_LOGON_ERROR,
  SUB_GR_LOGON_FINISH,
  SUB_GR_LOGON_SUCCESS,
  SUB_GR_LOGON_USERID2,
  SUB_GR_USER_REQ_ENTER_MATCH_ROOM,
  SUB_GR_USER_REQ_JOIN_TABLE,
  SUB_GR_USER_REQ_LOOK_USER,
  SUB_GR_USER_REQ_NEW_TABLE,
  SUB_GR_USER_SIT_REQ,
} from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import { ROOMMODE_NOCHEAT } from '../GlobalDef';
import { sizeof, struct_match_req_data } from '../lobby_define';
import { set } from '../record';
import { readBody } from '../socket/bodies';
import { introduce } from '../socket/introduce';
import { fromGbk } from '../tools/encodings';
import { CODE_LOGON_ERROR, CODE_SUCCESS, FRIEND_TABLE_GONE } from './callbacks';
import type { class_game_room } from './class_game_room';
import { isAtTable, type People } from './People';
import type { Requests } from './Requests';

/**
 * Enters a room: logs on, waits for the list of users, and then makes the request for which the user came.
 */
export class Entry {
  /** The request after entering: a sub id of `MDM_GR_USER`, or 0. */
  purpose = 0;
  /** Data of that request: a user, and a table number or the users to invite. */
  userId = 0;
  text = '';
  readonly match = new struct_match_req_data();
  /** Users to invite to the friend table just opened: ids joined by ",". */
  invited = '';

  constructor(
    private readonly room: class_game_room,
    private readonly people: People,
    private readonly requests: Requests,
  ) {}

  comeFor(purpose: number, userId = 0, text = '') {
    this.purpose = purpose;
    this.userId = userId;
    this.text = text;
  }

  comeForMatch(purpose: number, match: struct_match_req_data) {
    this.purpose = purpose;
    this.match.reset();
    set(this.match, match);
  }

  logOn() {
    const request = new CMD_GR_LogonByUserID2();
    request.dwPlazaVersion = g_the_global_data._bool_friend_gold ? 1 : 0;
    request.dwUserID = this.people.ownId;
    request.szPassWord = g_the_global_data._the_user_data._str_password_md5;
    request.dwClientIP = g_the_global_data._dw_real_ip;
    introduce(request.logoninfo);
    this.room.send_data_to_server2(MDM_GR_LOGON, SUB_GR_LOGON_USERID2, request, sizeof(request));
  }

  /** Handles a packet of the log-on. Returns false if it can't be read. */
  take(sub: number, view: DataView, size: number) {
    switch (sub) {
      case SUB_GR_LOGON_SUCCESS:
        return this.takeOwnId(readBody(CMD_GR_LogonSuccess, view, size));
      case SUB_GR_LOGON_ERROR:
        return this.takeRefusal(readBody(CMD_GR_LogonError, view, size, 4));
      case SUB_GR_LOGON_FINISH:
        this.begin();
        return true;
      default:
        return true;
    }
  }

  private takeOwnId(success?: CMD_GR_LogonSuccess) {
    if (success) this.people.ownId = success.dwUserID;
    return success !== undefined;
  }

  private takeRefusal(refusal?: CMD_GR_LogonError) {
    if (refusal) this.room.refused(fromGbk(refusal.szErrorDescribe), refusal.lErrorCode);
    return refusal !== undefined;
  }

  /**
   * Ends the entry, when all users of the room are known. A user who still has a seat returns to it;
   * otherwise the request is made.
   */
  private begin() {
    this.room.entryEnds(CODE_SUCCESS, '', 0);
    const own = this.people.need(this.people.viewerId);
    const { purpose, userId, text } = this;
    this.comeFor(0);
    this.invited = purpose === SUB_GR_USER_REQ_NEW_TABLE ? text : '';
    if (isAtTable(own)) this.room.start_game_client();
    else this.carryOut(purpose, userId, text);
  }

  private carryOut(purpose: number, userId: number, text: string) {
    switch (purpose) {
      case 0:
        return this.takeAnySeat();
      case SUB_GR_USER_SIT_REQ:
        return this.seatIsGone();
      case SUB_GR_USER_REQ_LOOK_USER:
        return this.requests.look_user(userId);
      case SUB_GR_USER_REQ_JOIN_TABLE:
        return this.requests.join_table(text);
      case SUB_GR_USER_REQ_NEW_TABLE:
        return this.requests.new_table();
      case SUB_GR_USER_REQ_ENTER_MATCH_ROOM:
        return this.requests.enter_match(this.match);
    }
  }

  private takeAnySeat() {
    if (this.room._the_room_data._int_room_mode === ROOMMODE_NOCHEAT) this.requests.sit_and_ready();
    else if (!this.room.isFriendRoom) this.requests.sit_down();
    else this.room.entryEnds(CODE_LOGON_ERROR, '好友房重连失败，请重新进入', FRIEND_TABLE_GONE);
  }

  /** Reports that the user's former seat is no longer reserved. */
  private seatIsGone() {
    this.room.refused('房间重连失败，请重新进入', 0);
    g_the_global_data.set_self_position(0);
  }
}
