import { char, int, nested, record } from '../record';
import { tagUserLogonInfo } from './client';

export const MDM_GG_GATE = 20;

/** JSON commands and relayed web requests, each with its answer. */
export const SUB_GG_GATE_WS = 1;
export const SUB_GG_GATE_WEB = 2;
export const SUB_GG_GATE_WS_RESP = 101;
export const SUB_GG_GATE_WEB_RESP = 102;

/** Steps of the JSON side. A text too long for one packet comes as start, blocks and end. */
export const AT_CONNECT = 1;
export const AT_MSG = 2;
export const AT_CLOSE = 3;
export const AT_ERROR = 4;
export const AT_MSG_START = 5;
export const AT_MSG_BLOCK = 6;
export const AT_MSG_END = 7;

/** The server for a web request: the web services, or the configuration host. */
export const WT_SSL = 1;
export const WT_CONFIG = 2;

/** The text is sent in its own length, with a final zero. */
export class CMD_GATE_WS extends record(1056, {
  nActionType: int(0),
  nUserID: int(4),
  logoninfo: nested(tagUserLogonInfo, 8),
  nLen: int(28),
  szMsg: char(32, 1024),
}) {}

export class CMD_GATE_Web extends record(1060, {
  nUserID: int(0),
  nAskid: int(4),
  nWebType: int(8),
  logoninfo: nested(tagUserLogonInfo, 12),
  nLen: int(32),
  szUrl: char(36, 1024),
}) {}

export class CMD_GATE_WSResp extends record(2048, {
  nActionType: int(0),
  nFlag: int(4),
  nUserID: int(8),
  nLen: int(12),
  szMsg: char(16, 2032),
}) {}

export class CMD_GATE_WebResp extends record(2048, {
  nFlag: int(0),
  nAskid: int(4),
  nLen: int(8),
  szMsg: char(12, 2036),
}) {}
