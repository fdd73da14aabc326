import type { WireRecord } from '../../../src/base/record';
import type { ComboMah } from '../../../src/mahjong/tableRecords';

type Type<Fields> = new () => WireRecord & Fields;

interface OpenHand {
  bMah: number[];
  nCount: number;
  nChair: number;
}

/** What a player may do now: whether to discard, the allowed actions as bits, and the tiles for them. */
export interface Power {
  bCanPlay: number;
  dwActionType: number;
  bKong: number[];
  nKong: number;
  bTing: number[];
  nTing: number;
}

export type PowerRecord = WireRecord & Power;

/** The tiles, sizes and messages of one mahjong game, for the code that all of them share. */
export interface MahjongKind {
  /** All tiles of the wall, and those that can complete a hand. */
  readonly tiles: readonly number[];
  readonly waits: readonly number[];
  /** Number of tiles of the banker at the start; the others have one less. */
  readonly handSize: number;
  readonly meldPlaces: number;
  readonly actions: {
    AT_NONE: number;
    AT_PENG: number;
    AT_MKONG: number;
    AT_AKONG: number;
    AT_BKONG: number;
    AT_HU: number;
    AT_TING: number;
  };
  /** The records whose size depends on the game. */
  readonly messages: {
    CMD_S_HandMah: Type<{ bMah: number[]; nCount: number }>;
    CMD_S_MingMah: Type<{ bMah: number[][]; nCount: number[] }>;
    CMD_S_HuMah: Type<OpenHand>;
    CMD_S_ComboMah: Type<{ bMah: ComboMah[]; nCount: number; nChair: number }>;
    CMD_S_ActionType: Type<{ nChair: number; dwActionType: number; bMah: number }>;
    CMD_S_ActionPower: new () => PowerRecord;
    CMD_S_HuState: Type<{ bHu: number[] }>;
  };
}
