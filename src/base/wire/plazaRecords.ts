import { char, double, int, long, longlong, nested, record, uchar, ulong, ushort } from '../record';
import { tagUserLogonInfo } from './client';

export class CMD_GP_LogonByAccounts extends record(156, {
  dwPlazaVersion: ulong(0),
  byRequestAutoUpdate: uchar(4),
  szMD5: char(5, 33),
  szAccounts: char(38, 32),
  szPassWord: char(70, 33),
  szRealityPass: char(103, 33),
  szLocalMac: char(136, 20),
}) {}

/** Log-on with a saved or typed account. */
export class CMD_GP_LogonByAccounts2 extends record(196, {
  dwPlazaVersion: ulong(0),
  byRequestAutoUpdate: uchar(4),
  szMD5: char(5, 33),
  szAccounts: char(38, 32),
  szPassWord: char(70, 33),
  szRealityPass: char(103, 33),
  szLocalMac: char(136, 33),
  logoninfo: nested(tagUserLogonInfo, 172),
  dwClientIP: ulong(192),
}) {}

export class CMD_GP_LogonByUserID extends record(64, {
  dwPlazaVersion: ulong(0),
  dwUserID: ulong(4),
  szPassWord: char(8, 33),
  logoninfo: nested(tagUserLogonInfo, 44),
}) {}

/** Registers a new account. */
export class CMD_GP_RegisterAccounts2 extends record(196, {
  dwPlazaVersion: ulong(0),
  szAccounts: char(4, 33),
  szPassWord: char(37, 34),
  szNickName: char(71, 33),
  TuiJieRen: char(104, 33),
  cbGender: uchar(137),
  szLocalMac: char(138, 33),
  logoninfo: nested(tagUserLogonInfo, 172),
  dwClientIP: ulong(192),
}) {}

export class CMD_GP_AutoReg extends record(92, {
  dwPlazaVersion: ulong(0),
  szPassWord: char(4, 34),
  szLocalMac: char(38, 33),
  logoninfo: nested(tagUserLogonInfo, 72),
}) {}

/** Log-on as a guest. */
export class CMD_GP_AutoReg2 extends record(136, {
  dwPlazaVersion: ulong(0),
  szPassWord: char(4, 34),
  szLocalMac: char(38, 33),
  logoninfo: nested(tagUserLogonInfo, 72),
  szNickName: char(92, 33),
  cbGender: uchar(125),
  faceid: int(128),
  dwClientIP: ulong(132),
}) {}

/** Log-on through the messenger or by phone code. */
export class CMD_GP_Login3rd extends record(160, {
  szAccounts: char(0, 33),
  szToken: char(33, 33),
  szNickName: char(66, 33),
  szLocalMac: char(99, 33),
  usertype: int(132),
  logoninfo: nested(tagUserLogonInfo, 136),
  dwClientIP: ulong(156),
}) {}

export class IMServerInfo extends record(20, {
  wServerID: ushort(0),
  dwOnLineCount: ulong(4),
  dwMaxOnLineCount: ulong(8),
  dwIMServerIP: ulong(12),
  wIMPort: ushort(16),
}) {}

/** The user's data after a log-on. Tagged fields follow: names, diamonds, password digest and others. */
export class CMD_GP_LogonSuccess extends record(112, {
  cbGender: uchar(0),
  cbMember: uchar(1),
  wFaceID: ushort(2),
  dwUserID: ulong(4),
  dwGroupID: ulong(8),
  dwExperience: ulong(12),
  dwUserRight: ulong(16),
  dwMasterRight: ulong(20),
  dwUserFaceServerAddr: ulong(24),
  wUserFaceServerPort: ushort(28),
  usertype: int(32),
  iGold: longlong(40),
  iBeauty: long(48),
  gametime: ulong(52),
  cbFaceEnable: uchar(56),
  dbMemberOverTime: double(64),
  serverinfo: nested(IMServerInfo, 72, 40),
}) {}

/** A refused log-on, or a message of the bank. The text may be cut short. */
export class CMD_GP_LogonError extends record(132, {
  lErrorCode: long(0),
  szErrorDescribe: char(4, 128),
}) {}

export class CMD_GP_RespVersion extends record(8, {
  maxver: int(0),
  minver: int(4),
}) {}

/** Asks for the gold carried (kind 1) or in the bank (kind 0); the answer has the same form. */
export class CMD_GP_AskGold extends record(16, {
  dwUserID: ulong(0),
  wKindID: ushort(4),
  lGold: longlong(8),
}) {}

/** Moves gold between the user and the bank. */
export class CMD_GP_TranGameGold extends record(112, {
  dwUserID: ulong(0),
  wKindID: ushort(4),
  wToKindID: ushort(6),
  lGold: longlong(8),
  szPassWord1: char(16, 33),
  szPassWord2: char(49, 33),
  szLocalMac: char(82, 20),
  dwClientIP: ulong(104),
}) {}

/** The new amounts at source and destination. */
export class CMD_GP_TranGameGoldR extends record(24, {
  wKindID: ushort(0),
  wToKindID: ushort(2),
  lGold1: longlong(8),
  lGold2: longlong(16),
}) {}
