import { expect, test } from 'vitest';
import { tallTiles } from './TileField';

test.each([
  [5, 5, 5],
  [6, 5, 2],
  [7, 5, 3],
  [9, 5, 1],
  [9, 6, 3],
  [12, 5, 2],
])('of %i tiles on a screen for %i columns, %i are tall', (count, columns, tall) => {
  expect(tallTiles(count, columns)).toBe(tall);
});
