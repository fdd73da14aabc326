/*
 * Holds the small shapes that are strewn around a player's picture. `scatter` picks one by the
 * index that `prop` uses for the thrown thing, so this list must keep the order of `drawings`:
 * hearts for the first, feathers for the last. It then draws that shape 18 times with a rising
 * number, which varies the paint.
 */
import type { Brush } from '../../engine/picture';
import { drawSuit, hearts } from '../cards/suits';
import { colour } from '../colours';
import { drawCoin } from '../parts/money';
import { downward } from '../shapes';
import { fillPath, spot, tracePath } from '../strokes';

/**
 * `number` counts the pieces from 0; a shape with a single look ignores it.
 */
type Bit = (c: Brush, number: number) => void;

/** Takes turns with its colours. */
const inTurn =
  (path: string, ...paints: readonly string[]): Bit =>
  (c, number) =>
    fillPath(c, path, paints[number % paints.length]);

/**
 * These paths fill a field of 100 × 100; whoever draws them sets their size.
 */
const petal = 'M50 4C84 22 92 62 50 96 8 62 16 22 50 4Z';
const spark = 'M50 0L60 40 100 50 60 60 50 100 40 60 0 50 40 40Z';
const star = 'M50 2L64 36 99 38 72 61 81 96 50 77 19 96 28 61 1 38 36 36Z';
export const drop = 'M50 4C74 40 84 54 84 68 84 86 68 98 50 98 32 98 16 86 16 68 16 54 26 40 50 4Z';

const feather: Bit = (c) => {
  fillPath(c, 'M50 0C78 20 78 62 50 88 22 62 22 20 50 0Z', downward(c, 0, 88, '#FFFFFF', '#F0DDB4'));
  tracePath(c, 'M50 18V100', '#D9A95E', 5);
};

/** What flies off each of the things that players throw, in a field of 100 × 100. */
export const bits: readonly Bit[] = [
  (c, number) => drawSuit(c, hearts, 50, 50, 96, number % 2 ? colour.red300 : colour.red400),
  (c) => drawCoin(c, 50, 50, 86),
  inTurn(petal, colour.red400, colour.red500, colour.red300),
  inTurn(spark, colour.gold200, colour.gold300, '#FFFDF0'),
  (c) => spot(c, 50, 50, 34, 34, downward(c, 16, 84, colour.gold200, colour.gold500)),
  inTurn(drop, '#A9E0EF', '#6FBBD6', '#D5F2F8'),
  inTurn(star, colour.gold300, colour.red300, '#FFFDF0'),
  feather,
];
