/*
 * Draws the parrotfish as forked tail, body and side fin, from back to front. Within the body, the
 * back and belly fins come before the hull, which covers their feet, and the beak and eye come
 * after it.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { cream, fork, sideFin } from './smallParts';

export const parrotfish: Creature = {
  name: '莺歌鱼',
  length: 92,
  field: [200, 132],
  limbs: [
    fork([42, 66], 40, 42, '#F59AA4', '#F9C36A', '#3FB3B0'),
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('148,30 134,10 84,10 54,30 52,46'), pen.shade(8, 44, '#F28C93', '#F9C36A'), () =>
          pen.rays('140,36 56,50', '140,6 56,14', 8, 0.6),
        );
        pen.cell(knots('106,98 90,120 62,112 58,86'), '#F28C93');
        pen.cell(
          knots('186,74 184,48 160,28 112,22 64,40 36,58 36,74 66,94 116,110 166,102'),
          pen.shade(22, 110, '#1F8FA0', '#46C0AE', '#BDE6B4'),
          () => {
            pen.scales(44, 22, 92, 88, 17, 0.62);
            // The face colour is half transparent and laid over the scales, so they still show
            // through.
            pen.flat(knots('200,20 164,24 150,54 160,90 180,110 210,100'), 'rgba(246,190,120,.55)');
            pen.wire(knots('152,44 166,56 184,58'), 1, 1.6, '#F28C93');
          },
        );
        // The beak starts at x 174, behind the hull's front edge at 186, which leaves no gap.
        pen.cell(knots('178,64 196,66 194,78 184,88 174,82'), cream, () =>
          pen.wire(
            [
              [172, 76],
              [200, 75],
            ],
            1,
            1.2,
            '#A9570B',
          ),
        );
        pen.eye(158, 56, 12);
      },
    },
    sideFin([128, 70], 36, '#F9C36A', '#F28C93'),
  ],
};
