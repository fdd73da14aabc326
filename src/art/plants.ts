import type { Brush } from '../engine/picture';
import { circle, fill, stroke } from './shapes';

export interface Petals {
  count: number;
  /** From the middle of the flower to the middle of a petal. */
  reach: number;
  length: number;
  width: number;
  colour: string;
  heart: string;
}

/** A flower seen from above. */
export function drawBlossom(c: Brush, x: number, y: number, petals: Petals) {
  const { count, reach, length, width, colour, heart } = petals;
  for (let i = 0; i < count; i++) {
    const angle = (i * 2 * Math.PI) / count - Math.PI / 2;
    c.beginPath();
    c.ellipse(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach, length, width, angle, 0, 2 * Math.PI);
    fill(c, colour);
  }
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
  const length = Math.hypot(x2 - x1, y2 - y1) || 1;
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
  stroke(c, colour, 2.8);
  c.restore();
}
