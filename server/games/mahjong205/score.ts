import { ComboMahFlag, HuType, ULS_WUFENG } from '../../../src/Game205/common/GameData';
import { m_FanType } from '../../../src/Game205/common/GameFanType';
import type { Meld } from '../../../src/mahjong/melds';
import { MAH_SUO_YI } from '../../../src/mahjong/tileNames';
import type { Deal } from '../mahjong/Deal';
import type { Seat } from '../mahjong/Seat';
import { completeSets } from './layOuts';
import type { HouseRules } from './rules';

/** What a hand wins by, the winning tile being its last; 0 when it doesn't win. */
export function huType(hand: readonly number[], melds: readonly Meld[]) {
  const inMelds = melds.flatMap(({ bMahs }) => [bMahs[0], bMahs[1], bMahs[2]]);
  const all = [...hand, ...inMelds];
  return m_FanType.FixFanType(
    m_FanType.GetFanType(all, all.length, hand, hand.length, melds, melds.length, []),
  );
}

const KONGS: { readonly [flag: number]: number | undefined } = {
  [ComboMahFlag.CMF_MKONG]: 1,
  [ComboMahFlag.CMF_BKONG]: 1,
  [ComboMahFlag.CMF_AKONG]: 2,
};
const SETS: { readonly [complete: number]: number } = { 0: 0, 3: 1, 4: 1, 7: 2 };

/** What counts besides the fans. */
export function extras({ melds, laidOut }: Seat) {
  const kongs = melds.reduce((total, { enFlag }) => total + (KONGS[enFlag] ?? 0), 0);
  const bamboo = laidOut.filter((tile) => tile === MAH_SUO_YI).length;
  return kongs + SETS[completeSets(laidOut)] + bamboo;
}

/** What each player who pays gives the winner, or the giver of the tile for each of the others. */
export function winValue(seat: Seat, type: number, rules: HouseRules) {
  const selfDrawn = type & HuType.HT_HU_ZIMO && rules.paysSelfDrawn ? 1 : 0;
  const windless = seat.status & ULS_WUFENG ? 1 : 0;
  // Some fans have their bits in the high word of a hand's type.
  return m_FanType.GetFanNum(`${type},${type}`) + selfDrawn + windless + extras(seat);
}

/** How the hand was won, besides what it consists of. */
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
