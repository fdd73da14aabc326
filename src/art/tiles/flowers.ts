/*
 * Draws the eight flower tiles: a character and a number at the top, and a small plant picture
 * below. drawFlower takes both the character and the drawing function by the same index, then
 * calls that function with a round line cap already set. The plants are put together from the
 * shared blossoms, leaves and bamboo sticks, and what is drawn later lies on top.
 */
import type { Brush } from '../../engine/picture';
import { colour } from '../colours';
import { drawBlossom, drawLeaf, drawSnowflake, type Petals } from '../plants';
import { circle, fill, stroke } from '../shapes';
import { drawText } from '../type';
import { drawStick } from './bamboo';
import { drawCharacter } from './characters';
import { tileColours } from './colours';

const { green, blue, red, character } = tileColours;

/** Four seasons in red, then four plants in blue, each with its number and what grows then. */
const characters = '春夏秋冬梅蘭菊竹';
/**
 * Must keep the order of characters, since value - 1 picks from both. The functions can be named
 * before they appear because they are declarations.
 */
const plants = [peonies, lotus, autumnLeaf, winter, plum, orchid, chrysanthemum, youngBamboo];

export function drawFlower(c: Brush, value: number) {
  const ink = value <= 4 ? red : character;
  drawCharacter(c, characters[value - 1], { x: 20, y: 19, size: 31, width: 32, height: 31, colour: ink });
  // Numbers start again with the second group: value 5 gives (4 % 4) + 1 = 1, beside the fifth
  // character and the plum.
  drawText(c, String(((value - 1) % 4) + 1), 49, 12, { size: 16, colour: ink, align: 'center' });
  // The line helper and the plum branch set no cap of their own, so they take this one.
  c.lineCap = 'round';
  plants[value - 1](c);
}

/**
 * Flowers with more petals spread this and override count afterwards; put before the spread, their
 * count would be lost.
 */
const fivePetals = (reach: number, length: number, width: number, colourOf: string): Petals => ({
  count: 5,
  reach,
  length,
  width,
  colour: colourOf,
  heart: colour.gold300,
});

function peonies(c: Brush) {
  drawBlossom(c, 22, 58, fivePetals(7, 6.5, 5, colour.red400));
  drawBlossom(c, 42, 66, fivePetals(4.6, 4.4, 3.4, colour.red400));
  drawLeaf(c, [30, 66, 50, 48], 5, green);
  drawLeaf(c, [28, 68, 12, 76], 4, green);
}

function lotus(c: Brush) {
  drawBlossom(c, 30, 58, { ...fivePetals(10, 8, 4.2, colour.red400), count: 8 });
  drawLeaf(c, [30, 72, 8, 74], 4, green);
  drawLeaf(c, [30, 72, 52, 74], 4, green);
}

function autumnLeaf(c: Brush) {
  for (const [angle, length] of [
    [-1.57, 19],
    [-0.75, 16],
    [-2.39, 16],
    [0.05, 13],
    [3.09, 13],
  ]) {
    // The canvas has y pointing down, so -1.57 is straight up and gives a tip near 30, 47. The
    // other angles form mirrored pairs: -0.75 with -2.39, and 0.05 with 3.09.
    const tip = [30 + Math.cos(angle) * length, 66 + Math.sin(angle) * length] as const;
    drawLeaf(c, [30, 66, ...tip], 6, colour.gold500);
  }
  line(c, [30, 64, 32, 77], colour.gold600, 2.4);
}

function winter(c: Brush) {
  drawSnowflake(c, 30, 60, 16, blue);
}

function plum(c: Brush) {
  // The branch comes first so that the blossoms and buds lie over it.
  c.beginPath();
  c.moveTo(8, 76);
  c.quadraticCurveTo(28, 70, 50, 48);
  stroke(c, colour.ink700, 2.8);
  drawBlossom(c, 24, 62, fivePetals(5.4, 5, 4.2, red));
  drawBlossom(c, 43, 56, fivePetals(4.4, 4, 3.4, red));
  for (const [x, y, r] of [
    [36, 74, 3],
    [13, 70, 2.6],
  ]) {
    circle(c, x, y, r);
    fill(c, red);
  }
}

function orchid(c: Brush) {
  for (const [x, y] of [
    [8, 52],
    [16, 44],
    [50, 46],
    [54, 58],
  ]) {
    drawLeaf(c, [30, 77, x, y], 4, green);
  }
  drawBlossom(c, 33, 56, fivePetals(5.4, 5.6, 3.2, colour.plum500));
  line(c, [33, 63, 30, 77], green, 1.8);
}

function chrysanthemum(c: Brush) {
  // Both blossoms share one middle, so the wide one with 14 petals must come before the small one
  // with 9.
  drawBlossom(c, 30, 58, { ...fivePetals(11, 6.5, 2.5, colour.gold500), count: 14 });
  drawBlossom(c, 30, 58, { ...fivePetals(6, 4, 2.2, colour.gold300), count: 9, heart: colour.red400 });
  drawLeaf(c, [30, 72, 12, 78], 3.6, green);
  drawLeaf(c, [30, 72, 48, 78], 3.6, green);
}

function youngBamboo(c: Brush) {
  drawStick(c, [22, 60, 32, green, 0.06], 7);
  drawStick(c, [38, 63, 26, green, -0.05], 6);
  // Each leaf is a start and a tip; the first four start in pairs from one point, at 25, 52 and at
  // 40, 60.
  for (const leaf of [
    [25, 52, 10, 44],
    [25, 52, 40, 42],
    [40, 60, 54, 50],
    [40, 60, 54, 64],
    [20, 66, 7, 62],
  ] as const) {
    drawLeaf(c, leaf, 3.4, green);
  }
}

function line(
  c: Brush,
  [x1, y1, x2, y2]: readonly [number, number, number, number],
  paint: string,
  width: number,
) {
  c.beginPath();
  c.moveTo(x1, y1);
  c.lineTo(x2, y2);
  stroke(c, paint, width);
}
