/*
 * Checks `settle` with a base of 10; the columns are points, purses and expected amounts by chair.
 */
import { expect, test } from 'vitest';
import { settle } from './settle';

// For the lost coin: 15 is left for two claims of 10, giving floor(150 / 20) = 7, then 8.
test.each([
  ['points are paid times the base', [3, -1, -2], [50, 50, 50], [30, -10, -20]],
  ['a loser pays no more than they have', [-2, 2], [5, 0], [-5, 5]],
  ['winners share what is left', [2, 1, -3], [0, 0, 15], [10, 5, -15]],
  ['not one coin gets lost', [1, 1, -2], [0, 0, 15], [7, 8, -15]],
  ['the others pay all the same', [3, -1, -2], [0, 4, 50], [24, -4, -20]],
  ['friends only write it down', [3, -1, -2], undefined, [30, -10, -20]],
])('%s', (_, points, purses, amounts) => {
  expect(settle(points, 10, purses)).toEqual(amounts);
});
