import { int, long, nested, record, uchar, ulong, ushort } from '../../base/record';
import { finalResults, handCounts, trustees } from '../../cards/landlord/messages';

export * from '../../cards/landlord/messages';

export const KIND_ID = 110;
export const GAME_PLAYER = 2;
export const PLAY_GENNERAL_RULE = 10;
export const PLAY_MI_YI_RULE = 11;

export const SUB_S_JIAO_LAND = 103;
export const SUB_S_QIANG_LAND = 104;

export const SUB_C_JIAO_LAND = 1;
export const SUB_C_QIANG_LAND = 2;

/**
 * The state while the landlord is chosen. `wGameStatus` is the message id of the current step: calling or
 * grabbing.
 */
export class CMD_S_StatusScore extends record(46, {
  wCurrentUser: ushort(0),
  wGameStatus: ushort(2),
  bCardData: uchar(4, 20 * GAME_PLAYER, 20),
  bCardCount: uchar(44, GAME_PLAYER),
}) {}

export class CMD_S_StatusPlay extends record(54, {
  wLandUser: ushort(0),
  wLastOutUser: ushort(2),
  wCurrentUser: ushort(4),
  bBackCard: uchar(6, 3),
  bCardData: uchar(9, 20),
  bCardCount: uchar(29, GAME_PLAYER),
  bTurnCardCount: uchar(31),
  bTurnCardData: uchar(32, 20),
  bIsPassCard: uchar(52, GAME_PLAYER),
}) {}

export class CMD_S_SendCard extends record(39, {
  bReStart: uchar(0),
  wCurrentUser: ushort(1),
  bCardData: uchar(3, 17 * GAME_PLAYER, 17),
  bCardCount: uchar(37, GAME_PLAYER),
}) {}

/** An answer to calling. Without a next player the caller is the landlord, and gets the bottom cards. */
export class CMD_S_JiaoLand extends record(24, {
  bJiaoLand: uchar(0),
  bActionUser: uchar(1),
  bCurrentUser: uchar(2),
  bHandCardData: uchar(3, 20),
  bHandCardCount: uchar(23),
}) {}
export class CMD_C_JiaoLand extends record(1, { bJiaoLand: uchar(0) }) {}

export class CMD_S_QiangLand extends record(26, {
  bQiangLand: uchar(0),
  bQiangCount: uchar(1),
  bActionUser: uchar(2),
  bCurrentUser: uchar(3),
  bBankerUser: uchar(4),
  bHandCardData: uchar(5, 20),
  bHandCardCount: uchar(25),
}) {}
export class CMD_C_QiangLand extends record(1, { bQiangLand: uchar(0) }) {}

/** The marked card of the deal, whose holder is asked first. */
export class CMD_S_FirstActionData extends record(3, { bFirstActionUser: uchar(0), bRandCard: ushort(1) }) {}

/** The multiple of the hand, and the number of cards that the landlord concedes to the farmer. */
export class CMD_S_GameMulInfo extends record(5, { dwMultiple: ulong(0), bBenefitCardCount: uchar(4) }) {}

/** The factors of the multiple. */
export class DetailGameMul extends record(16, {
  qiangBank: int(0),
  backCard: int(4),
  bomb: int(8),
  spring: int(12),
}) {}
export class CMD_S_DetailGameMul extends record(16, { detailGameMul: nested(DetailGameMul, 0) }) {}

export class CMD_S_HandCardCount extends handCounts(GAME_PLAYER) {}
export class CMD_S_TuoGuan extends trustees(GAME_PLAYER) {}

/** The remaining cards, one hand after another, followed by the nine that were not dealt. */
export class CMD_S_GameEnd extends record(64, {
  lGameTax: long(0),
  lGameScore: long(4, 4 * GAME_PLAYER),
  bCardCount: uchar(12, GAME_PLAYER),
  bCardData: uchar(14, 46),
  wSpring: ushort(60),
  wBomb: ushort(62),
}) {}
export class CMD_S_GameEnd2 extends finalResults(GAME_PLAYER) {}
