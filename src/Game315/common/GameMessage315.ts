import { char, int, longlong, record, uchar } from '../../base/record';

export const KIND_ID = 315;
export const GAME_PLAYER = 3;
export const HOLES = 10;
/** Tiles of a set. */
export const SET_SIZE = 4;

export enum MalletEnum {
  MalletOne = 1,
  MalletTwo,
  MalletThree,
  MalletFour,
  MalletFive,
  EnumCount,
}
export const MALLETS = MalletEnum.EnumCount - 1;

export enum ZodiacEnum {
  Zodiac_Shu,
  Zodiac_Niu,
  Zodiac_Hu,
  Zodiac_Tu,
  Zodiac_Long,
  Zodiac_She,
  Zodiac_Ma,
  Zodiac_Yamg,
  Zodiac_Hou,
  Zodiac_Ji,
  Zodiac_Gou,
  Zodiac_Zhu,
  Zodiac_count,
}

export const SUB_S_GAME_CONFIG = 1;
export const SUB_S_GAME_TOTAL_DATA = 2;
export const SUB_S_GAME_REFLSH_ONE_DATA = 3;
export const SUB_S_GAME_HIT_ANI = 4;
export const SUB_S_GAME_MAH_DATA = 5;
export const SUB_S_GAME_AWARD_DATA = 6;

/** A hit: sent by the user, and by the server for all players. */
export const SUB_C_GAME_HIT_MARK = 106;
export const SUB_C_OPEN_CHEST_AWARD = 107;
export const SUB_C_DOWN_DATA = 108;
export const SUB_C_CHANGE_CHUIZI = 109;

const snapshot = { nLen: uchar(0), szRoomInfo: char(1, 128) };
export class CMD_S_StatusFree extends record(129, snapshot) {}
export class CMD_S_StatusPlay extends record(129, snapshot) {}

export class struct_game_config extends record(120, {
  /** Gold for one hit, by mallet. */
  int_Mallet_value: int(0, 4 * MALLETS),
  int_ani_mul: int(20, 4 * ZodiacEnum.Zodiac_count),
  /** Seconds. */
  int_stand_time: int(68, 4 * ZodiacEnum.Zodiac_count),
  int_aim_time: int(116),
}) {}

/** The animal in each hole. */
export class struct_game_total_data extends record(41, {
  bool_first_start: uchar(0),
  int_total_data: int(1, 4 * HOLES),
}) {}

/** When a new animal comes into its hole. */
export enum RefreshType {
  AtOnce = 1,
  /** After the present animal has gone down. */
  After = 2,
}

export class struct_game_reflsh_one_data extends record(9, {
  int_index: int(0),
  int_reflash_data: int(4),
  type: uchar(8),
}) {}

export class struct_game_hit_ani extends record(20, {
  int_chair_id: int(0),
  int_index: int(4),
  int_mark_id: int(8),
  int_gold: int(12),
  int_mallet_type: int(16),
}) {}

/** The user's tiles: a set for each mallet. */
export class struct_game_mah_data extends record(46, {
  nCount: int(0, 4 * MALLETS),
  bMah: uchar(20, SET_SIZE * MALLETS, SET_SIZE),
  /** The hole in which the newest tile was found. */
  nIndex: int(40),
  isAni: uchar(44),
  nFlag: uchar(45),
}) {}

export class struct_game_award_data extends record(13, {
  /** 0 if the set wins nothing. */
  nAwardMul: int(0),
  nAwardGold: longlong(4),
  nFlag: uchar(12),
}) {}

/** A hit. In this message the animal comes before the hole. */
export class struct_game_hit_mark extends record(16, {
  int_chair_id: int(0),
  int_mark_id: int(4),
  int_index: int(8),
  int_MalletType: int(12),
}) {}

export class struct_chest_award extends record(8, { int_chair_id: int(0), int_mallet_type: int(4) }) {}
export class struct_down_data extends record(12, {
  int_chair_id: int(0),
  int_index: int(4),
  int_down_data: int(8),
}) {}
export class struct_change_chuizi extends record(8, { int_chair_id: int(0), int_chuizi_style: int(4) }) {}
