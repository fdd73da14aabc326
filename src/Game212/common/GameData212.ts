export { ComboMahFlag, IS_VALID_COMBOFLAG } from '../../mahjong/melds';
export { INVALID_MAH, LIE_MAH_BACK, STAND_MAH_BLANK } from '../../mahjong/tiles';

/** What a hand was won by; the bits of a hand's type. */
export enum HuType {
  HT_HU_NULL = 0,
  HT_HU_PINGHU = 1,
  HT_HU_HAIDI = 2,
  HT_HU_QIANGGANG = 16384,
  HT_HU_TIANHU = 1 << 24,
  HT_HU_DIHU = 1 << 25,
}
