import { int, longlong, nested, record, uchar, ulong, ushort } from '../../base/record';
import { actionPower, meldsOfChair, openHand, openHands, ownHand, readyHints } from '../../mahjong/messages';
import { INVALID_BYTECHAIR, JiaoInfo2 } from '../../mahjong/tableRecords';
import { GAME_PLAYER, MAH_COMBO_COUNT, MAH_HAND_COUNT, MAH_TAN_COUNT } from './sizes';

export * from '../../mahjong/messages';
export { GAME_PLAYER } from './sizes';
export * from './subIds';

export const KIND_ID = 205;

export class CMD_S_PlayStyle extends record(4, { nPlayStyle: int(0) }) {}
export class CMD_S_PlayingUser extends record(3, { bPlaying: uchar(0, GAME_PLAYER) }) {}
export class CMD_S_UserStatus extends record(12, { dwUserStatus: ulong(0, 4 * GAME_PLAYER) }) {}

export class CMD_S_HandMah extends ownHand(MAH_HAND_COUNT) {}
export class CMD_S_MingMah extends openHands(GAME_PLAYER, MAH_HAND_COUNT) {}
export class CMD_S_MingMah2 extends openHand(MAH_HAND_COUNT) {}
/** A winner's hand; the winning tile is the last. */
export class CMD_S_HuMah extends openHand(MAH_HAND_COUNT) {}
/** A hand that is shown open to all players for some seconds. */
export class CMD_S_WFMah extends record(20, {
  bMah: uchar(0, MAH_HAND_COUNT),
  nCount: uchar(17),
  nChair: uchar(18),
  nSec: uchar(19),
}) {}

export class CMD_S_ComboMah extends meldsOfChair(MAH_COMBO_COUNT) {}
export class CMD_S_ComboMah2 extends meldsOfChair(MAH_COMBO_COUNT) {}

/** Laid-out tiles, in both directions. A player who declines sends a count of 0. */
export class CMD_TanMah extends record(22, {
  nChair: uchar(0),
  nCount: uchar(1),
  bMah: uchar(2, MAH_TAN_COUNT),
}) {}
/** A tile that a player wants to lay out. Others can claim it first. */
export class CMD_S_WaitTanMah extends record(2, { bMah: uchar(0), nChair: uchar(1) }) {}

export class CMD_S_ActionPower extends actionPower(MAH_COMBO_COUNT, MAH_HAND_COUNT) {}
/** For laid-out sets `bMah` tells which: 3 dragons, 4 winds, 7 both. */
export class CMD_S_ActionType extends record(6, {
  nChair: uchar(0),
  dwActionType: ulong(1),
  bMah: uchar(5),
}) {}

export class CMD_S_JiaoInfo extends readyHints(MAH_HAND_COUNT) {}

/** For each discard that leaves the hand ready, the tiles that it then wins on. */
export class CMD_S_JiaoInfo2 extends record(341, {
  nJiao: uchar(0),
  bMah: uchar(1, MAH_HAND_COUNT),
  nTingCount: uchar(18, MAH_HAND_COUNT),
  sJiaoInfo2: nested(JiaoInfo2, 35, 18 * MAH_HAND_COUNT),
}) {
  reset() {
    this.nJiao = 0;
    this.bMah.fill(0);
    this.nTingCount.fill(0);
    for (const info of this.sJiaoInfo2) info.reset();
  }
}

export class CMD_S_HuState extends record(3, { bHu: uchar(0, GAME_PLAYER) }) {}
export class CMD_S_WinLose extends record(28, { llWinLose: longlong(0, 8 * GAME_PLAYER), type: int(24) }) {}

export class CMD_S_GameEnd extends record(88, {
  nWinLoseGold: longlong(0, 8 * GAME_PLAYER),
  dwHuType: longlong(24, 8 * GAME_PLAYER),
  nFanNum: int(48, 4 * GAME_PLAYER),
  nLeiNum: int(60, 4 * GAME_PLAYER),
  nJiangLiNum: int(72, 4 * GAME_PLAYER),
  nBanker: uchar(84),
  nLoser: uchar(85),
  nChouZhuang: ushort(86),
}) {
  constructor() {
    super();
    this.reset();
  }

  reset() {
    this.nBanker = this.nLoser = INVALID_BYTECHAIR;
  }
}
export class CMD_S_GameEnd2 extends record(0, {}) {}
/** The end of a friend table: the result of each chair, and the number of the game. */
export class CMD_S_GameEnd3 extends record(16, { nWinLose: int(0, 4 * GAME_PLAYER), nTime: int(12) }) {}

export class CMD_C_ReqHuLog extends record(1, { bType: uchar(0) }) {}
