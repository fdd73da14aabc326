import { ComboMahFlag, HuType, ULS_WUFENG } from '../../../src/Game205/common/GameData';
import { m_FanType } from '../../../src/Game205/common/GameFanType';
import type { Meld } from '../../../src/mahjong/melds';
import { MAH_SUO_YI } from '../../../src/mahjong/tileNames';
import type { Deal } from '../mahjong/Deal';
import type { Seat } from '../mahjong/Seat';
import { completeSets } from './layOuts';
import type { HouseRules } from './rules';

const { HT_HU_QIDUI, HT_HU_LONGQIDUI } = HuType;

/** The kind of a winning hand, as bits; 0 if it does not win. The last tile is the winning one. */
export function huType(hand: readonly number[], melds: readonly Meld[]) {
  const inMelds = melds.flatMap(({ bMahs }) => [bMahs[0], bMahs[1], bMahs[2]]);
  const all = [...hand, ...inMelds];
  const type = m_FanType.GetFanType(all, all.length, hand, hand.length, melds, melds.length, []);
  const hasFourEqual = type & HT_HU_QIDUI && m_FanType.IsSiGuiYi(hand, hand.length);
  return m_FanType.FixFanType(hasFourEqual ? (type & ~HT_HU_QIDUI) | HT_HU_LONGQIDUI : type);
}

const KONGS: { readonly [flag: number]: number | undefined } = {
  [ComboMahFlag.CMF_MKONG]: 1,
  [ComboMahFlag.CMF_BKONG]: 1,
  [ComboMahFlag.CMF_AKONG]: 2,
};
const SETS: { readonly [complete: number]: number } = { 0: 0, 3: 1, 4: 1, 7: 2 };

/** Points for kongs, sets laid out and ones of bamboo. */
export function extras({ melds, laidOut }: Seat) {
  const kongs = melds.reduce((total, { enFlag }) => total + (KONGS[enFlag] ?? 0), 0);
  const bamboo = laidOut.filter((tile) => tile === MAH_SUO_YI).length;
  return kongs + SETS[completeSets(laidOut)] + bamboo;
}

/** What each loser pays the winner. If a player gave the tile, that player pays it for all. */
export function winValue(seat: Seat, type: number, rules: HouseRules) {
  const selfDrawn = type & HuType.HT_HU_ZIMO && rules.paysSelfDrawn ? 1 : 0;
  const windless = seat.status & ULS_WUFENG ? 1 : 0;
  // The type is passed as two words, because some fans have their bits in the high one.
  return m_FanType.GetFanNum(`${type},${type}`) + selfDrawn + windless + extras(seat);
}

/** The bits that tell how the winning tile was got. */
export function circumstances(deal: Deal, winner: number, isAfterKong: boolean) {
  const { HT_HU_ZIMO, HT_HU_GANGSHANGHUA, HT_HU_GANGSHANGPAO, HT_HU_QIANGGANG } = HuType;
  const { offer, seats, banker } = deal;
  if (offer?.origin === 'kong') return HT_HU_QIANGGANG;
  if (offer) return isAfterKong ? HT_HU_GANGSHANGPAO : 0;
  if (isAfterKong) return HT_HU_ZIMO | HT_HU_GANGSHANGHUA;
  const isFirstTurn = seats[winner].discards.length === 0 && seats.every(({ melds }) => melds.length === 0);
  if (!isFirstTurn) return HT_HU_ZIMO;
  return HT_HU_ZIMO | (winner === banker ? HuType.HT_HU_TIANHU : HuType.HT_HU_DIHU);
}
