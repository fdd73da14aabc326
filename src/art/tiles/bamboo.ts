/*
 * Draws the bamboo suit from a table of sticks in field coordinates. drawBamboo picks the layout
 * for a value and hands each stick to drawStick, which paints it around its own middle; value 1
 * goes to the bird instead. The flower tiles use drawStick as well, so a change to its proportions
 * shows there too.
 */
import type { Brush } from '../../engine/picture';
import { alpha } from '../colours';
import { fill, roundBox, stroke } from '../shapes';
import { drawBird } from './bird';
import { cream, tileColours } from './colours';

const { green, blue, red } = tileColours;
/** The middle of a stick, its length, colour and turn. */
type Stick = readonly [x: number, y: number, length: number, colour: string, turn?: number];

/** Sticks of one length and colour in a row. */
const row = (y: number, length: number, colour: string, ...xs: number[]) =>
  xs.map((x): Stick => [x, y, length, colour]);

/** The sticks of each value in a field of 60 × 80, and how thick they are. */
const layouts: Record<number, { width: number; sticks: readonly Stick[] }> = {
  2: { width: 9.6, sticks: [...row(20, 33, green, 30), ...row(60, 33, blue, 30)] },
  3: { width: 9.6, sticks: [...row(20, 33, red, 30), ...row(60, 33, green, 15, 45)] },
  4: {
    width: 9.6,
    sticks: [
      ...row(20, 33, green, 15),
      ...row(20, 33, blue, 45),
      ...row(60, 33, blue, 15),
      ...row(60, 33, green, 45),
    ],
  },
  5: {
    width: 9.6,
    sticks: [
      ...row(20, 33, green, 12),
      ...row(20, 33, blue, 48),
      ...row(40, 33, red, 30),
      ...row(60, 33, blue, 12),
      ...row(60, 33, green, 48),
    ],
  },
  6: { width: 8.6, sticks: [...row(20, 33, green, 11, 30, 49), ...row(60, 33, blue, 11, 30, 49)] },
  7: {
    width: 8.6,
    sticks: [...row(11, 23, red, 30), ...row(40, 24, green, 11, 30, 49), ...row(68, 24, blue, 11, 30, 49)],
  },
  // An M over a W.
  8: {
    width: 7.4,
    sticks: [
      ...row(20, 34, green, 7, 53),
      [21.5, 20.5, 31, green, 0.5],
      [38.5, 20.5, 31, green, -0.5],
      ...row(60, 34, blue, 7, 53),
      [21.5, 59.5, 31, blue, -0.5],
      [38.5, 59.5, 31, blue, 0.5],
    ],
  },
  9: {
    width: 8.6,
    sticks: [12, 40, 68].flatMap((y) => [
      ...row(y, 25, green, 11),
      ...row(y, 25, red, 30),
      ...row(y, 25, blue, 49),
    ]),
  },
};

/**
 * Takes 1 to 9. Value 1 must leave before the lookup, since layouts starts at 2; a value without a
 * layout throws.
 */
export function drawBamboo(c: Brush, value: number) {
  if (value === 1) return drawBird(c);
  const { width, sticks } = layouts[value];
  for (const stick of sticks) drawStick(c, stick, width);
}

/** Two joints of bamboo between three knots, with a light line in each. */
export function drawStick(c: Brush, [x, y, length, colour, turn = 0]: Stick, width: number) {
  // Everything below is measured from the middle of an upright stick. Moving before rotating makes
  // a slanted stick turn about its own middle, not about the corner of the field.
  const half = length / 2;
  c.save();
  c.translate(x, y);
  c.rotate(turn);
  // With a length of 33 the joints run from -16.5 to -0.6 and from 0.6 to 16.5. The middle knot, 3
  // high, covers the gap.
  for (const top of [-half, 0.6]) {
    roundBox(c, -width / 2, top, width, half - 0.6, width * 0.42);
    fill(c, colour);
  }
  // The outer knots reach 0.3 beyond the ends of the joints, and at 1.24 times the width they
  // stand out at both sides.
  for (const knot of [1.2 - half, 0, half - 1.2]) {
    roundBox(c, -width * 0.62, knot - 1.5, width * 1.24, 3, 1.5);
    fill(c, colour);
  }
  c.lineCap = 'round';
  c.beginPath();
  // The lines stop short of the knots. They need a length above 18: at 23 only 2.5 is left for
  // each.
  c.moveTo(0, 5 - half);
  c.lineTo(0, -4);
  c.moveTo(0, 4);
  c.lineTo(0, half - 5);
  stroke(c, alpha(cream, 0.85), 1.3);
  c.restore();
}
