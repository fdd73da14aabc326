import type { WireRecord } from '../../base/record';
import type { RecordType } from '../../base/socket/bodies';
import type { ComboMah } from '../tableRecords';
import type { ClaimBits } from '../widgets/ClaimPanel';
import type { Bill } from '../widgets/Settlement';

type Type<Fields> = RecordType<WireRecord & Fields>;

/** One player's hand, as everybody may see it. */
export interface OpenHand {
  bMah: number[];
  nCount: number;
  nChair: number;
}

/** What every mahjong game tells under the same ids, with bits and sizes of its own. */
export interface MahjongProtocol {
  bits: ClaimBits & {
    AT_NONE: number;
    AT_QCHOW: number;
    AT_ZCHOW: number;
    AT_HCHOW: number;
  };
  /** The words that actions are announced with. */
  words: Readonly<Record<number, string>>;

  HandMah: Type<{ nCount: number; bMah: number[] }>;
  ComboMah: Type<{ bMah: ComboMah[]; nCount: number; nChair: number }>;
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
