/*
 * Builds the handlers, keyed by sub-command, through which one member takes, changes or gives up a
 * seat. Gold rooms and friend rooms take different paths: in the first the room finds a table, in
 * the second a table is opened by rules or joined by its number. Checks come before any change, so
 * a refused member stays where they were. A refusal goes out as a sit-failed packet through
 * `refuse`, while `sitFromLook` ignores a stale request and sends a notice when gold is short.
 */
import {
  CMD_GR_SitFailed,
  CMD_GR_UserReqJoinTable,
  CMD_GR_UserReqLookUser,
  CMD_GR_UserReqNewTable,
  CMD_GR_UserSitFromLook,
  MDM_GR_USER,
  SUB_GR_SIT_FAILED,
  SUB_GR_USER_LEFT_GAME_REQ,
  SUB_GR_USER_REQ_ENTER_MATCH_ROOM,
  SUB_GR_USER_REQ_JOIN_TABLE,
  SUB_GR_USER_REQ_LOOK_USER,
  SUB_GR_USER_REQ_NEW_TABLE,
  SUB_GR_USER_SIT_AND_READY,
  SUB_GR_USER_SIT_FROM_LOOK,
  SUB_GR_USER_SIT_REQ,
  SUB_GR_USER_STANDUP_REQ,
} from '../../src/base/CMD_Game';
import { ROOMMODE_NOCHEAT } from '../../src/base/GlobalDef';
import { MDM_GF_FRAME, SMT_INFO, SUB_GF_MESSAGE } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { fromGbk, toGbk } from '../../src/base/tools/encodings';
import { message, type Packet } from '../wire/packet';
import { noticeMessage } from '../wire/texts';
import { goldNeeded, readRules, tableFee } from './friendRules';
import { lacksGold } from './GoldTable';
import type { Member } from './Member';

/** Requests for a seat, for another one, or to leave it. */
export function seatRequests(member: Member) {
  // Without a table this does nothing, so leaving twice needs no answer.
  const leave = () => member.table?.depart(member);
  return {
    [SUB_GR_USER_SIT_REQ]: () => sitAnywhere(member, false),
    [SUB_GR_USER_SIT_AND_READY]: () => sitAnywhere(member, true),
    [SUB_GR_USER_REQ_NEW_TABLE]: (packet: Packet) => openTable(member, packet),
    [SUB_GR_USER_REQ_JOIN_TABLE]: (packet: Packet) => joinTable(member, packet),
    [SUB_GR_USER_REQ_LOOK_USER]: (packet: Packet) => watch(member, packet),
    [SUB_GR_USER_SIT_FROM_LOOK]: (packet: Packet) => sitFromLook(member, packet),
    // There are no matches here.
    [SUB_GR_USER_REQ_ENTER_MATCH_ROOM]: () => refuse(member, '该房间没有比赛'),
    [SUB_GR_USER_LEFT_GAME_REQ]: leave,
    [SUB_GR_USER_STANDUP_REQ]: leave,
  };
}

/** Seats the member at a table with a free chair. A member who has a seat already gets another table. */
function sitAnywhere(member: Member, isReady: boolean) {
  const { room, table: old } = member;
  if (room.isForFriends) return refuse(member, '请输入房间号加入好友房');
  // An onlooker carries the chair number of the player they watch, so `isPlaying` may be true
  // because of that player; hence the exception for onlookers.
  if (old?.isPlaying(member.chair) && !old.takesPlayers && !member.isOnlooker)
    return refuse(member, '牌局尚未结束，不能换桌');
  if (member.user.gold < room.info.minGold) return refuse(member, lacksGold(room.info.minGold));
  const table = room.goldTable(old);
  if (!table) return refuse(member, '房间已满，请稍后再试');
  // The old seat is given up only now that another table is found. Leaving earlier would cost the
  // member their seat when the room is full.
  old?.leave(member);
  member.isReady = isReady;
  table.sit(member, table.chairForGuest!);
}

function openTable(member: Member, packet: Packet) {
  const { room, user } = member;
  if (!room.isForFriends || member.table) return refuse(member, '不能创建房间');
  const rules = readRules(fromGbk(packet.read(CMD_GR_UserReqNewTable).rule));
  // A fee without diamonds counts as 0, so this check then passes for everyone.
  if (user.diamonds < (tableFee(rules).diamonds ?? 0)) return refuse(member, '钻石数量不足！');
  if (user.gold < goldNeeded(rules, true)) return refuse(member, lacksGold(goldNeeded(rules, true)));
  const table = room.openFriendTable(user, rules);
  // Whoever opens a table takes chair 0. No table comes back when the room cannot open one.
  if (table) table.sit(member, 0);
  else refuse(member, '房间已满，请稍后再试');
}

/**
 * Joins a table by its number or an invitation. An invitation is a list of values joined by "."; for a friend
 * table the last one is its number.
 */
function joinTable(member: Member, packet: Packet) {
  const { room, user } = member;
  if (member.table) return refuse(member, '您已经在房间中');
  // "1.2.17.4.5.2.123456" gives inviter 17, chair 2 and table "123456". A bare "123456" is a list
  // of one: it is still the last value, but `wanted` becomes NaN.
  const key = packet.read(CMD_GR_UserReqJoinTable).pass.split('.');
  const wanted = Number(key[5]);
  if (!room.isForFriends) return joinInviter(member, Number(key[2]), wanted);
  const table = room.friendTable(key.at(-1)!);
  if (!table) return refuse(member, '房间不存在或已解散');
  const chair = table.chairFor(wanted);
  // Compared with undefined because chair 0 is a valid answer.
  if (chair === undefined) {
    // With a bot among the players the member is told to come back after the hand; otherwise the
    // table counts as full.
    const hasBot = table.players.some((player) => player.isBot);
    return refuse(member, hasBot ? '牌局正在进行，请在本局结束后加入' : '房间已满');
  }
  if (user.gold < table.leastGold) return refuse(member, lacksGold(table.leastGold));
  table.sit(member, chair);
}

/** Joins the inviter's table, except in a room where nobody chooses who they play with. */
function joinInviter(member: Member, inviterId: number, wanted: number) {
  // The inviter is ignored here, and the member is seated as ready at once.
  if (member.room.info.mode === ROOMMODE_NOCHEAT) return sitAnywhere(member, true);
  // An inviter who is gone, in another room or only looking on gives no table, and the member is
  // then seated like anyone else.
  const table = seatedHere(member, inviterId)?.table;
  const chair = table?.chairFor(wanted);
  if (table && chair !== undefined) table.sit(member, chair);
  else sitAnywhere(member, false);
}

function watch(member: Member, packet: Packet) {
  const player = seatedHere(member, packet.read(CMD_GR_UserReqLookUser).userid);
  // The onlooker is given the chair number of the watched player, which later ties the two
  // together in `sitFromLook` and the look requests.
  if (!player?.table || member.table) refuse(member, '该玩家不在游戏中');
  else player.table.watch(member, player.chair);
}

function sitFromLook(member: Member, packet: Packet) {
  const { table } = member;
  const { wChairID } = packet.read(CMD_GR_UserSitFromLook);
  if (!table || !member.isOnlooker) return;
  // The chair comes from the client, so it is checked against the number of places before it is
  // used as an index. With 4 places, 0 to 3 pass.
  if (table.play.isRunning || wChairID >= table.places || table.seats[wChairID]) return;
  if (member.user.gold < table.leastGold)
    return member.send(noticeMessage(MDM_GF_FRAME, SUB_GF_MESSAGE, SMT_INFO, '金币不足，不能坐下'));
  // The member is still an onlooker of this same table and must stop being one before taking a
  // chair.
  table.leave(member);
  table.sit(member, wChairID);
}

function seatedHere({ room }: Member, userId: number) {
  const player = room.world.members.get(userId);
  // An unknown user has no room and so fails the comparison as well.
  return player?.room === room && !player.isOnlooker ? player : undefined;
}

function refuse(member: Member, text: string) {
  const record = fill(CMD_GR_SitFailed, { szFailedDescribe: toGbk(text) });
  member.send(message(MDM_GR_USER, SUB_GR_SIT_FAILED, record));
}
