import { char, double, long, longlong, nested, record, short, uchar, ulong, ushort } from '../record';

/** Most chairs that a table can have. */
export const MAX_CHAIR = 100;
/** Values for "at no table" and "on no chair". */
export const INVALID_TABLE = 65535;
export const INVALID_CHAIR = 65535;

/** The status of a user in the room. */
export const US_NULL = 0;
export const US_FREE = 1;
export const US_SIT = 2;
export const US_READY = 3;
export const US_LOOKON = 4;
export const US_PLAY = 5;
export const US_OFFLINE = 6;

/** The number of items that a user can hold, and the most gold to carry. The servers have the same limits. */
export const MAX_ITEM_NUM = 30;
export const MAX_USER_IN_HANDLE_GOLD = 1_000_000_000;

export class tagUserScore extends record(128, {
  lGold: longlong(0),
  lScore: long(8),
  lWinCount: long(12),
  lLostCount: long(16),
  lDrawCount: long(20),
  lFleeCount: long(24),
  lExperience: long(28),
  wMemberAddtime: ushort(32),
  sbyItemNum: short(34, 2 * MAX_ITEM_NUM),
  szMemberOverTime: double(96),
  lLessPlayerNum: long(104),
  logonattime: ulong(108),
  lBeauty: long(112),
  lJiesun: long(116),
  lRose: long(120),
}) {}

/**
 * A user who comes into the room; names follow as tagged fields. The item counts overlap the time before
 * them.
 */
export class tagUserInfoHead extends record(
  248,
  {
    wFaceID: ushort(0),
    cbGender: uchar(2),
    cbMember: uchar(3),
    dwUserID: ulong(4),
    dwGroupID: ulong(8),
    dwUserRight: ulong(12),
    dwMasterRight: ulong(16),
    wTableID: ushort(20),
    wChairID: ushort(22),
    wNetDelay: ushort(24),
    cbUserStatus: uchar(26),
    UserScoreInfo: nested(tagUserScore, 32),
    gametime: ulong(160),
    szMemberOverTime: double(168),
    byItemNum: short(174, 2 * MAX_ITEM_NUM),
    cbCameraStatus: uchar(234),
    cbFaceEnable: uchar(235),
    lBeauty: long(236),
    lRose: long(240),
  },
  { overlap: true },
) {}

/** A user, as used by the room session, the game frame and all game scenes. */
export class tagUserData extends record(144, {
  wFaceID: ushort(0),
  cbGender: uchar(2),
  cbMember: uchar(3),
  dwUserID: ulong(4),
  dwGroupID: ulong(8),
  dwUserRight: ulong(12),
  dwMasterRight: ulong(16),
  szName: char(20, 32),
  szGroupName: char(52, 32),
  lGold: longlong(88),
  lScore: long(96),
  lWinCount: long(100),
  lLostCount: long(104),
  lDrawCount: long(108),
  lFleeCount: long(112),
  lExperience: long(116),
  wTableID: ushort(120),
  wChairID: ushort(122),
  wNetDelay: ushort(124),
  cbUserStatus: uchar(126),
  cbCameraStatus: uchar(127),
  cbCompanion: uchar(128),
  cbFaceEnable: uchar(129),
  gametime: ulong(132),
  lBeauty: long(136),
  lRose: long(140),
}) {}
