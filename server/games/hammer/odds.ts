import { SET_SIZE } from '../../../src/Game315/common/GameMessage315';

/** Part of all stakes that catches win back in the long run. `TILES_RETURN` comes on top. */
export const RETURN = 0.94;

/** Points for one hit, by mallet. */
export const stakes = [1, 2, 5, 10, 50];

/** What each animal pays the hit that catches it, in stakes, and the seconds for which it stands. */
export const animals = [
  { name: '鼠', pays: 3, stands: 6 },
  { name: '牛', pays: 4, stands: 6 },
  { name: '虎', pays: 6, stands: 6 },
  { name: '兔', pays: 5, stands: 5 },
  { name: '龙', pays: 12, stands: 7 },
  { name: '蛇', pays: 8, stands: 6 },
  { name: '马', pays: 9, stands: 6 },
  { name: '羊', pays: 10, stands: 6 },
  { name: '猴', pays: 15, stands: 7 },
  { name: '鸡', pays: 20, stands: 7 },
  { name: '狗', pays: 30, stands: 8 },
  { name: '猪', pays: 50, stands: 8 },
];

/**
 * One of so many hits catches the animal. It follows from what the animal pays, so that all animals are
 * equally worth a hit.
 */
export const hitsFor = (animal: number) => animals[animal].pays / RETURN;

/** One of so many hits finds a tile. */
export const HITS_FOR_TILE = 20;

/** Dragons and winds; few kinds, so that sets come together. */
export const tiles = [0x41, 0x42, 0x45, 0x46, 0x47];

/**
 * What a set pays, in stakes, by the numbers of equal tiles in it, and how many of 625 sets are like that.
 */
const sets = [
  { alike: '4', pays: 50, of625: 5 },
  { alike: '31', pays: 8, of625: 80 },
  { alike: '22', pays: 5, of625: 60 },
];

export const TILES_RETURN =
  sets.reduce((sum, { pays, of625 }) => sum + (pays * of625) / 625, 0) / (HITS_FOR_TILE * SET_SIZE);

export function multipleOf(set: readonly number[]) {
  const counts = tiles.map((tile) => set.filter((one) => one === tile).length).filter(Boolean);
  const alike = counts.sort((a, b) => b - a).join('');
  return sets.find((one) => one.alike === alike)?.pays ?? 0;
}
