/*
 * Paints a fish with a large two-lobed tail and a body with scales and tall fins. One tail lobe is
 * written out and the other is derived from it, so a change to the first changes both.
 */
import type { Creature } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';
import { sideFin } from './smallParts';

export const butterflyTail: Creature = {
  name: '蝶尾鱼',
  length: 108,
  field: [220, 170],
  limbs: [
    {
      name: 'tail',
      joint: [92, 88],
      paint(pen) {
        const wing: Knot[] = knots('98,82 76,40 36,6 8,12 14,44 4,70 40,88');
        // The second lobe reflects y about 88, the height of the joint: y 6 becomes 170, while the
        // last knot at y 88 stays put and the lobes meet there.
        for (const half of [wing, wing.map(([x, y]) => [x, 176 - y] as const)])
          pen.cell(half, pen.between(0, 0, 96, 0, '#F7B09A', '#C23A3A', '#33233A'), () =>
            pen.rays(
              '94,86 94,90',
              [
                [-4, half === wing ? 0 : 176],
                [0, 88],
              ],
              9,
              0.7,
            ),
          );
      },
    },
    {
      name: 'body',
      paint(pen) {
        pen.cell(
          knots('160,52 146,16 112,10 104,30 102,62'),
          pen.shade(10, 60, '#F7B09A', '#C23A3A', '#33233A'),
          () => pen.rays('152,54 104,64', '146,4 100,8', 6, 0.7),
        );
        pen.cell(knots('140,122 126,152 106,146 112,116'), '#C23A3A');
        pen.cell(
          knots('208,90 194,62 160,46 116,54 88,82 88,96 116,122 162,132 196,118'),
          pen.shade(46, 132, '#241B30', '#4B3352', '#E8A08A'),
          () => pen.scales(94, 50, 74, 76, 16, 0.5),
        );
        pen.gloss(knots('186,62 156,54 126,60'), 5, 0.3);
        pen.cell(knots('204,62 190,46 170,54 168,78 186,88 204,80'), '#4B3352');
        pen.eye(188, 68, 15);
      },
    },
    sideFin([152, 102], 36, '#F7B09A', '#C23A3A'),
  ],
};
