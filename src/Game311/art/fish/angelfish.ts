/*
 * Describes the angelfish for the arcade painter: its size and a list of limbs, each with its own
 * drawing. The fish looks to the right, and joints use the same coordinates as the outlines. The
 * long fins above and below are one shape mirrored at the height of their joint.
 */
import type { Creature } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';
import { fork, sideFin } from './smallParts';

export const angelfish: Creature = {
  name: '神仙鱼',
  length: 96,
  field: [200, 270],
  limbs: [
    fork([42, 136], 38, 34, '#FFE9B0', '#F4C05A'),
    {
      name: 'trail',
      joint: [110, 136],
      paint(pen) {
        const upper: Knot[] = knots('142,82 116,40 70,8! 72,50 62,96 60,118');
        for (const side of [0, 1]) {
          // Mirrors at y = 136: a knot at height 8 moves to 264, and its third value is kept. The
          // rays below hold mirrored numbers too, such as 82 and 190, so a change to one side
          // needs the same on the other.
          const fin = side ? upper.map(([x, y, k]) => [x, 272 - y, k] as const) : upper;
          pen.cell(fin, pen.between(150, 0, 60, 0, '#2B3B57', '#F4C05A', '#FFE9B0'), () =>
            pen.rays(
              [
                [140, side ? 190 : 82],
                [62, side ? 150 : 122],
              ],
              [
                [96, side ? 262 : 10],
                [50, side ? 250 : 22],
              ],
              7,
              0.6,
            ),
          );
        }
      },
    },
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('132,196 126,232 112,258! 118,222 116,196'), '#FFE9B0', undefined, 1.2);
        pen.cell(
          knots('194,138 172,104 136,76 92,84 54,118 38,130 38,144 56,158 94,190 138,198 174,172'),
          pen.shade(76, 198, '#F7CF73', '#FFF6DE', '#E9EEF0'),
          () => {
            for (const band of [
              knots('166,80 152,80 150,138 152,200 166,200 160,138'),
              knots('126,66 106,70 100,138 106,206 126,206 116,138'),
              knots('72,90 60,96 54,138 60,180 72,184 66,138'),
            ] as Knot[][])
              pen.flat(band, '#2B3B57');
            // Scales come after the dark bands, so they run over them as well.
            pen.scales(62, 84, 90, 100, 16, 0.4, '#D9A64A');
          },
        );
        pen.eye(166, 128, 13, { iris: '#8B1F14' });
      },
    },
    sideFin([126, 146], 30, '#FFE9B0', '#F4C05A'),
  ],
};
