/*
 * Tests a hand against patterns that can be told from the tiles alone, without splitting them into
 * groups. A test looks at the first `count` places of the array and keeps nothing between calls.
 * Patterns that depend on numbers of copies work on a table from `countTiles`, indexed by tile,
 * while one-suit patterns first pass through `IsQingYiSe`. Order in the array matters just to
 * `IsJiuLianBaoDeng`, which reads the last tile.
 */
import { countTiles } from '../Gamelogic';
import {
  MAH_BAI_BAN,
  MAH_BEI_FENG,
  MAH_DONG_FENG,
  MAH_FA_CAI,
  MAH_HONG_ZHONG,
  MAH_NAN_FENG,
  MAH_XI_FENG,
} from '../tileNames';
import {
  GET_MAH_TYPE,
  GET_MAH_VALUE,
  IS_NUMMAH,
  IS_VALID_MAH,
  IS_ZIMAH,
  isTerminalOrHonour,
  isTwoFiveEight,
  MAKE_MAH,
} from '../tiles';

type TileTest = (tiles: readonly number[], count: number) => boolean;

const WINDS = [MAH_DONG_FENG, MAH_NAN_FENG, MAH_XI_FENG, MAH_BEI_FENG];
const DRAGONS = [MAH_HONG_ZHONG, MAH_FA_CAI, MAH_BAI_BAN];

/** How often each of these tiles occurs. */
const copiesOf = (wanted: readonly number[], tiles: readonly number[], count: number) => {
  const table = countTiles(tiles, count);
  return wanted.map((tile) => table[tile]);
};
const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

/**
 * True for an empty hand too, since `every` finds nothing to reject.
 */
export const IsZiYiSe: TileTest = (tiles, count) => tiles.slice(0, count).every(IS_ZIMAH);

/**
 * The number test on the first tile is enough, because the others must share its type. An empty
 * hand fails before that tile is read.
 */
export const IsQingYiSe: TileTest = (tiles, count) =>
  count > 0 &&
  IS_NUMMAH(tiles[0]) &&
  tiles.slice(0, count).every((tile) => GET_MAH_TYPE(tile) === GET_MAH_TYPE(tiles[0]));

/** Honours and one suit. */
export const IsHunYiSe: TileTest = (tiles, count) => {
  const suited = tiles.slice(0, count).filter((tile) => !IS_ZIMAH(tile));
  // Honours alone give 0 suits and fail; a hand without honours gives 1 and is ruled out by
  // `IsQingYiSe`.
  return new Set(suited.map(GET_MAH_TYPE)).size === 1 && !IsQingYiSe(tiles, count);
};

export const IsAllJiang: TileTest = (tiles, count) =>
  count > 0 && IS_NUMMAH(tiles[0]) && tiles.slice(0, count).every(isTwoFiveEight);

export const IsDuanYao: TileTest = (tiles, count) => !tiles.slice(0, count).some(isTerminalOrHonour);

export const IsSiGuiYi: TileTest = (tiles, count) => countTiles(tiles, count).includes(4);

/**
 * A fourth copy does no harm: 3, 3, 4 and 3 pass, 3, 3, 3 and 2 do not.
 */
export const IsDaSiXi: TileTest = (tiles, count) =>
  copiesOf(WINDS, tiles, count).every((copies) => copies >= 3);
export const IsDaSanYuan: TileTest = (tiles, count) =>
  copiesOf(DRAGONS, tiles, count).every((copies) => copies >= 3);
/** Three sets and a pair of winds. */
export const IsXiaoSiXi: TileTest = (tiles, count) => sum(copiesOf(WINDS, tiles, count)) === 11;
/** Two sets and a pair of dragons. */
export const IsXiaoSanYuan: TileTest = (tiles, count) => sum(copiesOf(DRAGONS, tiles, count)) === 8;

/** Four equal tiles make two pairs. */
export const IsQiDui: TileTest = (tiles, count) =>
  count === 14 &&
  tiles.slice(0, count).every(IS_VALID_MAH) &&
  countTiles(tiles, count).every((copies) => copies % 2 === 0);

export const IsLianQiDui: TileTest = (tiles, count) => {
  const table = countTiles(tiles, count);
  const lowest = table.findIndex((copies) => copies > 0);
  // Pairs of 2 to 8 in one suit pass; four equal tiles, though fine for `IsQiDui`, fail here.
  return IsQiDui(tiles, count) && table.slice(lowest, lowest + 7).every((copies) => copies === 2);
};

/** How often the values 1 to 9 occur in the suit of the first tile, when all tiles are of that suit. */
const valuesOfOneSuit = (tiles: readonly number[], count: number) =>
  IsQingYiSe(tiles, count) &&
  copiesOf(
    [1, 2, 3, 4, 5, 6, 7, 8, 9].map((value) => MAKE_MAH(GET_MAH_TYPE(tiles[0]), value)),
    tiles,
    count,
  );

/** 1112345678999, won on any tile that is a pair now. */
export const IsJiuLianBaoDeng: TileTest = (tiles, count) => {
  const copies = valuesOfOneSuit(tiles, count);
  if (!copies) return false;
  // Values start at 1 and places at 0, so a last tile of value 5 reads place 4.
  const last = copies[GET_MAH_VALUE(tiles[count - 1]) - 1];
  return copies.every((number) => number >= 1) && copies[0] >= 3 && copies[8] >= 3 && last >= 2;
};

export const IsYiSeShuangLongHui: TileTest = (tiles, count) => {
  const copies = valuesOfOneSuit(tiles, count);
  // The seven pairs fill a hand of 14, which leaves no room for a 4 or 6.
  return copies !== false && [1, 2, 3, 5, 7, 8, 9].every((value) => copies[value - 1] === 2);
};
