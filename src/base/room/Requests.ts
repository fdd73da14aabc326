import { stage } from '../../engine';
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
import { fill, type WireRecord } from '../record';
import type { class_game_room } from './class_game_room';
import type { People } from './People';

/** Size of a request without a password, which these tables don't have. */
const SIT_REQUEST_SIZE = 7;

/**
 * The user's requests to the room. A request for another place first removes the other users: the server
 * sends them again. Methods return whether the own user is known; the server answers with a change of status.
 */
export class Requests {
  constructor(
    private readonly room: class_game_room,
    private readonly people: People,
  ) {}

  /** Asks for a seat at the user's table, or at any table if the user has none. */
  sit_down() {
    return this.forgetOthers(3) && this.askForSeat(this.people.need(this.people.ownId).wTableID, 0);
  }

  sit_down2(table: number, chair: number) {
    return this.people.own !== null && this.askForSeat(table, chair);
  }

  sit_and_ready() {
    const request = fill(CMD_GR_UserSitAndReady, { userid: this.people.ownId });
    return this.forgetOthers(4) && this.ask(SUB_GR_USER_SIT_AND_READY, request);
  }

  look_user(userid: number) {
    const request = fill(CMD_GR_UserReqLookUser, { userid });
    return this.forgetOthers(5) && this.ask(SUB_GR_USER_REQ_LOOK_USER, request);
  }

  /** Joins a friend table; `pass` is its number or an invitation. */
  join_table(pass: string) {
    const request = fill(CMD_GR_UserReqJoinTable, { pass });
    return this.forgetOthers(6) && this.ask(SUB_GR_USER_REQ_JOIN_TABLE, request);
  }

  /** Opens a friend table with the last rules chosen for this game. */
  new_table() {
    const rule = g_the_global_data.get_rule_value(this.room._the_room_data._int_game_id, '');
    const request = fill(CMD_GR_UserReqNewTable, { userid: this.people.ownId, rule });
    return this.forgetOthers(7) && this.ask(SUB_GR_USER_REQ_NEW_TABLE, request);
  }

  enter_match({ matchID: matchId, matchOwner, gameRule }: struct_match_req_data) {
    const userid = this.people.ownId;
    const request = fill(CMD_GR_UserReqEnterMatchRoom, { userid, matchId, matchOwner, gameRule });
    return this.forgetOthers(8) && this.ask(SUB_GR_USER_REQ_ENTER_MATCH_ROOM, request);
  }

  /** Asks for a seat as an onlooker. */
  sit_down_from_look(wTableID: number, wChairID: number) {
    const request = fill(CMD_GR_UserSitFromLook, { wTableID, wChairID });
    return this.people.own !== null && this.ask(SUB_GR_USER_SIT_FROM_LOOK, request);
  }

  stand_up(isLeavingGame: boolean) {
    this.room.send_data_to_server(
      MDM_GR_USER,
      isLeavingGame ? SUB_GR_USER_LEFT_GAME_REQ : SUB_GR_USER_STANDUP_REQ,
    );
    return true;
  }

  private forgetOthers(operation: number) {
    const { own } = this.people;
    if (own) this.people.forget(operation, own);
    return own !== null;
  }

  private askForSeat(wTableID: number, wChairID: number) {
    const request = fill(CMD_GR_UserSitReq, { wTableID, wChairID });
    return this.ask(SUB_GR_USER_SIT_REQ, request, SIT_REQUEST_SIZE);
  }

  private ask(sub: number, request: WireRecord, size = sizeof(request)) {
    this.people.askedAt = stage.time;
    this.room.send_data_to_server2(MDM_GR_USER, sub, request, size);
    return true;
  }
}
