import { char, int, record, uchar } from '../../base/record';

export const KIND_ID = 314;
/** Each player has a machine of their own. */
export const GAME_PLAYER = 1;

/** Ways to twist. The tables of the configuration have a row for each. */
export enum CheckBoxEnum {
  CheckBoxLuck = 1,
  CheckBoxBoss = 2,
  CheckBoxTuHao = 3,
  CheckCount = 4,
}

export enum AwardTypeEnum {
  Award_Gold = 1,
  Award_Gift = 2,
  Award_Vip = 3,
  Award_Diamond = 4,
  Award_Count = 5,
}

export const SUB_S_GAME_CONFIG = 1;
export const SUB_S_GAME_AWARD = 2;
export const SUB_S_GAME_AWARD_INFO = 3;
export const SUB_S_LUCK_LEFT_TIME = 4;
export const SUB_S_LUCK_PLAY = 5;
/** Asks for a twist; the server sends the same id when it may begin. */
export const SUB_C_PLAY_NIU_YI_NIU = 106;
/** Tells the server that the ball has fallen, so that the prize can be shown. */
export const SUB_C_PLAY_ANI_STOP = 107;

export const SLOTS = 15;
const MODES = CheckBoxEnum.CheckCount - 1;

export class struct_game_config extends record(384, {
  awardConfig: int(0, 4 * SLOTS * MODES, SLOTS),
  awardType: int(180, 4 * SLOTS * MODES, SLOTS),
  /** Slots in use. */
  awardCnt: int(360, 4 * MODES),
  bossCharge: int(372),
  tuHaoCharge: int(376),
  luckTime: int(380),
}) {}

export class struct_game_award extends record(16, {
  int_chair_id: int(0),
  award: int(4),
  awardType: int(8),
  awardLevel: int(12),
}) {}

/** A line of the history. */
export class struct_award_info extends record(189, {
  /** Set for a prize from before the player came in. */
  bool_enter: uchar(0),
  szAwardInfoTime: char(1, 60),
  szAwardInfo: char(61, 128),
}) {}

/** Seconds until a twist is free again. */
export class struct_luck_left_time extends record(4, { int_left_time: int(0) }) {}

export class struct_luck_play extends record(9, {
  int_chair_id: int(0),
  check_type: int(4),
  /** Whether the player has to wait. */
  bool_check: uchar(8),
}) {}

/** The mode of the twist, and the chair. */
export class struct_play_niu extends record(8, { play_level: int(0), int_chair_id: int(4) }) {}

export class struct_ani_stop extends record(4, { int_chair_id: int(0) }) {}

export class CMD_S_StatusFree extends record(129, { nLen: uchar(0), szRoomInfo: char(1, 128) }) {}
export class CMD_S_StatusPlay extends record(129, { nLen: uchar(0), szRoomInfo: char(1, 128) }) {}
