import { int, longlong, record, uchar, ulong, ushort } from '../../base/record';
import { actionPower, meldsOfChair, openHand, openHands, ownHand, readyHints } from '../../mahjong/messages';
import { INVALID_BYTECHAIR } from '../../mahjong/tableRecords';
import { GAME_PLAYER, MAH_COMBO_COUNT, MAH_HAND_COUNT, MAH_HUA_COUNT, MAH_MA_COUNT } from './sizes';

export * from '../../mahjong/messages';
export { GAME_PLAYER } from './sizes';
export * from './subIds';

export const KIND_ID = 212;

/** Which throw of the dice a player is asked for. */
export enum POWER {
  DICE1,
  DICE2,
}

const perChair = uchar(0, GAME_PLAYER);

export class CMD_S_PlayingChairs extends record(4, { playing: perChair }) {}
export class CMD_S_UserStatus extends record(16, { dwUserStatus: ulong(0, 4 * GAME_PLAYER) }) {}
export class CMD_S_Direction extends record(4, { bDir: perChair }) {}

/** Asks a player to throw the dice. The player sends it back. */
export class CMD_Dice_Power extends record(1, { nPower: uchar(0) }) {}
export class CMD_S_Take_First extends record(1, { nCount: uchar(0) }) {}
/** The wild tile, and the position in the wall of the tile that was turned over for it. */
export class CMD_S_OpenMah extends record(2, { nPos: uchar(0), bMah: uchar(1) }) {}
export class CMD_S_FanPaiMah extends record(2, { nChair: uchar(0), bMah: uchar(1) }) {}

export class CMD_S_HandMah extends ownHand(MAH_HAND_COUNT) {}
export class CMD_S_MingMah extends openHands(GAME_PLAYER, MAH_HAND_COUNT) {}
export class CMD_S_MingMah_Replay extends openHand(MAH_HAND_COUNT) {}
/** A winner's hand; the winning tile is the last. */
export class CMD_S_HuMah extends openHand(MAH_HAND_COUNT) {}

export class CMD_S_ComboMah extends meldsOfChair(MAH_COMBO_COUNT) {}
export class CMD_S_ComboMah2 extends meldsOfChair(MAH_COMBO_COUNT) {}

export class CMD_S_HuaMah extends record(38, {
  bBuHuaChair: uchar(0),
  bHuaMah: uchar(1, GAME_PLAYER * MAH_HUA_COUNT, MAH_HUA_COUNT),
  bHuaCount: uchar(33, GAME_PLAYER),
  bPlayAnim: uchar(37),
}) {}

export class CMD_Do_Mah extends record(1, { nChair: uchar(0) }) {}
export class CMD_Do_Mah_Ok extends record(16, {
  nChair: uchar(0),
  bMah: uchar(1, MAH_HAND_COUNT),
  nCount: uchar(15),
}) {}

export class CMD_S_ActionPower extends actionPower(MAH_COMBO_COUNT, MAH_HAND_COUNT) {}
/** An action. The message has a byte for its tile, which stays empty. */
export class CMD_S_ActionType extends record(
  6,
  { nChair: uchar(0), dwActionType: ulong(1), bMah: ulong(5) },
  { fieldCount: 2 },
) {}

export class CMD_S_JiaoInfo extends readyHints(MAH_HAND_COUNT) {}

export class CMD_S_HuState extends record(4, { bHu: perChair }) {}
export class CMD_S_WinLose extends record(65, {
  llWinLose: longlong(0, 8 * GAME_PLAYER),
  type: uchar(32),
  nHuType: longlong(33, 8 * GAME_PLAYER),
}) {}

/** The bonus horses of each player, and which of them win. */
export class CMD_MaiMa_Mah extends record(84, {
  bMah: uchar(0, GAME_PLAYER * MAH_MA_COUNT, MAH_MA_COUNT),
  bWin: uchar(40, GAME_PLAYER * MAH_MA_COUNT, MAH_MA_COUNT),
  nCount: uchar(80, GAME_PLAYER),
}) {}

export class CMD_S_GameEnd extends record(180, {
  nWinLoseGold: longlong(0, 8 * GAME_PLAYER),
  dwHuType: longlong(32, 8 * GAME_PLAYER),
  nFanNum: int(64, 4 * GAME_PLAYER),
  nBanker: uchar(80),
  nLoser: uchar(81),
  nLiuJu: ushort(82),
  nHuScore: longlong(84, 8 * GAME_PLAYER),
  nSumScore: longlong(116, 8 * GAME_PLAYER),
  nGangScore: int(148, 4 * GAME_PLAYER),
  nMaScore: int(164, 4 * GAME_PLAYER),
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
/**
 * The end of a friend table: the result of each chair, the number of the game, and whether the
 * bill opens at once.
 */
export class CMD_S_GameEnd3 extends record(24, {
  nWinLose: int(0, 4 * GAME_PLAYER),
  nTime: int(16),
  nReason: int(20),
}) {}
