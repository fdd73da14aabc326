/*
 * Draws a lobster from above, mirrored about y 85, half the field's height. The tail is painted
 * first, then the two claws that pair makes from one outline, then the body, whose shell covers
 * the roots of the claws. A change to one side has to keep to that axis, or the halves no longer
 * match.
 */
import type { Creature } from '../../../art/arcade/creature';
import { bothSides, type Knot, knots } from '../../../art/arcade/curve';
import { pair } from './middleParts';

export const lobster: Creature = {
  name: '龙虾',
  length: 186,
  field: [310, 170],
  view: 'above',
  limbs: [
    {
      name: 'tail',
      joint: [134, 85],
      paint(pen) {
        for (const fan of [
          knots('40,78 10,44 2,58 14,80'),
          knots('40,92 10,126 2,112 14,90'),
          knots('40,76 4,72 4,98 40,94'),
        ] as Knot[][])
          pen.cell(fan, pen.between(0, 0, 40, 0, '#F7936B', '#B5342A'), () =>
            pen.rays('40,82 40,88', '0,40 0,130', 9, 0.6),
          );
        // The plates run from the tail fan forwards. Each is 26 long but starts only 17 after the
        // last, so it overlaps that one by 9; the half width grows from 14 to 26.
        for (let i = 0; i < 6; i++) {
          const [x, half] = [34 + i * 17, 14 + i * 2.4];
          // Only the upper half is written out, starting and ending on the axis; bothSides adds
          // the other.
          pen.cell(
            bothSides(
              [
                [x + 26, 85],
                [x + 22, 85 - half],
                [x + 4, 85 - half - 2],
                [x, 85],
              ],
              85,
            ),
            pen.shade(85 - half, 85 + half, '#8E2420', '#E2523C', '#8E2420'),
            undefined,
            1.3,
          );
        }
      },
    },
    ...pair(
      'claw',
      [210, 62],
      85,
      knots('204,66 216,42 232,22 262,14 296,22! 272,30 268,36! 296,38! 276,52 248,54 230,50 214,70'),
      (pen, of) => pen.cell(of, pen.between(204, 0, 300, 0, '#B5342A', '#E2523C', '#F7936B')),
    ),
    {
      name: 'body',
      paint(pen) {
        // Legs and feelers are painted before the shell, which hides where they start. For side 1
        // the first leg runs through y 101, 125 and 141, for side -1 through 69, 45 and 29.
        for (const side of [1, -1])
          for (const x of [158, 176, 194])
            pen.wire(
              [
                [x, 85 + side * 16],
                [x + 6, 85 + side * 40],
                [x - 10, 85 + side * 56],
              ],
              1,
              3.4,
              '#D3483A',
            );
        for (const side of [1, -1])
          pen.wire(
            [
              [236, 85 + side * 6],
              [270, 85 + side * 12],
              [306, 85 + side * 4],
            ],
            0.95,
            1.6,
            '#FFD7A0',
          );
        // The five colours read the same both ways, so the lightest falls on the midline at y 85.
        pen.cell(
          bothSides(knots('246,85 226,68 190,60 150,62 132,74 128,85'), 85),
          pen.shade(60, 110, '#8E2420', '#E2523C', '#F7936B', '#E2523C', '#8E2420'),
          () => pen.wire(knots('232,85 180,85 130,85'), 0.7, 1.4),
        );
        pen.wire(knots('206,62 196,85 206,108'), 0.7, 1.4);
        pen.eye(230, 72, 7);
        pen.eye(230, 98, 7);
      },
    },
  ],
};
