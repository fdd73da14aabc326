/*
 * Paints a blossom, a leaf, a snowflake and a rose straight onto the brush it is given. The
 * blossom and the leaf leave their last path and fill paint behind, while the snowflake and the
 * rose restore the brush's state. The rose is built from back to front: stem, leaves made by the
 * leaf function, petals, and a fine line in the heart.
 */
import type { Brush } from '../engine/picture';
import { colour } from './colours';
import { circle, downward, fill, stroke } from './shapes';
import { outline } from './vectors';

export interface Petals {
  count: number;
  /** From the middle of the flower to the middle of a petal. */
  reach: number;
  /**
   * Half the petal along its ray: it reaches from `reach - length` to `reach + length`.
   */
  length: number;
  /**
   * Half the petal across its ray.
   */
  width: number;
  colour: string;
  heart: string;
}

/** A flower seen from above. */
export function drawBlossom(c: Brush, x: number, y: number, petals: Petals) {
  // Here `colour` is the petals' paint and hides the imported palette.
  const { count, reach, length, width, colour, heart } = petals;
  for (let i = 0; i < count; i++) {
    // The quarter turn back makes the first petal point up; five petals follow at steps of 72°.
    const angle = (i * 2 * Math.PI) / count - Math.PI / 2;
    c.beginPath();
    c.ellipse(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach, length, width, angle, 0, 2 * Math.PI);
    fill(c, colour);
  }
  // Drawn last, to cover the inner ends of the petals.
  circle(c, x, y, reach * 0.42);
  fill(c, heart);
}

/** A pointed leaf between two points; `belly` bends both of its sides outwards. */
export function drawLeaf(
  c: Brush,
  [x1, y1, x2, y2]: readonly [number, number, number, number],
  belly: number,
  colour: string,
) {
  // Two equal points would divide by 0; with 1 the leaf shrinks to nothing instead.
  const length = Math.hypot(x2 - x1, y2 - y1) || 1;
  // `aside` and `down` stand at right angles to the leaf. A quadratic curve goes just half the way
  // to its control point, so the leaf is `belly` wide in all: 15 gives 7.5 to each side.
  const aside = ((y2 - y1) / length) * belly;
  const down = ((x1 - x2) / length) * belly;
  const middle = [(x1 + x2) / 2, (y1 + y2) / 2];
  c.beginPath();
  c.moveTo(x1, y1);
  c.quadraticCurveTo(middle[0] + aside, middle[1] + down, x2, y2);
  c.quadraticCurveTo(middle[0] - aside, middle[1] - down, x1, y1);
  fill(c, colour);
}

/** Six arms, each with two twigs. */
export function drawSnowflake(c: Brush, x: number, y: number, reach: number, colour: string) {
  c.save();
  c.translate(x, y);
  // An arm is 1.6 × 10 = 16 long in these measures, so it ends at `reach`. The line grows along:
  // at a reach of 32 it is 5.6 wide.
  c.scale(reach / 16, reach / 16);
  c.lineCap = 'round';
  c.beginPath();
  for (let arm = 0; arm < 6; arm++) {
    const angle = ((arm + 0.5) * Math.PI) / 3;
    const fork = [Math.cos(angle) * 10, Math.sin(angle) * 10] as const;
    c.moveTo(0, 0);
    c.lineTo(1.6 * fork[0], 1.6 * fork[1]);
    for (const turn of [0.9, -0.9]) {
      c.moveTo(...fork);
      c.lineTo(fork[0] + Math.cos(angle + turn) * 5, fork[1] + Math.sin(angle + turn) * 5);
    }
  }
  // One stroke for all arms, so that a translucent colour gets no darker where they meet.
  stroke(c, colour, 2.8);
  c.restore();
}

/** A rose on its stem, in a field of 100 × 100. */
export function drawRose(c: Brush) {
  c.save();
  // Turns the rose by about 16° around the middle of its field, not around the corner.
  c.translate(50, 50);
  c.rotate(0.28);
  c.translate(-50, -50);
  c.strokeStyle = colour.jade600;
  c.lineWidth = 5;
  c.lineCap = 'round';
  c.stroke(outline('M50 50C50 70 52 84 48 100'));
  drawLeaf(c, [50, 78, 78, 62], 15, colour.jade500);
  drawLeaf(c, [50, 88, 24, 74], 14, colour.jade600);
  for (const [path, top, foot] of petals) {
    c.fillStyle = downward(c, 8, 62, top, foot);
    c.fill(outline(path));
  }
  c.strokeStyle = '#F4A08C';
  c.lineWidth = 2.6;
  c.stroke(outline('M44 18C44 26 56 26 55 18 52 14 47 16 48 20'));
  c.restore();
}

/** From the outer petals to the heart. */
const petals: [path: string, top: string, foot: string][] = [
  ['M22 22C18 46 32 62 50 62 68 62 82 46 78 22 70 14 30 14 22 22Z', colour.red600, colour.red600],
  ['M22 22C16 40 28 60 48 60 34 48 30 34 34 18Z', colour.red400, colour.red500],
  ['M78 22C84 40 72 60 52 60 66 48 70 34 66 18Z', '#D9563F', colour.red600],
  ['M32 20C30 40 40 54 50 56 60 54 70 40 68 20 60 8 40 8 32 20Z', '#EE7E66', colour.red500],
  ['M38 18C38 30 44 38 50 38 56 38 62 30 62 18 56 10 44 10 38 18Z', colour.red600, colour.red600],
];
