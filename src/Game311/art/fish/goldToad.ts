/*
 * Paints an upright golden toad holding a coin in its mouth. Legs are drawn from one set of knots
 * reflected for the right side, while eyes and hands use a sign of -1 or 1 around the centre line
 * at x 220. The body stacks belly, warts, eyes, mouth and coin, so the order of calls decides what
 * stays visible.
 */
import type { Creature, Limb } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';
import type { Enamel } from '../../../art/arcade/enamel';

export const goldToad: Creature = {
  name: '金蟾',
  length: 380,
  field: [440, 350],
  view: 'upright',
  gold: '#FFF0B4',
  limbs: [
    ...[0, 1].map(
      (side): Limb => ({
        name: side ? 'legRight' : 'legLeft',
        joint: [side ? 328 : 112, 236],
        paint(pen) {
          // Reflection maps x to 440 - x, so 150 becomes 290. The third knot value is passed on,
          // which keeps corners alike on both sides.
          const at = (knots: Knot[]) => (side ? knots.map(([x, y, k]) => [440 - x, y, k] as const) : knots);
          pen.cell(
            at(knots('150,206 92,196 40,226 22,276 52,296 110,292 150,268')),
            pen.shade(196, 296, '#E39A12', '#B86C0C'),
          );
          // The foot overlaps the lower leg and follows it to lie in front.
          pen.cell(
            at(knots('96,272 50,270 16,284 2,304 22,304 18,322 42,314 50,330 72,314 104,306')),
            '#F4AE2E',
          );
        },
      }),
    ),
    {
      name: 'body',
      paint(pen) {
        pen.cell(
          knots(
            '220,92 304,102 360,156 366,228 328,288 270,310 220,314 170,310 112,288 74,228 80,156 136,102',
          ),
          pen.shade(92, 314, '#F2A920', '#FFCF57', '#E39A12'),
          () => {
            pen.flat(knots('220,210 296,222 318,270 280,330 160,330 122,270 144,222'), '#FFF1C4');
            for (const part of [1, 0.74, 0.48]) {
              const belly = new Path2D();
              // Going from pi to twice pi draws the upper half of the ellipse. The outer fold tops
              // out at y 226 and the smallest near 276, all centred on (220, 322).
              belly.ellipse(220, 322, 92 * part, 96 * part, 0, Math.PI, 2 * Math.PI);
              pen.wire(belly, 0.8, 1.5, '#E39A12');
            }
            pen.dots(
              [
                [110, 186, 10],
                [98, 218, 7],
                [126, 160, 7],
                [330, 186, 10],
                [342, 218, 7],
                [314, 160, 7],
                [116, 250, 8],
                [324, 250, 8],
              ],
              '#C9442F',
            );
            // These highlights sit slightly up and left of the two largest warts, on both sides
            // alike, as if lit from one direction.
            pen.dots(
              [
                [108, 183, 4],
                [328, 183, 4],
              ],
              '#FFD7B0',
            );
          },
        );
        for (const side of [-1, 1]) {
          // The eyes are centred at x 142 and 298. Their domes reach from y 50 down to 132, so
          // they rise above the head and overlap it.
          const x = 220 + side * 78;
          pen.cell(
            [
              [x - 40, 112],
              [x - 30, 66],
              [x + 2, 50],
              [x + 32, 66],
              [x + 40, 112],
              [x, 132],
            ],
            pen.shade(50, 130, '#FFD768', '#E39A12'),
          );
          pen.eye(x, 90, 25, { iris: '#0D3F38', white: '#7FE0B4' });
        }
        pen.cell(
          knots('96,176 150,204 220,210 290,204 344,176 312,226 220,240 128,226'),
          '#8E2420',
          undefined,
          1.5,
        );
        // The coin spans y 180 to 272, wider than the mouth is deep, so it is painted over the
        // lips.
        drawCash(pen, 220, 226, 46);
      },
    },
    {
      name: 'hand',
      joint: [220, 300],
      paint(pen) {
        // Both hands belong to one limb and share its joint; the sign places their inner tops at x
        // 124 and 316.
        for (const side of [-1, 1])
          pen.cell(
            [
              [220 + side * 96, 282],
              [220 + side * 122, 300],
              [220 + side * 132, 322],
              [220 + side * 110, 322],
              [220 + side * 102, 336],
              [220 + side * 86, 324],
              [220 + side * 68, 332],
              [220 + side * 66, 312],
              [220 + side * 72, 290],
            ],
            '#F4AE2E',
          );
      },
    },
  ],
};

/** The square-holed coin in the toad's mouth. */
function drawCash(pen: Enamel, x: number, y: number, r: number) {
  const disc = new Path2D();
  disc.arc(x, y, r, 0, 2 * Math.PI);
  pen.cell(disc, pen.shade(y - r, y + r, '#FFF1C4', '#F4AE2E'), undefined, 2.4);
  // With r 46 the ring has a radius of about 36, leaving a rim of about 10.
  const ring = new Path2D();
  ring.arc(x, y, r * 0.78, 0, 2 * Math.PI);
  pen.wire(ring, 1, 2.2, '#A9670B');
  // The hole is about 24 wide and uses the mouth's colour, so the coin looks pierced although
  // nothing is cut out.
  pen.cell(
    [
      [x - r * 0.26, y - r * 0.26, 1],
      [x + r * 0.26, y - r * 0.26, 1],
      [x + r * 0.26, y + r * 0.26, 1],
      [x - r * 0.26, y + r * 0.26, 1],
    ],
    '#8E2420',
    undefined,
    1.5,
  );
}
