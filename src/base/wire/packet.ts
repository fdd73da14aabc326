import { nested, record, uchar, ulong, ushort } from '../record';

/** Size of the packet header, which is followed by the body. */
export const HEAD_SIZE = 8;
/** Version byte of every packet. */
export const SOCKET_VER = 68;
/** Largest body of a packet, and the buffers around it. */
export const SOCKET_PACKAGE = 2048;
export const SOCKET_BUFFER = SOCKET_PACKAGE + 16;
export const MAX_BUFFERSIZE = 40960;

/** Ids of the heartbeat. */
export const MDM_KN_COMMAND = 0;
export const SUB_KN_DETECT_SOCKET = 1;

export class CMD_Info extends record(4, {
  /** The whole packet, header included. */
  wDataSize: ushort(0),
  cbCheckCode: uchar(2),
  cbMessageVer: uchar(3),
}) {}

export class CMD_Command extends record(4, {
  wMainCmdID: ushort(0),
  wSubCmdID: ushort(2),
}) {}

export class CMD_Head extends record(8, {
  CmdInfo: nested(CMD_Info, 0),
  CommandInfo: nested(CMD_Command, 4),
}) {}

/** The heartbeat: the server sends it, the client returns it unchanged. */
export class CMD_KN_DetectSocket extends record(8, {
  dwSendTickCount: ulong(0),
  dwRecvTickCount: ulong(4),
}) {}
