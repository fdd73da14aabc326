import { char, int, record, uchar, ulong, ushort } from '../record';

export class CMD_GF_Info extends record(1, {
  bAllowLookon: uchar(0),
}) {}

export class CMD_GF_Option extends record(2, {
  bGameStatus: uchar(0),
  bAllowLookon: uchar(1),
}) {}

/** Chat at the table, cut behind its text. The length includes the final zero. */
export class CMD_GF_UserChat extends record(528, {
  wChatLength: ushort(0),
  crFontColor: ulong(4),
  dwSendUserID: ulong(8),
  dwTargetUserID: ulong(12),
  szChatMessage: char(16, 512),
}) {}

/** A message of the server, cut behind its text. */
export class CMD_GF_Message extends record(1028, {
  wMessageType: ushort(0),
  wMessageLength: ushort(2),
  szContent: char(4, 1024),
}) {}

/** A voice clip, cut behind the final zero of its address. */
export class CMD_GF_Voice extends record(272, {
  chair: int(0),
  userid: int(4),
  sec: int(8),
  urllen: int(12),
  url: char(16, 256),
}) {}

export class CMD_GF_SendGift extends record(20, {
  from: int(0),
  to: int(4),
  gift: int(8),
  fromuserid: int(12),
  touserid: int(16),
}) {}

export class CMD_GF_AllowLook extends record(8, {
  userid: int(0),
  look: uchar(4),
}) {}

/** An onlooker asks the player `userid` on that chair to show the cards. */
export class CMD_GF_ApplyLook extends record(8, {
  chairid: int(0),
  userid: int(4),
}) {}

/** Asks to dissolve the table; cut behind its text. */
export class CMD_GF_ReqDissTable extends record(260, {
  userid: int(0),
  msg: char(4, 256),
}) {}

export class CMD_GF_RespDissTable extends record(8, {
  userid: int(0),
  opcode: int(4),
}) {}

/** The table fee, and its amount before a reduction. */
export class CMD_GF_DiamondFee extends record(8, {
  diamond: int(0),
  orig: int(4),
}) {}

export class CMD_GF_ReqDissTableInfo extends record(12, {
  totalWaitTime: int(0),
  curWaitTime: int(4),
  dissChairID: int(8),
}) {}

/** One `DismissState` per chair. */
export class CMD_GF_PlayerDismissState extends record(200, {
  state: int(0, 200),
}) {}
