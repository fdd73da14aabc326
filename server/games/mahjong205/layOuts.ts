import { MAH_TAN_COUNT, ULS_TANF, ULS_TANJ } from '../../../src/Game205/common/GameData';
import { m_Logic } from '../../../src/Game205/common/GameLogic';
import { MAH_SUO_YI } from '../../../src/mahjong/tileNames';
import { IS_FENGMAH, IS_JIANMAH } from '../../../src/mahjong/tiles';
import type { Seat } from '../mahjong/Seat';

/** Sets that can be laid out when the hand has all kinds of them. The one of bamboo can always be. */
const SETS = [
  { isOfSet: IS_FENGMAH, mark: ULS_TANF, qiXing: 4 },
  { isOfSet: IS_JIANMAH, mark: ULS_TANJ, qiXing: 3 },
];

/** Clients' number for the sets in some tiles: 3 for all dragons, 4 for all winds, 7 for both, else 0. */
export const completeSets = (tiles: readonly number[]) => m_Logic.HasQiXing(tiles, tiles.length);

const hasRoom = ({ laidOut }: Seat, tiles: readonly number[]) =>
  laidOut.length + tiles.length <= MAH_TAN_COUNT;

/** The tiles that the player may lay out at once. */
export function layOutSets(seat: Seat) {
  const sets = SETS.filter(({ qiXing }) => isWhole(completeSets(seat.hand), qiXing));
  const tiles = seat.hand.filter((tile) => tile === MAH_SUO_YI || sets.some(({ isOfSet }) => isOfSet(tile)));
  return hasRoom(seat, tiles) ? tiles : [];
}

/** Single winds or dragons that may follow once their set is laid out. */
export function layOutSingles(seat: Seat) {
  const sets = SETS.filter(({ mark }) => seat.status & mark);
  const tiles = seat.hand.filter((tile) => sets.some(({ isOfSet }) => isOfSet(tile)));
  return hasRoom(seat, [0]) ? [...new Set(tiles)] : [];
}

/** Whether the player's choice can be laid out: each kind in it has to be whole. */
export function isLayOut(tiles: readonly number[]) {
  const complete = completeSets(tiles);
  return tiles.every(
    (tile) =>
      tile === MAH_SUO_YI || SETS.some(({ isOfSet, qiXing }) => isOfSet(tile) && isWhole(complete, qiXing)),
  );
}

export const marksOf = (tiles: readonly number[]) =>
  SETS.reduce((marks, { mark, qiXing }) => (isWhole(completeSets(tiles), qiXing) ? marks | mark : marks), 0);

const isWhole = (complete: number, qiXing: number) => complete === qiXing || complete === 7;
