import {
  CMD_GR_UserReqEnterMatchRoom,
  CMD_GR_UserReqJoinTable,
  CMD_GR_UserReqLookUser,
  CMD_GR_UserReqNewTable,
  CMD_GR_UserSitAndReady,
  CMD_GR_UserSitFromLook,
  CMD_GR_UserSitReq,
  MDM_GR_USER,
  SUB_GR_USER_LEFT_GAME_REQ,
  SUB_GR_USER_REQ_ENTER_MATCH_ROOM,
  SUB_GR_USER_REQ_JOIN_TABLE,
  SUB_GR_USER_REQ_LOOK_USER,
  SUB_GR_USER_REQ_NEW_TABLE,
  SUB_GR_USER_SIT_AND_READY,
  SUB_GR_USER_SIT_FROM_LOOK,
  SUB_GR_USER_SIT_REQ,
  SUB_GR_USER_STANDUP_REQ,
} from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import { sizeof, type struct_match_req_data } from '../lobby_define';
import type { WireRecord } from '../record';
import { fill } from '../record';
import { RoomUsers } from './RoomUsers';

/** A password travels at its own length; tables have none. */
const SIT_REQUEST_SIZE = 7;

/**
 * What the user asks of the room. A request for another place forgets everybody else first: the server tells
 * anew who is there. Each gives whether the own user is known; the answer comes as a change of status.
 */
export abstract class RoomRequests extends RoomUsers {
  set_action_type2(type: number, match: struct_match_req_data) {
    this._int_action_type = type;
    this._the_match_data.reset();
    Object.assign(this._the_match_data, match);
  }

  /** At the user's own table, or wherever the server likes. */
  sit_down() {
    return this.forgetOthers(3) && this.askForSeat(this.need(this._int_user_id).wTableID, 0);
  }

  sit_down2(table: number, chair: number) {
    return this.own !== null && this.askForSeat(table, chair);
  }

  sit_and_ready() {
    const request = fill(CMD_GR_UserSitAndReady, { userid: this._int_user_id });
    return this.forgetOthers(4) && this.ask(SUB_GR_USER_SIT_AND_READY, request);
  }

  look_user(userid: number) {
    const request = fill(CMD_GR_UserReqLookUser, { userid });
    return this.forgetOthers(5) && this.ask(SUB_GR_USER_REQ_LOOK_USER, request);
  }

  /** `pass` is the number of a friend table, or an invitation. */
  join_table(pass: string) {
    const request = fill(CMD_GR_UserReqJoinTable, { pass });
    return this.forgetOthers(6) && this.ask(SUB_GR_USER_REQ_JOIN_TABLE, request);
  }

  /** Opens a friend table with the rules last chosen for this game. */
  new_table() {
    const rule = g_the_global_data.get_rule_value(this._the_room_data._int_game_id, '');
    const request = fill(CMD_GR_UserReqNewTable, { userid: this._int_user_id, rule });
    return this.forgetOthers(7) && this.ask(SUB_GR_USER_REQ_NEW_TABLE, request);
  }

  enter_match() {
    const { matchID: matchId, matchOwner, gameRule } = this._the_match_data;
    const userid = this._int_user_id;
    const request = new CMD_GR_UserReqEnterMatchRoom();
    Object.assign(request, { userid, matchId, matchOwner, gameRule });
    return this.forgetOthers(8) && this.ask(SUB_GR_USER_REQ_ENTER_MATCH_ROOM, request);
  }

  /** An onlooker takes a seat. */
  sit_down_from_look(wTableID: number, wChairID: number) {
    const request = fill(CMD_GR_UserSitFromLook, { wTableID, wChairID });
    return this.own !== null && this.ask(SUB_GR_USER_SIT_FROM_LOOK, request);
  }

  stand_up(isLeavingGame: boolean) {
    this.send_data_to_server(
      MDM_GR_USER,
      isLeavingGame ? SUB_GR_USER_LEFT_GAME_REQ : SUB_GR_USER_STANDUP_REQ,
    );
    return true;
  }

  /** False when the line does not stand. */
  send_data_to_server(main: number, sub: number) {
    return this._the_game_socket.send_data(main, sub);
  }

  /** Sends the first `size` bytes of the record. */
  send_data_to_server2(main: number, sub: number, record: WireRecord | null, size: number) {
    return this._the_game_socket.send_data2(main, sub, record ?? undefined, size);
  }

  private forgetOthers(position: number) {
    const own = this.own;
    if (own) this.forgetUsers(position, own);
    return own !== null;
  }

  private askForSeat(wTableID: number, wChairID: number) {
    const request = fill(CMD_GR_UserSitReq, { wTableID, wChairID });
    return this.ask(SUB_GR_USER_SIT_REQ, request, SIT_REQUEST_SIZE);
  }

  private ask(sub: number, request: WireRecord, size = sizeof(request)) {
    this.send_data_to_server2(MDM_GR_USER, sub, request, size);
    return true;
  }
}
