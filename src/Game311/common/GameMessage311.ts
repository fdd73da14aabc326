import { float, int, record } from '../../base/record';
import { FireLevel, FishType } from './GameDefine311';

export const KIND_ID = 311;
const KINDS = FishType.FT_COUNT - 1;
const LEVELS = FireLevel.FL_COUNT - 1;

export const SUB_S_GAMESTART = 1;
export const SUB_S_BASEPOINT = 2;
export const SUB_S_GAME_CONFIG = 3;
export const SUB_S_GAME_CONFIG_2 = 4;
export const SUB_S_STAGE_INFO = 5;
export const SUB_S_STAGE_CATCH_FISH_CNT = 6;
export const SUB_S_FISH_INFO = 7;
export const SUB_S_GIFT_FISH_INFO = 8;
export const SUB_S_CATCH_FISH = 9;
export const SUB_S_SUB_SCORE = 10;
export const SUB_S_USER_FIRE = 11;
export const SUB_S_USER_FIRE_2 = 12;
export const SUB_S_BULLET_INFO = 13;
export const SUB_S_BOSS_BLOOD_INFO = 14;
export const SUB_S_HINT_BOSS_COMING = 15;
export const SUB_S_AIM_ACTION = 16;

/** These ids are above those that all games use for phrases and emotions. */
export const SUB_C_USER_FIRE = 111;
export const SUB_C_USER_FIRE_2 = 112;
export const SUB_C_CATCH_FISH = 113;
export const SUB_C_BULLET_OPERATE = 114;
export const SUB_C_AIM_ACTION = 115;
export const SUB_C_BOSS_TRACE_FINISH = 116;

/** The state of the table. The pond itself follows in messages of its own. */
export class CMD_S_Status extends record(4, { wBasePoint: int(0) }) {}

/** The factor for the scores of all later messages. */
export class CMD_S_BasePoint extends record(4, { wBasePoint: int(0) }) {}

export class CMD_S_GameConfig extends record(36 + 4 * (2 * KINDS + LEVELS), {
  nAddSecond: int(0),
  /** Automatic shots a second. */
  nAutoFireTimes: int(4),
  nShowBar: int(8),
  /** Parts of a boss's way in hundredths: coming, staying, going. */
  nMove1TimePer: int(12),
  nStayTimePer: int(16),
  nMove2TimePer: int(20),
  nBossStartMul: int(24),
  nBossAddMul: int(28),
  nBulletSpeed: int(32),
  /** Gold for one shot, by level. */
  nBulletScore: int(36, 4 * LEVELS),
  nFishMoveTime: int(36 + 4 * LEVELS, 4 * KINDS),
  nFishMul: int(36 + 4 * (LEVELS + KINDS), 4 * KINDS),
}) {}

export class CMD_S_GameConfig_2 extends record(12, {
  /** Seconds. */
  nAimKeepTime: int(0),
  /** Seconds for which the gift carp swims. */
  nFlag0: int(4),
  /** Milliseconds between two taps within which the second one is ignored. */
  nFlag1: int(8),
}) {}

export class CMD_S_StageInfo extends record(12, {
  stage_id: int(0),
  need_fish_num: int(4),
  /** Seconds until the boss comes even without enough fish; 0 if the server does not tell. */
  left_time: int(8),
}) {}
export class CMD_S_CatchFishCnt extends record(8, { catch_fish_cnt: int(0), show_warning: int(4) }) {}

/** A new fish. `nPointIndex` names rows or columns of the pond, `nRunTime` is in seconds. */
export class CMD_S_FishInfo extends record(40, {
  nFishID: int(0),
  fishType: int(4),
  traceType: int(8),
  /** 1 if it comes from the right or from above. */
  nDirection: int(12),
  nPointIndex: int(16, 4 * 4),
  nRunTime: int(32),
  nbBoodPer: int(36),
}) {}

export class CMD_S_GiftFishInfo extends record(36, {
  nFishID: int(0),
  fishType: int(4),
  nGiftNum: int(8),
  nDirection: int(12),
  nPointIndex: int(16, 4 * 4),
  nRunTime: int(32),
}) {}

/** A catch that was paid. A boss may swim on after it. */
export class CMD_S_CatchFish extends record(20, {
  chair_id: int(0),
  fish_id: int(4),
  show_dead: int(8),
  boss_mul: int(12),
  add_score: int(16),
}) {}

/** The change of a seat's gold. */
export class CMD_S_Sub_Score extends record(8, { chair_id: int(0), sub_score: int(4) }) {}

const shot = { bulletLevel: int(0), chair_id: int(4), angle: float(8) };
/** A shot. `nFlag` is 1 if a message for an aimed shot goes with it. */
export class CMD_S_UserFire extends record(16, { ...shot, nFlag: int(12) }) {}
export class CMD_C_UserFire extends record(16, { ...shot, nFlag: int(12) }) {}
export class CMD_S_UserFire_2 extends record(12, { bulletLevel: int(0), chair_id: int(4), fishId: int(8) }) {}
export class CMD_C_UserFire_2 extends record(20, { ...shot, bOpenAim: int(12), fishId: int(16) }) {}

export class CMD_S_BulletInfo extends record(12, {
  chair_id: int(0),
  bulletLevel: int(4),
  bAction: int(8),
}) {}
export class CMD_C_BulletOperate extends record(8, { bulletLevel: int(0), nOperateFlag: int(4) }) {}

/** The rest of a boss, in hundredths. */
export class CMD_S_BossBloodInfo extends record(8, { fish_id: int(0), blood_per: int(4) }) {}
export class CMD_S_HintBossComing extends record(4, { boss_mul: int(0) }) {}

export class CMD_S_AimAction extends record(4, { aimActionType: int(0) }) {}
export class CMD_C_AimAcion extends record(4, { aimActionType: int(0) }) {}

/** Tells the server that a bullet of the user has hit a fish. */
export class CMD_C_CatchFish extends record(12, { bulletLevel: int(0), nFishID: int(4), fishType: int(8) }) {}
export class CMD_C_BossTraceFinish extends record(4, { fishType: int(0) }) {}
