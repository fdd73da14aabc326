export { ComboMahFlag, IS_VALID_COMBOFLAG } from '../../mahjong/melds';
export { INVALID_MAH, LIE_MAH_BACK, STAND_MAH_BLANK } from '../../mahjong/tiles';

/** What a winning hand scores for; the bits of a hand's type. */
export enum HuType {
  HT_HU_NULL = 0,
  HT_HU_PIHU = 1,
  HT_HU_ZIMO = 2,
  HT_HU_PENGPENGHU = 4,
  HT_HU_QINGYISE = 8,
  HT_HU_DAIYAOJIU = 16,
  HT_HU_QIDUI = 32,
  HT_HU_QINGDUI = 64,
  HT_HU_JIANGDUI = 128,
  HT_HU_LONGQIDUI = 256,
  HT_HU_QINGQIDUI = 512,
  HT_HU_QINGYAOJIU = 1024,
  HT_HU_QINGLONGQIDUI = 2048,
  HT_HU_GANGSHANGHUA = 4096,
  HT_HU_GANGSHANGPAO = 8192,
  HT_HU_QIANGGANG = 16384,
  HT_HU_HU28 = 1 << 15,
  HT_HU_HU19 = 1 << 16,
  HT_HU_HUZI = 1 << 17,
  HT_HU_TIANHU = 1 << 24,
  HT_HU_DIHU = 1 << 25,
  HT_HU_RENHU = 1 << 26,
  HT_HU_TIANTING = 1 << 27,
}
