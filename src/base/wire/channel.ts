/*
 * Defines the messages that room session and game frame exchange: a main id for the group, a sub
 * id within it, and records for the bodies. Sub ids start again at 1 in every group, so one means
 * nothing without its main id. Each record states its full size and the offset of each member, and
 * the sizes include padding.
 */
import { char, nested, record, uchar, ulong, ushort } from '../record';
import { CMD_Command } from './packet';
import { tagUserScore } from './users';

/** Largest message of the channel between room session and game frame. */
export const IPC_PACKAGE = 4096;
export const IPC_BUFFER = IPC_PACKAGE + 32;
export const IPC_VER = 1;
export const IPC_IDENTIFIER = 1;

export const IPC_MAIN_SOCKET = 1;
export const IPC_SUB_SOCKET_SEND = 1;
export const IPC_SUB_SOCKET_RECV = 2;

export const IPC_MAIN_CONFIG = 2;
export const IPC_SUB_SERVER_INFO = 1;
export const IPC_SUB_COLUMN_INFO = 2;

export const IPC_MAIN_USER = 3;
export const IPC_SUB_USER_COME = 1;
export const IPC_SUB_USER_STATUS = 2;
export const IPC_SUB_USER_SCORE = 3;
export const IPC_SUB_GAME_START = 4;
export const IPC_SUB_GAME_FINISH = 5;
export const IPC_SUB_CAMERA_STATUS = 6;

export const IPC_MAIN_CONCTROL = 4;
export const IPC_SUB_START_FINISH = 1;
export const IPC_SUB_CLOSE_FRAME = 2;
export const IPC_SUB_SOCKET_CLOSE = 3;
export const IPC_SUB_SOCKET_TIMEOUT = 4;

/**
 * 4 bytes of command and 2048 of body, the largest a packet can have. `dataview` is not in the
 * layout, so it does not count towards the 2052 bytes.
 */
export class IPC_SocketPackage extends record(2052, {
  Command: nested(CMD_Command, 0),
  cbBuffer: uchar(4, 2048),
}) {
  /** The received packet with its header, not copied; undefined for a packet without a body. */
  dataview: DataView | undefined;
}

export class tagOptionBuffer extends record(33, {
  cbBufferLen: uchar(0),
  cbOptionBuf: uchar(1, 32),
}) {}

/**
 * The option buffer ends at 80 + 33 = 113; three bytes of padding bring the size to a multiple of
 * four.
 */
export class IPC_GF_ServerInfo extends record(116, {
  dwUserID: ulong(0),
  wTableID: ushort(4),
  wChairID: ushort(6),
  wKindID: ushort(8),
  wServerID: ushort(10),
  wGameGenre: ushort(12),
  wChairCount: ushort(14),
  szKindName: char(16, 32),
  szServerName: char(48, 32),
  OptionBuffer: nested(tagOptionBuffer, 80),
}) {}

/**
 * The members end at byte 9, and the rest is padding.
 */
export class IPC_UserStatus extends record(12, {
  dwUserID: ulong(0),
  wChairID: ushort(4),
  wNetDelay: ushort(6),
  cbUserStatus: uchar(8),
}) {}

export class IPC_UserScore extends record(136, {
  dwUserID: ulong(0),
  UserScore: nested(tagUserScore, 4),
}) {}
