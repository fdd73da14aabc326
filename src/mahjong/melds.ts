export enum ComboMahFlag {
  CMF_NONE,
  /** Chows: the claimed tile is the lowest, the middle, the highest of the three. */
  CMF_QCHOW,
  CMF_ZCHOW,
  CMF_HCHOW,
  CMF_PUNG,
  /** Kongs: onto a discard, all four from the hand, the fourth added to a pung. */
  CMF_MKONG,
  CMF_AKONG,
  CMF_BKONG,
  CMF_SHAO,
}

/** Places of a meld on the screen: three, and the one for the fourth tile of a kong. */
export const PLACES_OF_MELD = 4;

/** What the rules read of a meld on the table. */
export interface Meld {
  enFlag: number;
  bMahs: ArrayLike<number>;
}

const { CMF_QCHOW, CMF_HCHOW, CMF_PUNG, CMF_MKONG, CMF_AKONG, CMF_BKONG } = ComboMahFlag;

export const IS_VALID_COMBOFLAG = (flag: number) => flag >= CMF_QCHOW && flag <= CMF_BKONG;
export const isChow = ({ enFlag }: Meld) => enFlag >= CMF_QCHOW && enFlag <= CMF_HCHOW;
/** A kong is a pung too. */
export const isPung = ({ enFlag }: Meld) => enFlag >= CMF_PUNG && enFlag <= CMF_BKONG;
export const isConcealedKong = ({ enFlag }: Meld) => enFlag === CMF_AKONG;
export const isExposedKong = ({ enFlag }: Meld) => enFlag === CMF_MKONG || enFlag === CMF_BKONG;
