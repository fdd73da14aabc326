/*
 * Paints an upright crab from two leg groups, two claws and a body. Legs and claws are written
 * once for the left side, and side 1 reflects them across the 260-wide field, so one set of knots
 * serves both. The body adds eye stalks, shell and face in that order.
 */
import type { Creature, Limb } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';

export const crab: Creature = {
  name: '螃蟹',
  length: 164,
  field: [260, 190],
  view: 'upright',
  limbs: [
    ...[0, 1].map(
      (side): Limb => ({
        name: side ? 'legsRight' : 'legsLeft',
        joint: [side ? 186 : 74, 120],
        paint(pen) {
          // Reflection maps x to 260 - x, so 92 becomes 168, and passes the third knot value on
          // unchanged so both sides keep the same corners. The parameter hides the imported knots
          // function inside this helper.
          const mirror = (knots: Knot[]) =>
            side ? knots.map(([x, y, k]) => [260 - x, y, k] as const) : knots;
          for (const leg of [
            knots('92,104 46,92 16,116 6,140! 30,122 52,108 88,120'),
            knots('92,118 52,114 28,138 20,164! 42,144 58,130 92,134'),
            knots('98,132 64,134 46,156 42,182! 60,162 72,148 102,146'),
          ] as Knot[][])
            pen.cell(mirror(leg), '#E0583A', undefined, 1.3);
        },
      }),
    ),
    ...[0, 1].map(
      (side): Limb => ({
        name: side ? 'clawRight' : 'clawLeft',
        joint: [side ? 184 : 76, 92],
        paint(pen) {
          const mirror = (knots: Knot[]) =>
            side ? knots.map(([x, y, k]) => [260 - x, y, k] as const) : knots;
          pen.cell(mirror(knots('86,92 58,84 44,62 56,54 72,72 90,80')), '#D64A30');
          // The gradient is not passed through the mirror, so its ends are chosen by side: x 10
          // and 80 on the left become 250 and 180 on the right.
          pen.cell(
            mirror(knots('60,64 30,62 12,40 20,10 44,0! 40,20 50,30! 64,12 72,4! 82,30 76,54')),
            pen.between(side ? 250 : 10, 0, side ? 180 : 80, 60, '#F7936B', '#D64A30'),
          );
        },
      }),
    ),
    {
      name: 'body',
      paint(pen) {
        // The stalks spread by a tenth of their distance from the centre line at 130: x 108 ends
        // at 105.8, under the eye at 106. The shell covers their lower ends.
        for (const x of [108, 152]) {
          pen.wire(
            [
              [x, 76],
              [x + (x - 130) * 0.1, 50],
            ],
            1,
            5,
            '#D64A30',
          );
        }
        pen.cell(
          knots('130,70 176,74 206,96 198,126 164,150 130,156 96,150 62,126 54,96 84,74'),
          pen.shade(70, 156, '#F58A5F', '#E0583A', '#C23A28'),
          () => {
            for (const [x, w, h] of [
              [92, 78, 52],
              [168, 78, 52],
              [130, 84, 36],
            ]) {
              for (const part of [1, 0.7, 0.42]) {
                // Each triple is centre x, width and control height, and the three parts scale one
                // hill about its foot at y 160. A cubic curve with level controls rises three
                // quarters of their height, so h 52 peaks 39 above the foot.
                const hill = new Path2D();
                hill.moveTo(x - (w / 2) * part, 160);
                hill.bezierCurveTo(
                  x - w * 0.2 * part,
                  160 - h * part,
                  x + w * 0.2 * part,
                  160 - h * part,
                  x + (w / 2) * part,
                  160,
                );
                pen.wire(hill, 0.7, 1.2);
              }
            }
          },
        );
        pen.wire(knots('112,114 130,122 148,114'), 1, 2, '#7F2418');
        pen.dots(
          [
            [92, 106, 9],
            [168, 106, 9],
          ],
          'rgba(255,200,150,.5)',
        );
        pen.eye(106, 44, 13);
        pen.eye(154, 44, 13);
      },
    },
  ],
};
