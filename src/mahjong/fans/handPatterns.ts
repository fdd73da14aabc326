/*
 * Judges a winning hand by its split groups and its melds on the table. Each test is built with
 * `hand`, `runs` or `sets`, which turn melds and groups into one list of parts, so a set counts
 * the same wherever it lies unless a test asks whether it is concealed. No state is kept, and
 * several tests may hold for one hand.
 */
import {
  GET_MAH_VALUE,
  IS_FENGMAH,
  IS_JIANMAH,
  IS_NUMMAH,
  IS_ZIMAH,
  isTerminalOrHonour,
  isTwoFiveEight,
} from '../tiles';
import { hand, hasLadder, runs, sets } from './handParts';

export const IsPengPengHu = hand((parts) => !parts.some((part) => part.isRun));
export const IsJiangDui = hand((parts) => parts.every((part) => !part.isRun && isTwoFiveEight(part.first)));
export const IsPingHu = hand((parts) =>
  parts.every((part) => part.isRun || (part.isPair && IS_NUMMAH(part.first))),
);
export const IsQuanDaiYao = hand((parts) =>
  parts.every(
    ({ isRun, first, last }) =>
      IS_ZIMAH(first) || GET_MAH_VALUE(first) === 1 || GET_MAH_VALUE(isRun ? last : first) === 9,
  ),
);
export const IsHunYaoJiu = hand((parts) =>
  parts.every((part) => (part.isSet || part.isPair) && isTerminalOrHonour(part.first)),
);
/**
 * Honours are judged by their value as well, so a pair 77h passes.
 */
export const IsDaYuWu = hand((parts) => parts.every((part) => GET_MAH_VALUE(part.first) > 5));
export const IsXiaoYuWu = hand((parts) => parts.every((part) => GET_MAH_VALUE(part.last) < 5));

/**
 * The number must match exactly, so four concealed sets are not three as well. A concealed kong on
 * the table counts, an exposed one does not.
 */
const concealedSets = (number: number) =>
  hand((parts) => parts.filter((part) => part.isSet && part.isConcealed).length === number);

export const IsSiAnKe = concealedSets(4);
export const IsSanAnKe = concealedSets(3);
export const IsShuangAnKe = concealedSets(2);

export const IsSanFengKe = sets((tiles) => tiles.filter(IS_FENGMAH).length === 3);
export const IsShuangJianKe = sets((tiles) => tiles.filter(IS_JIANMAH).length === 2);
export const IsJianKe = sets((tiles) => tiles.filter(IS_JIANMAH).length === 1);
export const IsYaoJiuKe = sets((tiles) => tiles.some(isTerminalOrHonour));

/** A wild tile at the start of a run can have any other value. */
const isOneFourSeven = (tile: number) => [1, 4, 7].includes(GET_MAH_VALUE(tile));

/** One suit from one to nine. */
export const IsQingLong = runs((starts) => hasLadder(starts.filter(isOneFourSeven), 3, 6));

/** These compare values only, so the runs may be of different suits. */
export const IsYiBanGao = runs((starts) => new Set(starts.map(GET_MAH_VALUE)).size < starts.length);
export const IsLianLiu = runs((starts) => hasLadder(starts.map(GET_MAH_VALUE), 3));
/**
 * Without the filter, 234 and a run 867 with a wild eight would give 2 and 8, which are also six
 * apart.
 */
export const IsLaoShaoFu = runs((starts) => hasLadder(starts.filter(isOneFourSeven).map(GET_MAH_VALUE), 6));
