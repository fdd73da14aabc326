/*
 * Checks how many tiles stand tall for a given number of columns, and that placed tiles keep clear
 * of the notch.
 */
import { expect, test } from 'vitest';
import { stage, use } from '../../engine';
import { testStage } from '../../engine/testing';
import { TileField, tallTiles } from './TileField';

// Seven tiles make 3 tall ones and 2 pairs, which fill 5 columns. Nine would need 3 + 3 = 6, so on
// 5 columns only one is tall, beside 4 pairs.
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

test('nine tiles that would fit stand closer together where a notch would cover the first', () => {
  const page = testStage();
  // The notch has to be set before `place`, which reads it while computing the margin.
  stage.resize(844, 390, 47);
  const tiles = Array.from({ length: 9 }, () => ({ size: [227, 442] as [number, number] }));
  const field = { size: [1280, 490] as [number, number], components: [use(TileField)], children: tiles };
  const view = {
    align: { left: 0, right: 0, centerY: 0 },
    size: [0, 490] as [number, number],
    children: [field],
  };
  const [node] = page.show({
    name: 'Canvas',
    align: { left: 0, right: 0, top: 0, bottom: 0 },
    children: [view],
  }).children[0].children;
  node.getComponent(TileField)!.place(true);
  // The distance of each tile to the nearer side of the screen.
  const sides = node.children.map(({ worldBox: { x, width } }) => Math.min(x, stage.width - x - width));
  expect(Math.min(...sides)).toBeGreaterThan(stage.notch);
});
