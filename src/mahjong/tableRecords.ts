import { int, record, uchar } from '../base/record';

export const INVALID_BYTECHAIR = 255;
/** Winning tiles that are listed for one discard. */
export const MAX_JIAO_CNT = 9;

/** Tiles that lie open on the table as one set. */
export class ComboMah extends record(10, {
  enFlag: int(0),
  nCount: uchar(4),
  bMahs: uchar(5, 4),
  nFrom: uchar(9),
}) {
  reset() {
    this.enFlag = this.nCount = this.nFrom = 0;
    this.bMahs.fill(0);
  }
}

/** The tiles that win after one discard, and how many of each are still unseen. */
export class JiaoInfo2 extends record(2 * MAX_JIAO_CNT, {
  leftcnt: uchar(0, MAX_JIAO_CNT),
  tingmah: uchar(MAX_JIAO_CNT, MAX_JIAO_CNT),
}) {
  reset() {
    this.leftcnt.fill(0);
    this.tingmah.fill(0);
  }
}

const noTiles = () => Array<number>(MAX_JIAO_CNT).fill(0);

export class JiaoInfo {
  tingcnt!: number;
  fan!: number[];
  leftcnt!: number[];
  tingmah!: number[];
  jiaomah!: number[];
  jiaocnt!: number;

  constructor() {
    this.reset();
  }

  reset() {
    this.tingcnt = this.jiaocnt = 0;
    this.fan = noTiles();
    this.leftcnt = noTiles();
    this.tingmah = noTiles();
    this.jiaomah = noTiles();
  }
}

export class MissionInfo {
  dwFanType!: number;
  nFanTypeGift!: number;
  nFanCount!: number;
  nFanCountGift!: number;
  nMahType!: number;
  nMahTypeGift!: number;

  constructor() {
    this.reset();
  }

  reset() {
    this.dwFanType = this.nFanTypeGift = this.nFanCount = 0;
    this.nFanCountGift = this.nMahType = this.nMahTypeGift = 0;
  }
}

/** What a hand's three missions pay. */
export class MissionInfo2 {
  nTSJGift = 0;
  nZAGGift = 0;
  nTQXGift = 0;
}
