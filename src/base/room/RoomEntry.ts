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
import { sizeof, type struct_game_data, type struct_room_data } from '../lobby_define';
import { readBody } from '../socket/bodies';
import { introduce } from '../socket/introduce';
import { serverAddresses } from '../socket/serverAddresses';
import { fromGbk } from '../tools/encodings';
import { CODE_LOGON_ERROR, CODE_SUCCESS } from './callbacks';
import { isAtTable } from './RoomUsers';
import { roomLimitFor } from './roomLimits';
import { TableMessages } from './TableMessages';

/** By this error code a game scene knows that its friend table is gone. */
const FRIEND_TABLE_GONE = -5;

/** The way into a room: connect, log on, hear who is there, and do what the user came for. */
export abstract class RoomEntry extends TableMessages {
  /** Whom to invite to the friend table just opened: user ids joined by ",". */
  _str_invite_users = '';

  /** Enters the last room of the list that the user may enter. */
  init_game_room() {
    const room = g_the_global_data._vector_room_data.findLast((each) => roomLimitFor(each) === 0);
    return room !== undefined && this.init_game_room2(g_the_global_data._the_game_data, room);
  }

  /** False when there is no server to ask. What to do inside may be said right after this. */
  init_game_room2(game: struct_game_data, room: struct_room_data) {
    this._bool_start_play_record_tag = false;
    this._int_user_id = g_the_global_data._the_user_data._int_user_id;
    this._the_game_data = game;
    this._the_room_data = room;
    this.forgetUsers(1);
    const addresses = serverAddresses().filter((address) => address !== '');
    if (addresses.length === 0) {
      this.on_no_address_left(0);
      return false;
    }
    this.owner?.on_enter_room_start();
    return this.try_addresses(addresses, room._int_port);
  }

  protected on_line() {
    const request = new CMD_GR_LogonByUserID2();
    request.dwPlazaVersion = g_the_global_data._bool_friend_gold ? 1 : 0;
    request.dwUserID = this._int_user_id;
    request.szPassWord = g_the_global_data._the_user_data._str_password_md5;
    request.dwClientIP = g_the_global_data._dw_real_ip;
    introduce(request.logoninfo);
    this.send_data_to_server2(MDM_GR_LOGON, SUB_GR_LOGON_USERID2, request, sizeof(request));
  }

  on_socket_main_logon(_main: number, sub: number, view: DataView, size: number) {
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
    if (success) this._int_user_id = success.dwUserID;
    return success !== undefined;
  }

  private takeRefusal(refusal?: CMD_GR_LogonError) {
    if (refusal) this.refused(fromGbk(refusal.szErrorDescribe), refusal.lErrorCode);
    return refusal !== undefined;
  }

  /** Everybody in the room is known by now. Who still has a place goes there, whatever they came for. */
  private begin() {
    this.finishEntry(CODE_SUCCESS, '', 0);
    const own = this.need(this.viewerId);
    const { _int_action_type: type, _int_action_param: param, _str_action_data: data } = this;
    this.set_action_type(0, 0, '');
    this._str_invite_users = type === SUB_GR_USER_REQ_NEW_TABLE ? data : '';
    if (isAtTable(own)) this.start_game_client();
    else this.carryOut(type, param, data);
  }

  private carryOut(action: number, param: number, data: string) {
    switch (action) {
      case 0:
        return this.takeAnySeat();
      case SUB_GR_USER_SIT_REQ:
        return this.seatIsGone();
      case SUB_GR_USER_REQ_LOOK_USER:
        return this.look_user(param);
      case SUB_GR_USER_REQ_JOIN_TABLE:
        return this.join_table(data);
      case SUB_GR_USER_REQ_NEW_TABLE:
        return this.new_table();
      case SUB_GR_USER_REQ_ENTER_MATCH_ROOM:
        return this.enter_match();
    }
  }

  private takeAnySeat() {
    if (this._the_room_data._int_room_mode === ROOMMODE_NOCHEAT) this.sit_and_ready();
    else if (!this.isFriendRoom) this.sit_down();
    else this.finishEntry(CODE_LOGON_ERROR, '好友房重连失败，请重新进入', FRIEND_TABLE_GONE);
  }

  /** The user came back to a seat that is no longer theirs. */
  private seatIsGone() {
    this.refused('房间重连失败，请重新进入', 0);
    g_the_global_data.set_self_position(0);
  }
}
