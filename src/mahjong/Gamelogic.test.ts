/*
 * Checks the tile logic with small hands, given as bytes or written in short form for `tiles`. The
 * wild tile is state of a `Gamelogic`, so tests make their own instance, and `logicWith` sets the
 * tile where it matters. Many lists are longer than the count passed, to show that entries beyond
 * it are neither read nor moved.
 */
import { expect, test } from 'vitest';
import { Gamelogic } from './Gamelogic';
import { tiles } from './testing/hands';
import { INVALID_MAH } from './tiles';

function logicWith(wild = INVALID_MAH) {
  const logic = new Gamelogic();
  logic.SetCaiShen(wild);
  return logic;
}

// With 0x13 wild, 0x47 takes its value, 0x13. When 0x47 is itself wild it counts as 0, because
// that check comes first.
test.each([
  [INVALID_MAH, [0, 0x13, 0x47, 255], [0, 0x13, 0x47, 255]],
  [0x13, [0x13, 0x47, 0x14], [0, 0x13, 0x14]],
  [0x47, [0x47, 0x13], [0, 0x13]],
])('logic values under the wild tile %i', (wild, list, values) => {
  expect(list.map((tile) => logicWith(wild).GetLogicValue(tile))).toEqual(values);
});

type Sort = 'SortMah' | 'SortMah2' | 'SortMah3';
// In `SortMah2` the wild tile and 0x47 share a value, so they keep the order in which they came:
// 0x47 first in one row, 33 before 71 in the other.
test.each<[Sort, number, number[], number[]]>([
  ['SortMah', INVALID_MAH, [0x47, 0x21, 0x13], [0x13, 0x21, 0x47]],
  ['SortMah2', INVALID_MAH, [0x47, 0x21, 0x13], [0x13, 0x21, 0x47]],
  ['SortMah', 0x13, [0x14, 0x47, 0x12, 0x13], [0x13, 0x12, 0x47, 0x14]],
  ['SortMah2', 0x13, [0x14, 0x47, 0x12, 0x13], [0x12, 0x47, 0x13, 0x14]],
  ['SortMah', 33, [34, 71, 33], [33, 71, 34]],
  ['SortMah2', 33, [34, 33, 71], [33, 71, 34]],
])('%s with the wild tile %i', (sort, wild, list, sorted) => {
  logicWith(wild)[sort](list, list.length, 0);
  expect(list).toEqual(sorted);
});

test('one type sorts last, and entries beyond the count stay', () => {
  const list = [0x21, 0x11, 0x41, 0x22, 0x01];
  new Gamelogic().SortMah3(list, 4, 2);
  expect(list).toEqual([0x11, 0x41, 0x21, 0x22, 0x01]);
});

// For `29d` the 2 is gone before the 9 is missed. Four tiles out of three are refused before
// anything is taken.
test.each([
  ['12d', 2, true, '3d'],
  ['29d', 2, false, '13d'],
  ['1231d', 4, false, '123d'],
  ['11d', 2, false, '23d'],
])('taking %s out of 123d', (taken, count, isDone, left) => {
  const list = tiles('123d');
  expect(new Gamelogic().DeleteMahs(list, 3, tiles(taken), count)).toBe(isDone);
  expect(list).toEqual(tiles(left));
});

test('only the first of two equal tiles goes, and none beyond the count', () => {
  const list = tiles('1211d');
  expect(new Gamelogic().DeleteMah(list, 4, 0x11)).toBe(true);
  // The list is now 2, 1, 1, so the next 0x11 lies at index 1, outside a count of 1.
  expect(new Gamelogic().DeleteMah(list, 1, 0x11)).toBe(false);
  expect(list).toEqual(tiles('211d'));
});

test('a shuffle keeps the tiles and leaves those beyond the count', () => {
  const wall = tiles('123456789d 123456789c');
  const shuffled = [...wall];
  new Gamelogic().RandMah(shuffled, 16);
  expect(shuffled).not.toEqual(wall);
  expect(shuffled.slice(16)).toEqual(wall.slice(16));
  // `sort()` compares as text, which agrees with the order of numbers here because all these bytes
  // have two decimal digits.
  expect([...shuffled].sort()).toEqual(wall);
  const none: number[] = [];
  new Gamelogic().RandMah(none, 0);
  expect(none).toEqual([]);
});

test('counting', () => {
  const logic = logicWith(0x13);
  const list = tiles('1111d 222d 3d 57h 5f');
  const { length } = list;
  expect(logic.GetMahCount(list, 3, 0x11)).toBe(3);
  // The wild 0x13 has value 0, so the one match is 0x47.
  expect(logic.GetMahCountByValue(list, length, 0x13)).toBe(1);
  expect(logic.GetMahCountByType(list, length, 4)).toBe(2);
  expect([logic.GetGangNum(list, length), logic.GetDoubleCount(list, length)]).toEqual([1, 2]);
  expect(['141d 1h', '1d 1c 1b', '1h 1f'].map((text) => logic.GetMahTypeCount(tiles(text), 3))).toEqual([
    1, 3, 0,
  ]);
});

// The old entry 7 must be overwritten, not added to.
test('count tables skip empty places', () => {
  const logic = logicWith(0x13);
  const [byTile, byValue] = [[7], [7]];
  logic.SwitchToIndex([0x13, 0x47, 0x47, 255, 0], 5, byTile);
  logic.SwitchToIndex2([0x13, 0x47, 0x47, 255], 4, byValue);
  expect([byTile.length, byTile[0], byTile[0x13], byTile[0x47]]).toEqual([90, 1, 1, 2]);
  expect([byValue.length, byValue[0], byValue[0x13], byValue[0x47]]).toEqual([90, 1, 2, 0]);
});

// Winds and dragons score separately and repeats do not count: `5676h` holds three dragons and
// gives 3.
test.each([
  ['1234h', 4],
  ['1234567h', 7],
  ['5676h', 3],
  ['123567h', 3],
  ['123h 56h 1d', 0],
  ['', 0],
])('winds and dragons in "%s"', (text, expected) => {
  const list = tiles(text);
  expect(new Gamelogic().HasQiXing(list, list.length)).toBe(expected);
});
