/*
 * Counts the kongs among the first `count` melds. A kong test holds for its exact number only, so
 * four kongs are not three as well.
 */
import { isConcealedKong, isExposedKong, type Meld } from '../melds';

type MeldTest = (melds: readonly Meld[], count: number) => boolean;

const exactly =
  (number: number, test: (meld: Meld) => boolean): MeldTest =>
  (melds, count) =>
    melds.slice(0, count).filter(test).length === number;
const isKong = (meld: Meld) => isConcealedKong(meld) || isExposedKong(meld);

export const IsSiGang = exactly(4, isKong);
export const IsSanGang = exactly(3, isKong);
export const IsShuangAnGang = exactly(2, isConcealedKong);
export const IsAnGang = exactly(1, isConcealedKong);
export const IsShuangMingGang = exactly(2, isExposedKong);
export const IsMingGang = exactly(1, isExposedKong);
/**
 * A concealed kong is a meld too, so it rules this out.
 */
export const IsMenQing: MeldTest = (_melds, count) => count === 0;
