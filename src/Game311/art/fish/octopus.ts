/*
 * Draws the octopus upright, its eight arms beneath a body with a crown. Four spines for the right
 * side are mirrored for the left; arm smooths a spine through smoothSpine and builds a tapering
 * outline from the points and directions it returns. The arms come first in the limbs, so that the
 * body hides their roots. The middle is x 230, half of the field's 460, and the mirroring depends
 * on it.
 */
import type { Creature, Limb } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';
import type { Enamel } from '../../../art/arcade/enamel';

/** An arm that thins out along its spine, with suckers on its inner side. */
const arm = (
  name: string,
  spine: readonly Knot[],
  width: number,
  paints: readonly string[],
  inner: 1 | -1,
): Limb => ({
  name,
  joint: spine[0],
  paint(pen) {
    const points = smoothSpine(spine, 7);
    // [-dy, dx] is at right angles to the direction. The distance from the spine falls from the
    // full width at the root to a tenth at the tip: 25 becomes 2.5.
    const side = (s: number): Knot[] =>
      points.map(
        ([x, y, dx, dy, part]) =>
          [x - dy * s * width * (1 - part * 0.9), y + dx * s * width * (1 - part * 0.9)] as const,
      );
    const [end] = points.slice(-1);
    // Out along one side, round the tip and back along the other; without the reverse the outline
    // would cross itself.
    pen.cell(
      [...side(1), [end[0], end[1]], ...side(-1).reverse()],
      pen.between(spine[0][0], spine[0][1], end[0], end[1], ...paints),
      () => {
        // Every second point from the sixth on gets a sucker, which leaves the root bare. A spine
        // of seven knots has 43 points and so 19 suckers.
        for (const [x, y, dx, dy, part] of points.filter((_, i) => i % 2 && i > 3)) {
          const r = width * (1 - part * 0.9) * 0.34;
          // Half of the way from the spine to the edge, so the suckers draw in as the arm thins.
          const reach = inner * width * (1 - part * 0.9) * 0.5;
          pen.dots([[x - dy * reach, y + dx * reach, r]], '#FFD7B0');
          pen.dots([[x - dy * reach, y + dx * reach, r * 0.5]], '#B5342A');
        }
      },
    );
  },
});

/**
 * Mirrors about half the width: with 460, x 232 becomes 228. A corner mark on a knot is dropped.
 */
const flip = (spine: readonly Knot[], width: number) => spine.map(([x, y]) => [width - x, y] as const);

const armSpines = [
  knots('232,220 300,250 352,222 392,170 436,176 438,214 414,212'),
  knots('228,240 290,292 356,290 404,262 448,282 440,322 412,312'),
  knots('212,252 250,320 316,344 366,332 396,358 376,386'),
  knots('196,258 206,330 248,372 292,376 304,400'),
] as const;

const armPaints = ['#C9382A', '#E0634A', '#F7A27C'];

export const octopus: Creature = {
  name: '血章鱼',
  length: 400,
  field: [460, 410],
  view: 'upright',
  limbs: [
    ...armSpines.flatMap((spine, i) => [
      arm(`armRight${i}`, spine, 25 - i * 1.5, armPaints, 1),
      arm(`armLeft${i}`, flip(spine, 460), 25 - i * 1.5, armPaints, -1),
    ]),
    {
      name: 'body',
      paint(pen) {
        pen.cell(
          knots(
            '230,14 296,28 340,80 344,140 316,188 310,236 270,264 230,270 190,264 150,236 144,188 116,140 120,80 164,28',
          ),
          pen.shade(14, 270, '#8E1F1C', '#D3402E', '#E8694A'),
          () => {
            // Three mounds of four nested arcs, all with their feet on y 130. A curve of this kind
            // rises to three quarters of its control height, so h 120 peaks 90 above the feet.
            for (const [x, w, h] of [
              [180, 170, 120],
              [286, 170, 128],
              [230, 150, 76],
            ])
              for (const part of [1, 0.8, 0.6, 0.4]) {
                const hill = new Path2D();
                hill.moveTo(x - (w / 2) * part, 130);
                hill.bezierCurveTo(
                  x - w * 0.2 * part,
                  130 - h * part,
                  x + w * 0.2 * part,
                  130 - h * part,
                  x + (w / 2) * part,
                  130,
                );
                pen.wire(hill, 0.6, 1.4);
              }
            pen.flat(knots('110,128 170,140 230,134 290,140 350,128 350,280 110,280'), '#D9482F');
            pen.dots(
              [
                [160, 214, 9],
                [300, 214, 9],
                [176, 240, 6],
                [284, 240, 6],
                [230, 250, 7],
              ],
              '#F7A27C',
            );
          },
        );
        pen.gloss(knots('290,46 250,28 200,30'), 9, 0.35);
        // The side is -1 for the left eye and 1 for the right, and also tells fierceEye which way
        // the brow slopes.
        for (const side of [-1, 1]) fierceEye(pen, 230 + side * 48, 172, 27, side);
        pen.wire(knots('206,224 230,214 254,224'), 1, 3, '#6E1412');
        drawCrown(pen, 230, 46, 84);
      },
    },
  ],
};

/** Points along the spine with their direction and how far along they are. */
function smoothSpine(spine: readonly Knot[], steps: number) {
  // A Catmull-Rom curve, which passes through its knots. The spine needs at least two of them, as
  // the last division is by the number of points less one.
  const points: [number, number][] = [];
  for (let i = 0; i < spine.length - 1; i++) {
    // At both ends the missing neighbour is replaced by the end knot itself.
    const [a, b, c, d] = [
      spine[Math.max(0, i - 1)],
      spine[i],
      spine[i + 1],
      spine[Math.min(spine.length - 1, i + 2)],
    ];
    // t stops short of 1, because the next stretch starts on that very knot; the last knot is
    // added after the loop.
    for (let s = 0; s < steps; s++) {
      const t = s / steps;
      const mix = (k: 0 | 1) =>
        0.5 *
        (2 * b[k] +
          (c[k] - a[k]) * t +
          (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k]) * t * t +
          (3 * b[k] - a[k] - 3 * c[k] + d[k]) * t ** 3);
      points.push([mix(0), mix(1)]);
    }
  }
  points.push([...spine[spine.length - 1]] as [number, number]);
  return points.map(([x, y], i) => {
    const [px, py] = points[Math.max(0, i - 1)];
    const [nx, ny] = points[Math.min(points.length - 1, i + 1)];
    // Falls back to 1 when both neighbours coincide, so the direction becomes zero and not NaN.
    const length = Math.hypot(nx - px, ny - py) || 1;
    return [x, y, (nx - px) / length, (ny - py) / length, i / (points.length - 1)] as const;
  });
}

function fierceEye(pen: Enamel, x: number, y: number, r: number, side: number) {
  pen.dots([[x, y, r * 1.12]], '#FFE3A0');
  pen.dots([[x, y, r]], '#FFF1A8');
  pen.cell(
    [
      [x - r * 0.5, y + 2],
      [x, y - r * 0.34],
      [x + r * 0.5, y + 2],
      [x, y + r * 0.4],
    ],
    '#3A0A10',
    undefined,
    1,
  );
  pen.dots([[x - 4, y - 4, 3.4]], '#FFFFFF');
  // The end towards the middle of the face is the lower one: for r 27 it lies 9 above the eye's
  // centre, the outer end 31.
  pen.cell(
    [
      [x - side * r * 1.25, y - r * 0.35, 1],
      [x, y - r * 0.78],
      [x + side * r * 1.2, y - r * 1.15, 1],
      [x, y - r * 1.5],
    ],
    '#8E1F1C',
    undefined,
    1.5,
  );
}

/** A crown of gold points with red pearls. */
function drawCrown(pen: Enamel, x: number, foot: number, width: number) {
  // Offsets are fractions of the width, with negative dy above the foot: at(-0.5, -0.36) with x
  // 230, foot 46 and width 84 gives [188, 15.8].
  const at = (dx: number, dy: number, corner: 0 | 1 = 1): Knot => [x + dx * width, foot + dy * width, corner];
  pen.cell(
    [
      at(-0.42, 0.08),
      at(-0.5, -0.36),
      at(-0.24, -0.12),
      at(0, -0.48),
      at(0.24, -0.12),
      at(0.5, -0.36),
      at(0.42, 0.08),
      at(0, 0.16, 0),
    ],
    pen.shade(foot - width / 2, foot, '#FFE08A', '#E39A12'),
  );
  // The pearls sit slightly above the three tips. Their places scale with the width, their radii
  // do not.
  pen.dots(
    [
      [x - width * 0.5, foot - width * 0.38, 6],
      [x, foot - width * 0.5, 7],
      [x + width * 0.5, foot - width * 0.38, 6],
    ],
    '#C9442F',
  );
}
