/*
 * Takes a client's line from logon to play in one room. At first a line accepts only a logon,
 * which checks the user, settles any seat they still hold, binds the line to a member and sends
 * the room's data. From then on, requests go to the handlers for seats, table and game. The member
 * outlives its line while it has a table, and that is how a player finds the seat again after a
 * loss.
 */
import {
  CMD_GR_LogonByUserID2,
  CMD_GR_LogonSuccess,
  MDM_GR_LOGON,
  MDM_GR_SYSTEM,
  MDM_GR_USER,
  SMT_INTERMIT_LINE,
  SUB_GR_LOGON_ERROR,
  SUB_GR_LOGON_FINISH,
  SUB_GR_LOGON_SUCCESS,
  SUB_GR_LOGON_USERID2,
  SUB_GR_MESSAGE,
} from '../../src/base/CMD_Game';
import { ERC_GP_PASSWORD_ERCOR } from '../../src/base/CMD_Plaza';
import { MDM_GF_FRAME, MDM_GF_GAME } from '../../src/base/GlobalFrame';
import { fill, set } from '../../src/base/record';
import type { User } from '../users/User';
import type { Line } from '../wire/Line';
import { message, type Packet } from '../wire/packet';
import { noticeMessage, refusalMessage } from '../wire/texts';
import { nameOf } from './catalogue';
import { lacksGold } from './GoldTable';
import { Member } from './Member';
import { cameMessage, statusMessage } from './people';
import type { Room } from './Room';
import { seatRequests } from './seatRequests';
import { friendTableInfo, tableStatus } from './tableMessages';
import { tableRequests } from './tableRequests';

/** A client in a room: logs the user on, and then handles the requests for seats, table and game. */
export function roomLine(room: Room, line: Line) {
  line.handlers = { [MDM_GR_LOGON]: { [SUB_GR_LOGON_USERID2]: (packet) => logOn(room, line, packet) } };
}

function logOn(room: Room, line: Line, packet: Packet) {
  const { users, members } = room.world;
  const { dwUserID, szPassWord } = packet.read(CMD_GR_LogonByUserID2);
  const user = users.identify(dwUserID, szPassWord, line.address);
  if (!user) return refuse(line, ERC_GP_PASSWORD_ERCOR, '请重新登录');
  const before = members.get(user.id);
  // `leaves` acts as well as answers: it may take the user out of the other room. So it is called
  // only after the password has been checked.
  if (before && before.room !== room && !leaves(before)) {
    const { name, game } = before.room.info;
    // The client gets the code of the room that holds the seat plus 100, so 205,001 gives 205,101.
    return refuse(line, before.room.code + 100, `您正在${nameOf(game)}${name}中游戏，请先完成`);
  }
  // In the same room the old member is used again, with its table, chair and status.
  const member = before?.room === room ? before : new Member(user, room);
  // The minimum counts only for users without a table. Who has lost gold during a hand can still
  // return to it.
  if (!member.table && user.gold < room.info.minGold) return refuse(line, 0, lacksGold(room.info.minGold));
  takeOver(member, line);
  members.set(user.id, member);
  welcome(member);
}

/** Takes the user out of another room. False if a running hand or a friend table keeps the seat there. */
function leaves(member: Member) {
  const { table } = member;
  // Onlookers can always go. Players are held by a friend table, or by a hand they are in unless
  // the table takes players while it runs.
  if (table && !member.isOnlooker && (table.friend || (table.isPlaying(member.chair) && !table.takesPlayers)))
    return false;
  member.line?.close();
  table?.leave(member);
  return true;
}

function takeOver(member: Member, line: Line) {
  const { line: old, room } = member;
  if (old) {
    // The old line's handler would clear the line and report the member as gone, although the new
    // line is taking over.
    old.onClose = () => {};
    old.send(noticeMessage(MDM_GR_SYSTEM, SUB_GR_MESSAGE, SMT_INTERMIT_LINE, '您的帐号已在别处进入房间'));
    old.close();
  }
  // The new client has not opened the table yet, so game packets are ignored until it has.
  set(member, { line, isAttached: false, hasLeft: false });
  line.onClose = () => {
    member.line = undefined;
    member.isAttached = false;
    member.table?.depart(member);
    const { members } = room.world;
    // Checked after `depart`, as the table may have let the member go. One who keeps a seat stays
    // in the map for the return, and a newer member of the same user is not removed.
    if (!member.table && members.get(member.user.id) === member) members.delete(member.user.id);
  };
  line.handlers = {
    [MDM_GR_USER]: seatRequests(member),
    [MDM_GF_FRAME]: tableRequests(member),
    // A client whose table is not open yet acts on one that is outdated.
    [MDM_GF_GAME]: (packet) => {
      // Onlookers share the chair number of a player, so they must not be able to play for that
      // chair.
      if (member.table && member.isAttached && !member.isOnlooker)
        member.table.play.receive(member.chair, packet);
    },
  };
}

/** Sends the room's data. The client builds its tables first, then needs its own user, then the others. */
function welcome(member: Member) {
  const { user, room, table, line } = member;
  line?.send(success(user));
  line?.send(room.serverInfo);
  line?.send(cameMessage(member));
  if (table) {
    const others = table.people.filter((person) => person !== member);
    for (const other of others) line?.send(cameMessage(other));
    table.tell(statusMessage(member), member);
    if (table.friend) line?.send(friendTableInfo(table.friend));
    line?.send(tableStatus(table, table.play.isRunning));
    // Comes after the people and the table's status, so that whatever the return sets off finds a
    // client that knows the table.
    table.comeBack(member);
  }
  line?.send(message(MDM_GR_LOGON, SUB_GR_LOGON_FINISH));
}

const success = (user: User) =>
  message(MDM_GR_LOGON, SUB_GR_LOGON_SUCCESS, fill(CMD_GR_LogonSuccess, { dwUserID: user.id }));

/**
 * Only sends the refusal. The logon handler stays in place, so the client can try again on the
 * same line.
 */
const refuse = (line: Line, code: number, text: string) =>
  line.send(refusalMessage(MDM_GR_LOGON, SUB_GR_LOGON_ERROR, code, text));
