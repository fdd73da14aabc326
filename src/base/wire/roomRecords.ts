import { char, int, long, longlong, nested, record, uchar, ulong, ushort } from '../record';
import { tagUserLogonInfo } from './client';
import { tagUserScore } from './users';

/** Log-on to a room. `dwPlazaVersion` is 1 for a friend room that takes its fee in gold. */
export class CMD_GR_LogonByUserID2 extends record(72, {
  dwPlazaVersion: ulong(0),
  dwProcessVersion: ulong(4),
  dwUserID: ulong(8),
  szPassWord: char(12, 33),
  logoninfo: nested(tagUserLogonInfo, 48),
  dwClientIP: ulong(68),
}) {}

export class CMD_GR_LogonSuccess extends record(4, {
  dwUserID: ulong(0),
}) {}

/** A refused log-on. A code above 100 is the room where the user still plays: kind × 1000 + room + 100. */
export class CMD_GR_LogonError extends record(132, {
  lErrorCode: long(0),
  szErrorDescribe: char(4, 128),
}) {}

export class CMD_GR_UserStatus extends record(12, {
  dwUserID: ulong(0),
  wTableID: ushort(4),
  wChairID: ushort(6),
  wNetDelay: ushort(8),
  cbUserStatus: uchar(10),
  cbSitReady: uchar(11),
}) {}

export class CMD_GR_UserScore extends record(136, {
  dwUserID: ulong(0),
  UserScore: nested(tagUserScore, 8),
}) {}

/** A request for a seat. The password is sent in its own length, so a request without one has 7 bytes. */
export class CMD_GR_UserSitReq extends record(40, {
  wTableID: ushort(0),
  wChairID: ushort(2),
  wNetTimelag: ushort(4),
  cbPassLen: uchar(6),
  szTablePass: char(7, 33),
}) {}

export class CMD_GR_UserSitAndReady extends record(4, {
  userid: int(0),
}) {}

export class CMD_GR_UserReqLookUser extends record(4, {
  userid: int(0),
}) {}

export class CMD_GR_UserReqNewTable extends record(1028, {
  userid: int(0),
  rule: char(4, 1024),
}) {}

export class CMD_GR_UserRespNewTable extends record(32, {
  pass: char(0, 32),
}) {}

export class CMD_GR_UserReqJoinTable extends record(32, {
  pass: char(0, 32),
}) {}

export class CMD_GR_UserReqEnterMatchRoom extends record(536, {
  userid: int(0),
  matchId: longlong(8),
  matchOwner: int(16),
  gameRule: char(20, 512),
}) {}

export class CMD_GR_UserSitFromLook extends record(4, {
  wTableID: ushort(0),
  wChairID: ushort(2),
}) {}

export class CMD_GR_UserInviteReq extends record(8, {
  wTableID: ushort(0),
  dwUserID: ulong(4),
}) {}

export class CMD_GR_SitFailed extends record(260, {
  szFailedDescribe: char(0, 256),
  wTableID: ushort(256),
  bSetMask: uchar(258),
}) {}

export class CMD_GR_ServerInfo extends record(8, {
  wKindID: ushort(0),
  wGameGenre: ushort(2),
  wTableCount: ushort(4),
  wChairCount: ushort(6),
}) {}

export class tagTableStatus extends record(8, {
  bTableLock: uchar(0),
  bPlayStatus: uchar(1),
  dwTablePlayRanderTimes: ulong(4),
}) {}

export class CMD_GR_TableInfo extends record(0, {}) {}

/**
 * A friend table. `pass` is its number, `nJS` the number of rounds, and `nFeeType` 1 if scores count instead
 * of gold.
 */
export class CMD_GR_TableInfo2 extends record(48, {
  wTableID: ushort(0),
  wTablePlayRanderTimes: ushort(2),
  nJS: int(4),
  dwTableOwner: ulong(8),
  pass: char(12, 32),
  nFeeType: int(44),
}) {}

/** The play state comes before the lock; in `tagTableStatus` it is the other way round. */
export class CMD_GR_TableStatus extends record(8, {
  wTableID: ushort(0),
  bPlayStatus: uchar(2),
  bTableLock: uchar(3),
  dwTablePlayRanderTimes: ulong(4),
}) {}

export class CMD_GR_TableStatus2 extends record(8, {
  wRoundKey: ulong(0),
  wTableID: ushort(4),
  wTableStatus: ushort(6),
}) {}

export class CMD_GR_Message extends record(1028, {
  wMessageType: ushort(0),
  wMessageLength: ushort(2),
  szContent: char(4, 1024),
}) {}
