/*
 * Gives each tile byte a name by taking apart the lists from `tilesOf` by position, so the order
 * of the names decides their values. `tilesOf` returns nine bytes for any type; the winds and
 * dragons take seven and the flowers eight, and the rest is dropped.
 */
import { enumMahType, tilesOf } from './tiles';

const { MT_TONG, MT_WAN, MT_SUO, MT_ZI, MT_HUA } = enumMahType;

/**
 * From 0x11 to 0x19.
 */
export const [
  MAH_TONG_YI,
  MAH_TONG_ER,
  MAH_TONG_SAN,
  MAH_TONG_SI,
  MAH_TONG_WU,
  MAH_TONG_LIU,
  MAH_TONG_QI,
  MAH_TONG_BA,
  MAH_TONG_JIU,
] = tilesOf(MT_TONG);

export const [
  MAH_WAN_YI,
  MAH_WAN_ER,
  MAH_WAN_SAN,
  MAH_WAN_SI,
  MAH_WAN_WU,
  MAH_WAN_LIU,
  MAH_WAN_QI,
  MAH_WAN_BA,
  MAH_WAN_JIU,
] = tilesOf(MT_WAN);

export const [
  MAH_SUO_YI,
  MAH_SUO_ER,
  MAH_SUO_SAN,
  MAH_SUO_SI,
  MAH_SUO_WU,
  MAH_SUO_LIU,
  MAH_SUO_QI,
  MAH_SUO_BA,
  MAH_SUO_JIU,
] = tilesOf(MT_SUO);

/** East, south, west, north; the red, green and white dragon. */
export const [
  MAH_DONG_FENG,
  MAH_NAN_FENG,
  MAH_XI_FENG,
  MAH_BEI_FENG,
  MAH_HONG_ZHONG,
  MAH_FA_CAI,
  MAH_BAI_BAN,
] = tilesOf(MT_ZI);

/** Spring, summer, autumn, winter; plum, orchid, chrysanthemum, bamboo. */
export const [MAH_CHUN, MAH_XIA, MAH_QIU, MAH_DONG, MAH_MEI, MAH_LAN, MAH_JU, MAH_ZHU] = tilesOf(MT_HUA);
