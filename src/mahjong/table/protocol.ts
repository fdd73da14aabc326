/*
 * Lets the shared table code read messages whose layout differs from game to game. Each game hands
 * its module of record classes to `protocolOf`, which files them under common names beside the
 * game's claim bits and words. The parts of the table then pass these classes to `reader` and
 * handle the decoded fields without knowing the game.
 */
import type { WireRecord } from '../../base/record';
import type { RecordType } from '../../base/socket/bodies';
import type { ComboMah } from '../tableRecords';
import type { ClaimBits } from '../widgets/claims/ClaimPanel';
import type { Bill } from '../widgets/results/Settlement';

/**
 * A record class whose instances have at least these fields; a game's own class may carry more.
 */
type Type<Fields> = RecordType<WireRecord & Fields>;

/** The open hand of a player. */
export interface OpenHand {
  /**
   * May have more places than tiles, so `nCount` tells where the hand ends. For a winner, the tile
   * at `nCount - 1` is the winning one.
   */
  bMah: number[];
  nCount: number;
  nChair: number;
}

/** A game's module of messages. */
interface MessageModule {
  /**
   * Taking the types from `MahjongProtocol` keeps one definition of the fields, and a game whose
   * class lacks one fails to compile at `protocolOf`.
   */
  CMD_S_HandMah: MahjongProtocol['HandMah'];
  CMD_S_ComboMah: MahjongProtocol['ComboMah'];
  CMD_S_MingMah: MahjongProtocol['MingMah'];
  CMD_S_HuMah: MahjongProtocol['HuMah'];
  CMD_S_HuState: MahjongProtocol['HuState'];
  CMD_S_ActionType: MahjongProtocol['ActionType'];
  CMD_S_ActionPower: MahjongProtocol['ActionPower'];
  CMD_S_WinLose: MahjongProtocol['WinLose'];
  CMD_S_GameEnd: MahjongProtocol['GameEnd'];
  CMD_S_GameEnd3: MahjongProtocol['GameEnd3'];
}

/** The messages that all mahjong games share, with the bits and sizes of one game. */
export interface MahjongProtocol {
  bits: ClaimBits & {
    AT_NONE: number;
    AT_QCHOW: number;
    AT_ZCHOW: number;
    AT_HCHOW: number;
  };
  /** The words that announce actions, by the action's bit. */
  words: Readonly<Record<number, string>>;

  /**
   * Names no chair, because the hand is the user's own.
   */
  HandMah: Type<{ nCount: number; bMah: number[] }>;
  ComboMah: Type<{ bMah: ComboMah[]; nCount: number; nChair: number }>;
  /**
   * Both arrays are indexed by chair.
   */
  MingMah: Type<{ bMah: number[][]; nCount: number[] }>;
  HuMah: Type<OpenHand>;
  HuState: Type<{ bHu: number[] }>;
  ActionType: Type<{ nChair: number; dwActionType: number; bMah: number }>;
  ActionPower: Type<{
    bCanPlay: number;
    dwActionType: number;
    bKong: number[];
    nKong: number;
    bShao: number[];
    nShao: number;
    bTing: number[];
    nTing: number;
  }>;
  WinLose: Type<{ type: number }>;
  GameEnd: Type<object>;
  GameEnd3: Type<Bill>;
}

export const protocolOf = (
  messages: MessageModule,
  bits: MahjongProtocol['bits'],
  words: MahjongProtocol['words'],
): MahjongProtocol => ({
  bits,
  words,
  HandMah: messages.CMD_S_HandMah,
  ComboMah: messages.CMD_S_ComboMah,
  MingMah: messages.CMD_S_MingMah,
  HuMah: messages.CMD_S_HuMah,
  HuState: messages.CMD_S_HuState,
  ActionType: messages.CMD_S_ActionType,
  ActionPower: messages.CMD_S_ActionPower,
  WinLose: messages.CMD_S_WinLose,
  GameEnd: messages.CMD_S_GameEnd,
  GameEnd3: messages.CMD_S_GameEnd3,
});
