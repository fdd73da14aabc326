import type { Whereabouts } from '../../art/panels/people';
import { g_the_global_data, ownId } from '../../base/class_global_data';
import { ASKS, FRIEND } from '../../base/facts/friendCodes';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { struct_friend_info } from '../../base/globalData/lobbyRecords';
import { fill } from '../../base/record';
import type { Row } from '../../base/storage/TableStore';
import { oneLine } from '../../base/tools/characters';

const { m_MapFriendInfo: friends, m_MapNoticeAddFriend: requests } = g_the_global_data;

export const isOwnId = (id: number) => id === ownId();

export const isFriend = (id: number) => friends.find(id)?._int_status === FRIEND;

/** The number of friends, without open requests. */
export const friendCount = () => friends.values().filter(({ _int_status }) => _int_status === FRIEND).length;

/** Whether the player waits for the user's answer to a request. */
export const hasAsked = (id: number) => requests.has(id) || friends.find(id)?._int_status === ASKS;

/** Whether anybody does. */
export const hasRequests = () =>
  requests.size() > 0 || friends.values().some(({ _int_status }) => _int_status === ASKS);

/** The connection by which the list of friends was asked for. */
let lineOfList: unknown = null;

/** Whether the list is complete: changes that happen without a connection are never reported later. */
export const isListCurrent = () =>
  !g_the_global_data.m_bIsFirstOpenFriendLayer && lineOfList === g_the_web_socket.line;

/** Marks the list as current for the present connection, which reports all later changes. */
export function trustList() {
  lineOfList = g_the_web_socket.line;
}

/** Has the list fetched again at the next occasion, because it may differ from the server's. */
export function distrustList() {
  lineOfList = null;
}

/** Removes a request that was answered or withdrawn, so that the next scene does not show it again. */
export function dropRequest(id: number) {
  requests.remove(id);
  if (friends.find(id)?._int_status === ASKS) friends.remove(id);
}

/** Reads a player's data from a message. */
export function readFriend(info: Row, status = -1): struct_friend_info {
  return fill(struct_friend_info, {
    _int_numid: whole(info.userid),
    _int_faceid: whole(info.faceid),
    _int_right: whole(info.uright),
    _int_pay: whole(info.pay),
    _int_gift: whole(info.gift),
    _int_diamond: whole(info.diamond),
    _long_long_gold: whole(info.gold),
    _str_nickname: textOf(info.nick),
    _str_city: textOf(info.city),
    _int_status: status,
  });
}

/** A whole number, which may come as text; `absent` for anything else. */
export const whole = (value: unknown, absent = 0) => {
  const number = typeof value === 'string' ? Number.parseInt(value, 10) : value;
  return typeof number === 'number' && Number.isFinite(number) ? Math.trunc(number) : absent;
};

export const textOf = (value: unknown) => (typeof value === 'string' ? oneLine(value) : '');

export const list = (value: unknown): Row[] =>
  Array.isArray(value) ? value.filter((entry) => entry && typeof entry === 'object') : [];

/** Presence: nowhere, in the lobby or in a game; above them kind × 1000 + server. */
export const USER_STATUS_OFFLINE = 0;
export const USER_STATUS_ONLINE = 1;
export const USER_STATUS_ONGAME = 2;
const LOWEST_KIND = 100;

/** The room in which a player is, if it is known. */
export function roomOf(presence: number) {
  const kind = Math.floor(presence / 1000);
  return kind > LOWEST_KIND ? { kind, server: presence % 1000 } : { kind: 0, server: 0 };
}

export function whereabouts(presence: number): Whereabouts {
  if (presence > USER_STATUS_ONLINE) return 'playing';
  return presence === USER_STATUS_ONLINE ? 'online' : 'offline';
}
