/*
 * Pins the stepping of tiles within their ring and which bytes count as flowers.
 */
import { expect, test } from 'vitest';
import { IS_HUAMAH } from '../MJDef212';
import { m_Logic } from './GameLogic212';

test.each([
  [25, 1, 17],
  [17, -1, 25],
  [68, 1, 65],
  [65, -1, 68],
  [71, 1, 69],
  [69, -1, 71],
  [70, 1, 71],
  [57, 10, 49],
  [84, 1, 255],
  [72, 1, 255],
])('from the tile %i it is %i steps to %i', (tile, offset, expected) => {
  expect(m_Logic.GetMahByOffSet(tile, offset)).toBe(expected);
});

test('remainders are never negative', () => {
  // The range 49 to 57 has nine numbers, so -1 becomes 8 and 10 becomes 1: an offset from low, not
  // a number within the range.
  expect([m_Logic.GetRemainder(-1, 49, 57), m_Logic.GetRemainder(10, 49, 57)]).toEqual([8, 1]);
});

test('the eight flowers', () => {
  const flowers = Array.from({ length: 256 }, (_, byte) => byte).filter(IS_HUAMAH);
  expect(flowers).toEqual([81, 82, 83, 84, 85, 86, 87, 88]);
});
