import { SUB_GR_USER_REQ_JOIN_TABLE, SUB_GR_USER_REQ_LOOK_USER } from '../../base/CMD_Game';
import {
  DIALOGMESSAGE,
  g_the_global_data,
  MSG_UPDATE_FRIEND_SEE,
  MSG_UPDATE_KEYBOARD_FINISH,
  type NotifyData,
  NotifyType,
  SCENE_ROOM,
} from '../../base/class_global_data';
import type { SceneConcern } from '../../base/frame/Concern';
import type { struct_room_data } from '../../base/lobby_define';
import { findRoom, friendServers } from '../../Public/roomList';
import { tell } from '../../Public/speech';
import type { LobbyScene } from '../LobbyScene';
import type { KeyboardLayer } from '../popups/KeyboardLayer';
import { gameOfNumber, isOnServer, isPaidInGold, numberIn, sentJoinText } from './roomNumbers';

/** A friend's invitation to their table. */
interface Invitation {
  m_iKindID: number;
  m_iServerID: number;
  m_strPwd: string;
}

/** A friend in a game, and the room they play in. */
interface PlayingFriend {
  m_iServerID: number;
  m_iKindID: number;
  m_iNumid: number;
}

/** The gold of the smallest purchase. */
const SMALLEST_PURCHASE = 10_000;

/** Leads to the tables of other players: by number, by invitation, or to watch. */
export class Joining implements SceneConcern {
  constructor(private readonly lobby: LobbyScene) {}

  readonly hears = {
    [MSG_UPDATE_KEYBOARD_FINISH]: this.OnFriendJoinRoom,
    [MSG_UPDATE_FRIEND_SEE]: this.OnFriendLook,
    [DIALOGMESSAGE]: this.OnDialogNotify,
  };

  /** Joins the room whose number was typed. */
  OnFriendJoinRoom({ m_strPassword }: Pick<KeyboardLayer, 'm_strPassword'>) {
    const server = serverOf(m_strPassword);
    if (server) this.lobby.enter_room_for_invite(server, m_strPassword);
    // Room servers say the same of a number that none of their tables has.
    else tell(/^\d/.test(m_strPassword) ? '房间不存在或已解散' : '密码输入有误，请检查！');
  }

  /** Enters a friend room. `joinText` is the room's number or an invitation. */
  enter_room_for_invite(room: struct_room_data, joinText: string) {
    const { entry } = this.lobby;
    if (!entry.enterFor(room, SUB_GR_USER_REQ_JOIN_TABLE, 0, sentJoinText(joinText))) return false;
    const number = numberIn(joinText);
    g_the_global_data._str_room_id = number;
    g_the_global_data._bool_friend_gold = isPaidInGold(number);
    return true;
  }

  /** Follows a friend's invitation after the user has accepted it. */
  OnDialogNotify(answer?: NotifyData<Invitation>) {
    const invitation = answer?.GetData();
    if (answer?.GetNotifyID() !== NotifyType.DIALOGLAYERONBTNYES || !invitation) return;
    const room = findFriendsRoom(invitation);
    if (room) this.lobby.enter_room_for_invite(room, invitation.m_strPwd);
  }

  /** Follows a shared link, whose values are texts. */
  doEnterRoomByParams(gameid: string, roomid: string, ...places: string[]) {
    if (g_the_global_data.get_curr_scene() !== SCENE_ROOM) return;
    const room = findRoom(Number(gameid), Number(roomid));
    if (!room) return;
    const invitation = [gameid, roomid, ...places].join('.');
    this.lobby.m_bGettingShareParm = this.lobby.enter_room_for_invite(room, invitation);
  }

  OnFriendLook(friend?: PlayingFriend) {
    const room = friend && findFriendsRoom(friend);
    if (room) this.lobby.enter_room_look_user(room, friend.m_iNumid);
  }

  enter_room_look_user(room: struct_room_data, userId: number) {
    return this.lobby.entry.enterFor(room, SUB_GR_USER_REQ_LOOK_USER, userId, '');
  }

  /** Goes on to the friend room for which the user lacked gold, once they have bought some. */
  autoEnterFriendRoom() {
    const gold = g_the_global_data.get_self_gold();
    const before = Number.parseInt(g_the_global_data.get_config_value('self_gold', String(gold)), 10);
    if (!(gold - before >= SMALLEST_PURCHASE)) return;
    const number = g_the_global_data.get_config_value('room_id');
    const server = number.length === 6 && serverOf(number);
    if (server) this.lobby.enter_room_for_invite(server, number);
  }
}

/** Finds a friend's room. If this edition lacks its game, the user reads so. */
function findFriendsRoom({ m_iKindID, m_iServerID }: Pick<Invitation, 'm_iKindID' | 'm_iServerID'>) {
  const room = findRoom(m_iKindID, m_iServerID);
  if (!room) tell('当前版本没有这个房间，无法前往');
  return room;
}

function serverOf(number: string) {
  const kind = gameOfNumber(g_the_global_data.get_kind_id(), number);
  if (kind === undefined) return undefined;
  return friendServers(kind).find((room) => isOnServer(number, room._int_room_id));
}
