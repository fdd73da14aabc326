/*
 * Draws the small red fish as tail, body and side fin, from back to front. The tail reaches to x
 * 62 and the body starts at 50, so their overlap hides the seam.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { sideFin } from './smallParts';

export const redling: Creature = {
  name: '小红鱼',
  length: 64,
  field: [200, 160],
  limbs: [
    {
      name: 'tail',
      joint: [56, 92],
      paint(pen) {
        pen.cell(
          knots('62,82 40,58 10,48 4,74 20,92 4,112 10,138 40,126 62,102'),
          pen.between(0, 0, 60, 0, '#FFE2C2', '#EE6B52'),
        );
        pen.rays('54,86 54,98', '10,58 10,128', 6, 0.55);
      },
    },
    {
      name: 'body',
      paint(pen) {
        // Both this fin and the one at the belly go before the hull, whose edge then covers their
        // feet.
        pen.cell(knots('146,48 134,12 98,4 76,22 64,62'), pen.shade(4, 60, '#FFE2C2', '#E4553F'), () =>
          pen.rays('140,52 70,62', '134,6 78,12', 5, 0.55),
        );
        pen.cell(knots('112,130 96,152 78,146 80,120'), '#F28A6C');
        pen.cell(
          knots('190,94 170,58 128,40 84,52 50,86 50,98 84,130 130,140 172,124'),
          pen.shade(40, 140, '#C63A2B', '#EF6A4E', '#FFE7CE'),
          () => pen.scales(58, 44, 78, 90, 20, 0.5),
        );
        pen.gloss(knots('164,62 130,50 94,58'), 6);
        // Painted after the scales and the gloss, so neither crosses the eye.
        pen.eye(156, 84, 17);
      },
    },
    sideFin([122, 100], 42, '#FFE2C2', '#F28A6C'),
  ],
};
