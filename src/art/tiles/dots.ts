/*
 * Draws the dot suit in field coordinates. Values 2 to 9 come from a table of dots, each painted
 * by drawDot, while value 1 is a single large wheel. Both get their ornaments from drawRound, and
 * their inner measures are shares of the radius, so a dot keeps its look at any size.
 */
import type { Brush } from '../../engine/picture';
import { colour } from '../colours';
import { circle, fill, stroke } from '../shapes';
import { cream, tileColours } from './colours';

const { green, blue, red } = tileColours;
type Dot = readonly [x: number, y: number, r: number, colour: string];

/** The dots of each value in a field of 60 × 80. */
const layouts: Record<number, readonly Dot[]> = {
  2: [
    [30, 20.5, 15.5, green],
    [30, 59.5, 15.5, blue],
  ],
  3: [
    [15, 16, 12, blue],
    [30, 40, 12, red],
    [45, 64, 12, green],
  ],
  4: [
    [15.5, 19.5, 13, blue],
    [44.5, 19.5, 13, green],
    [15.5, 60.5, 13, green],
    [44.5, 60.5, 13, blue],
  ],
  5: [
    [14, 16, 11.4, blue],
    [46, 16, 11.4, green],
    [30, 40, 11.4, red],
    [14, 64, 11.4, green],
    [46, 64, 11.4, blue],
  ],
  6: [...pair(16.5, 14, 11.3, green), ...pair(16.5, 41.5, 11.3, red), ...pair(16.5, 67, 11.3, red)],
  7: [
    [11, 9, 8.4, green],
    [30, 17, 8.4, green],
    [49, 25, 8.4, green],
    ...pair(18, 46.5, 10.6, red),
    ...pair(18, 69.5, 10.6, red),
  ],
  8: [9.5, 29.9, 50.3, 70.7].flatMap((y) => pair(17.5, y, 9.7, blue)),
  9: [green, red, blue].flatMap((colour, row) =>
    [10.5, 30, 49.5].map((x): Dot => [x, 12.5 + row * 27.5, 9.3, colour]),
  ),
};

/** Two dots at the same height, as far from the left as from the right. */
function pair(x: number, y: number, r: number, colour: string): Dot[] {
  // This is a function declaration so that layouts, further up, can call it while the module
  // loads; a const would not be ready yet. An x of 18 gives dots at 18 and 42.
  return [
    [x, y, r, colour],
    [60 - x, y, r, colour],
  ];
}

export function drawDots(c: Brush, value: number) {
  if (value === 1) return drawWheel(c, 30, 40, 25);
  for (const dot of layouts[value]) drawDot(c, dot);
}

function drawDot(c: Brush, [x, y, r, colour]: Dot) {
  circle(c, x, y, r);
  fill(c, colour);
  circle(c, x, y, r * 0.7);
  stroke(c, cream, r * 0.17);
  // Starting at 30 degrees puts one of the six small dots straight below the middle and one
  // straight above.
  drawRound(c, x, y, r * 0.34, 6, Math.PI / 6, () => circle(c, 0, 0, r * 0.13), cream);
}

/** The one dot that fills its tile. */
function drawWheel(c: Brush, x: number, y: number, r: number) {
  // Radii of 25, 21.5 and 12.5, largest first: blue remains as a rim, and cream as a ring between
  // blue and red.
  for (const [part, paint] of [
    [1, blue],
    [0.86, cream],
    [0.5, red],
  ] as const) {
    circle(c, x, y, r * part);
    fill(c, paint);
  }
  // These dots reach from about 14.1 to 20.9 from the middle, so they stay within the cream ring.
  drawRound(c, x, y, r * 0.7, 12, 0, () => circle(c, 0, 0, r * 0.135), green);
  // Longer along x, which drawRound turns outwards, so the petals point away from the middle.
  const petal = () => {
    c.beginPath();
    c.ellipse(0, 0, r * 0.15, r * 0.075, 0, 0, 2 * Math.PI);
  };
  drawRound(c, x, y, r * 0.28, 8, 0, petal, cream);
  circle(c, x, y, r * 0.11);
  fill(c, colour.gold300);
}

/** The same shape `count` times on a circle, each turned outwards. */
function drawRound(
  c: Brush,
  x: number,
  y: number,
  reach: number,
  count: number,
  firstAngle: number,
  shape: () => void,
  paint: string,
) {
  for (let i = 0; i < count; i++) {
    c.save();
    c.translate(x, y);
    // The shape is built around 0, 0 and only adds a path. Rotating before moving out by reach
    // spreads the copies over the circle; restoring after each one keeps the turns from adding up.
    c.rotate(firstAngle + (i * 2 * Math.PI) / count);
    c.translate(reach, 0);
    shape();
    fill(c, paint);
    c.restore();
  }
}
