import { bool, char, int, long, nested, record, uchar, ulong, ushort } from '../record';
import { tagUserLogonInfo } from './client';

/** A game kind in the log-on server's list. */
export class tagGameKind extends record(84, {
  wSortID: ushort(0),
  wTypeID: ushort(2),
  wKindID: ushort(4),
  dwMaxVersion: ulong(8),
  dwOnLineCount: ulong(12),
  szKindName: char(16, 32),
  szProcessName: char(48, 32),
  bChangScoreEnable: bool(80),
  wTax: ushort(82),
}) {}

/** The client versions that a game kind admits. */
export class tagGameKindEx extends record(32, {
  wKindID: ushort(0),
  maxversion: int(4),
  minversion: int(8),
  logoninfo: nested(tagUserLogonInfo, 12),
}) {}

/** A room in the log-on server's list. */
export class tagGameServer extends record(64, {
  wSortID: ushort(0),
  wKindID: ushort(2),
  wServerID: ushort(4),
  wStationID: ushort(6),
  wServerPort: ushort(8),
  dwServerAddr: ulong(12),
  dwOnLineCount: ulong(16),
  szServerName: char(20, 32),
  cbRoomMode: uchar(52),
  dwVideoServerAddr: ulong(56),
  wVideoServerPort: ushort(60),
  wRoomGenre: ushort(62),
}) {}

/** Limits and rule text of a room. Score has its largest value first, the others have it last. */
export class tagGameServerEx extends record(324, {
  wKindID: ushort(0),
  wServerID: ushort(2),
  dwGameLimitMask: ulong(4),
  lScoreMost: long(8),
  lScoreLeast: long(12),
  lGoldLeast: long(16),
  lGoldMost: long(20),
  lBeautyLeast: long(24),
  lBeautyMost: long(28),
  szAddr: char(32, 32),
  nRuleLen: int(64),
  szRule: char(68, 256),
}) {}

/** Room modes. */
export const ROOMMODE_NORMAL = 0;
export const ROOMMODE_AUTOJOIN = 1;
export const ROOMMODE_100 = 2;
export const ROOMMODE_FRIEND = 3;
export const ROOMMODE_NOCHEAT = 4;
export const ROOMMODE_MATCH = 5;

/** Room genre bits. */
export const GAME_GENRE_SCORE = 1;
export const GAME_GENRE_GOLD = 2;
export const GAME_GENRE_MATCH = 4;
export const GAME_GENRE_EDUCATE = 8;
export const GAME_GENRE_SCGOLD = 16;
