/*
 * Holds the parts that animals seen from above have in common: pair turns one outline into a left
 * and a right limb, and turtle builds a whole animal from colours and an inlay. Legs come before
 * the body in the limbs, so that the shell covers their roots.
 */
import type { Creature, Limb } from '../../../art/arcade/creature';
import { bothSides, flipped, type Knot, knots } from '../../../art/arcade/curve';
import type { Enamel } from '../../../art/arcade/enamel';

/** A limb and its mirror image on the other side of an animal that is seen from above. */
export const pair = (
  name: string,
  [x, y]: readonly [number, number],
  axis: number,
  knots: readonly Knot[],
  paint: (pen: Enamel, of: readonly Knot[], side: 1 | -1) => void,
): Limb[] => [
  { name: `${name}Left`, joint: [x, y], paint: (pen) => paint(pen, knots, 1) },
  { name: `${name}Right`, joint: [x, 2 * axis - y], paint: (pen) => paint(pen, flipped(knots, axis), -1) },
];

/**
 * Needs two skin colours and three for the shell, the last being the rim. The mirror axis is y
 * 110. pair mirrors the outline but not what the callback draws, so the spots are written out for
 * both sides: 50 and 170 both lie 60 from the axis.
 */
export const turtle = (
  name: string,
  skin: string[],
  shell: string[],
  mark: string,
  inlay: (pen: Enamel) => void,
): Creature => ({
  name,
  length: 140,
  field: [240, 220],
  view: 'above',
  limbs: [
    ...pair('hind', [74, 74], 110, knots('84,70 60,44 34,38 32,54 52,76 76,86'), (pen, of) =>
      pen.cell(of, skin[1], () =>
        pen.dots(
          [
            [48, 50, 4],
            [60, 62, 4],
            [48, 170, 4],
            [60, 158, 4],
          ],
          mark,
        ),
      ),
    ),
    ...pair('front', [152, 64], 110, knots('164,68 160,36 128,10 100,6 104,22 128,42 138,72'), (pen, of) =>
      pen.cell(of, pen.shade(0, 220, skin[1], skin[0], skin[1]), () =>
        pen.dots(
          [
            [118, 18, 5],
            [134, 30, 5],
            [148, 46, 5],
            [118, 202, 5],
            [134, 190, 5],
            [148, 174, 5],
          ],
          mark,
        ),
      ),
    ),
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('52,104 26,110 52,116'), skin[1]);
        // The neck reaches back to x 168, under the shell that is painted afterwards and starts at
        // 188.
        pen.cell(
          bothSides(knots('230,110 218,92 194,90 168,96'), 110),
          pen.between(160, 0, 232, 0, ...skin),
          () =>
            pen.dots(
              [
                [190, 104, 4],
                [190, 117, 4],
                [178, 110, 4],
              ],
              mark,
            ),
        );
        pen.eye(214, 97, 6.5);
        pen.eye(214, 123, 6.5);
        // The rim goes down first; the smaller plate on top leaves a border of about 10 showing.
        pen.cell(bothSides(knots('188,110 176,72 140,48 96,52 60,78 48,110'), 110), shell[2]);
        pen.cell(
          bothSides(knots('178,110 168,78 138,58 98,62 68,84 58,110'), 110),
          pen.glowDisc(124, 104, 72, shell[0], shell[1]),
          () => inlay(pen),
          1.4,
        );
      },
    },
  ],
});
