import type { WireRecord } from '../../base/record';
import type { RecordType } from '../../base/socket/bodies';
import type { ComboMah } from '../tableRecords';
import type { ClaimBits } from '../widgets/ClaimPanel';

type Type<Fields> = RecordType<WireRecord & Fields>;

interface OpenHand {
  bMah: number[];
  nCount: number;
  nChair: number;
}

/** The messages that every mahjong game has, with ids, bits and sizes of its own. */
export interface MahjongProtocol {
  bits: ClaimBits & {
    AT_NONE: number;
    AT_QCHOW: number;
    AT_ZCHOW: number;
    AT_HCHOW: number;
    AT_TING: number;
  };
  /** Ids of what the player asks for. */
  play: number;
  action: number;
  trustee: number;
  version: number;
  /** The clock that runs while players get ready. */
  readyClock: number;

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
}
