export const MAX_PLAYER = 4;
export const MAX_FISH = 100;
export const MAX_COIN = 50;
/** Points on long fish that one check for hits can include. */
export const MAX_ADD_NODE = 64;
/** Bullets that the user can have in flight. */
export const PRESTRAIN_EACH_BULLET_CNT = 20;
/** Stands for every seat. */
export const INVALID_BYTECHAIR = 255;

/** Kinds are numbered as in the handbook; these have rules of their own. */
export enum FishType {
  FT_NULL = 0,
  FT_YINGGUANG_YU = 1,
  FT_SHIZI_YU = 15,
  FT_PANGXIE = 21,
  FT_SHUIMU = 24,
  FT_XIAOSHA_YU = 25,
  FT_JUCHI_SHARK = 28,
  FT_GOLD_SHUANGJI_SHARK = 32,
  FT_BLOOD_ZHANGYU = 33,
  FT_BLOOD_SHARK = 34,
  FT_BOSS_JINCHAN = 35,
  FT_GIFT_JINLI = 36,
  FT_COUNT = 37,
}

/** The levels of a cannon. */
export enum FireLevel {
  FL_NULL = 0,
  FL_ONE = 1,
  FL_THREE = 3,
  FL_COUNT = 8,
}

export enum TraceType {
  TRACE_BEZIER = 0,
  TRACE_LINEAR = 1,
}

export enum AimActionType {
  DO_AIM = 1,
  STOP_AIM = 2,
}

/** The step that the user asks for with the buttons beside the cannon. */
export enum LevelStep {
  DOWN = 0,
  UP = 1,
}

/**
 * The order of the nodes in the pond. Fish lie below `BULLET_Z_ORDER` and bullets do not, so the check for
 * hits tells them apart by it.
 */
export enum UIZOrder {
  FISH_Z_ORDER = 1,
  BULLET_Z_ORDER,
  CANNON_Z_ORDER,
  HEAD_Z_ORDER,
  WAIT_FLAG_Z_ORDER,
  NO_MONEY_FLAG_Z_ORDER,
  HINT_SELF_Z_ORDER,
  AIM_FLAG_ORDER,
  COIN_Z_ORDER,
  STAGE_INFO_Z_ORDER,
  BUTTON_Z_ORDER,
  BOSS_COMING_Z_ORDER,
  FISH_HELP_Z_ORDER,
  BROADCAST_Z_ORDER,
  PLAYER_INFO_ORDER,
  Z_ORDER_COUNT,
}
