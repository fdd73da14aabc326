import {
  CMD_GR_LogonSuccess,
  CMD_GR_ServerInfo,
  CMD_GR_UserStatus,
  MDM_GR_INFO,
  MDM_GR_LOGON,
  MDM_GR_USER,
  SUB_GR_LOGON_FINISH,
  SUB_GR_LOGON_SUCCESS,
  SUB_GR_SERVER_INFO,
  SUB_GR_USER_COME,
  SUB_GR_USER_STATUS,
} from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import { INVALID_TABLE, tagUserInfoHead, US_FREE, US_SIT } from '../GlobalDef';
import { struct_game_data, struct_room_data } from '../lobby_define';
import { fill } from '../record';
import { type FarEnd, listen } from '../socket/testing';
import { g_the_game_room } from './class_game_room';

/** For tests: the signed-in user, and a room for them. */
export const ME = 7;
export const CHAIRS = 4;

/** Signs the user in, leaves the last room, and returns the list of connections that the client will open. */
export function signIn() {
  const lines = listen();
  Object.assign(g_the_global_data, { _str_login_addr: 'ws://here/', _bool_replay: false });
  g_the_global_data._the_user_data.reset();
  g_the_global_data._the_user_data._int_user_id = ME;
  g_the_game_room.close_room();
  g_the_game_room.set_action_type(0, 0, '');
  return lines;
}

export function enter(room: Partial<struct_room_data> = {}) {
  const data = fill(struct_room_data, { _int_port: 9200, _int_station: 1, ...room });
  return g_the_game_room.init_game_room2(new struct_game_data(), data);
}

/** A user comes into the room; without `wTableID` at no table. */
export function comes(line: FarEnd, dwUserID: number, place: Partial<tagUserInfoHead> = {}, tags = []) {
  const isSeated = place.wTableID !== undefined;
  const usual = { wTableID: INVALID_TABLE, cbUserStatus: isSeated ? US_SIT : US_FREE };
  const head = fill(tagUserInfoHead, { dwUserID, ...usual, ...place });
  line.say(MDM_GR_USER, SUB_GR_USER_COME, head, Uint8Array.from(tags));
}

export function changes(line: FarEnd, dwUserID: number, change: Partial<CMD_GR_UserStatus>) {
  line.say(MDM_GR_USER, SUB_GR_USER_STATUS, fill(CMD_GR_UserStatus, { dwUserID, ...change }));
}

/** The welcome of a room to a user who has logged on, up to the user's own record. */
export function welcome(line: FarEnd, place: Partial<tagUserInfoHead> = {}, wChairCount = CHAIRS) {
  const info = fill(CMD_GR_ServerInfo, { wTableCount: 10, wChairCount });
  line.say(MDM_GR_LOGON, SUB_GR_LOGON_SUCCESS, fill(CMD_GR_LogonSuccess, { dwUserID: ME }));
  line.say(MDM_GR_INFO, SUB_GR_SERVER_INFO, info);
  comes(line, ME, place);
}

/** Ends the welcome. The client then makes its request, or returns to its table. */
export const finish = (line: FarEnd) => line.say(MDM_GR_LOGON, SUB_GR_LOGON_FINISH);
