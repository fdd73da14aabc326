import { int, record } from '../record';

/** The client's kind and version: part of every log-on request and of every packet to the gate. */
export class tagUserLogonInfo extends record(20, {
  clienttype: int(0),
  areaid: int(4),
  channel: int(8),
  kindid: int(12),
  version: int(16),
}) {}

export const CLIENT_PC = 1;
export const CLIENT_MOBILE = 2;

/** Platform areas. */
export const AREA_ANDROID = 1;
export const AREA_IOS = 2;
export const AREA_ANDROID_H5 = 3;
export const AREA_IOS_H5 = 4;
export const AREA_WECHAT_GAME = 5;
export const AREA_KV316 = 1000;

/** Distribution channels. */
export const CHANNEL_APPSTORE = 1;
export const CHANNEL_GOOGLE = 1;
export const CHANNEL_91 = 2;
export const CHANNEL_ANZHI = 3;
export const CHANNEL_360 = 4;
export const CHANNEL_QQ = 5;
export const CHANNEL_SET = 99;

export const PORT_LOGON_SERVER = 9002;
export const PORT_GATE_SERVER = 9006;
export const PORT_MATCH_SERVER = 9008;
export const PORT_CENTER_SERVER = 9010;
