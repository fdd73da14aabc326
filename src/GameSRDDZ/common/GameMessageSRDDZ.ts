import { int, long, longlong, nested, record, uchar, ulong, ushort } from '../../base/record';
import { finalResults, handCounts, trustees } from '../../cards/landlord/messages';

export * from '../../cards/landlord/messages';

export const KIND_ID = 102;
export const GAME_PLAYER = 3;

export const SUB_S_JIAO_FEN = 103;
export const SUB_S_JIA_BEI = 104;
export const SUB_S_LA = 106;

export const SUB_C_JIAO_FEN = 1;
export const SUB_C_JIA_BEI = 2;

/**
 * The state while the landlord is chosen. `wGameStages` is the message id of the current step: bidding or
 * doubling.
 */
export class CMD_S_StatusScore extends record(40, {
  wCurrentUser: ushort(0),
  dwGameMultiple: ulong(2, 4 * GAME_PLAYER),
  wGameStages: ushort(14),
  bCardData: uchar(16, 20),
  bCardCount: uchar(36),
  wLandUser: ushort(37),
  bMaxFen: uchar(39),
}) {}

export class CMD_S_StatusPlay extends record(68, {
  wLandUser: ushort(0),
  wLastOutUser: ushort(2),
  wCurrentUser: ushort(4),
  dwGameMultiple: ulong(6, 4 * GAME_PLAYER),
  bBackCard: uchar(18, 3),
  bCardData: uchar(21, 20),
  bCardCount: uchar(41, GAME_PLAYER),
  bTurnCardCount: uchar(44),
  bTurnCardData: uchar(45, 20),
  bIsPassCard: uchar(65, GAME_PLAYER),
}) {}

/** The dealt hand of 17 cards. The last place stays empty. */
export class CMD_S_SendCard extends record(22, {
  bReStart: uchar(0),
  wCurrentUser: ushort(1),
  bCardData: uchar(3, 18),
  bCardCount: uchar(21),
}) {}

/** A bid. With the last one `bNextAction` is the next step, and the landlord gets the bottom cards. */
export class CMD_S_JiaoFen extends record(27, {
  bJiaoFen: uchar(0),
  bActionUser: uchar(1),
  bCurrentUser: uchar(2),
  bMaxFen: uchar(3),
  bNextAction: uchar(4),
  bBankerUser: uchar(5),
  bHandCardData: uchar(6, 20),
  bHandCardCount: uchar(26),
}) {}
export class CMD_C_JiaoFen extends record(1, { bJiaoFen: uchar(0) }) {}

export class CMD_S_JiaBei extends record(3, {
  bJiaBei: uchar(0),
  bActionUser: uchar(1),
  bCurrentUser: uchar(2),
}) {}
export class CMD_C_JiaBei extends record(1, { bJiaBei: uchar(0) }) {}

export class CMD_S_GameMulInfo extends record(6, {
  dwMultiple: ulong(0),
  MulChair: uchar(4),
  bShow: uchar(5),
}) {}

/** The factors of a chair's multiple. */
export class DetailGameMul extends record(16, {
  jiaoFen: int(0),
  jiaBei: int(4),
  bomb: int(8),
  spring: int(12),
}) {}
export class CMD_S_DetailGameMul extends record(48, { detailGameMul: nested(DetailGameMul, 0, 48) }) {}

export class CMD_S_HandCardCount extends handCounts(GAME_PLAYER) {}
export class CMD_S_TuoGuan extends trustees(GAME_PLAYER) {}
export class CMD_S_ZhuaDaoStatus extends record(6, {
  bIsMustZhuaLand: uchar(0),
  bIsMustDao: uchar(1),
  wRersver: int(2),
}) {}

/** The remaining cards, one hand after another. */
export class CMD_S_GameEnd extends record(89, {
  lGameTax: long(0),
  lGameScore: longlong(4, 8 * GAME_PLAYER),
  bCardCount: uchar(28, GAME_PLAYER),
  bCardData: uchar(31, 54),
  wSpring: ushort(85),
  wBomb: ushort(87),
}) {}
export class CMD_S_GameEnd2 extends finalResults(GAME_PLAYER) {}
