/*
 * Builds a small green fish from a shared fork, a scaled body and a shared side fin. The back fin
 * is painted before the body, which covers its root, while gloss and eye go on last.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { fork, sideFin } from './smallParts';

export const greenling: Creature = {
  name: '小绿鱼',
  length: 60,
  field: [200, 130],
  limbs: [
    fork([48, 70], 42, 40, '#F9DE7E', '#5DB27C'),
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('150,36 128,10 96,10 72,42'), pen.shade(6, 40, '#F9DE7E', '#5DB27C'));
        pen.cell(
          knots('192,72 172,46 130,30 84,38 44,62 40,76 84,102 132,108 174,96'),
          pen.shade(30, 108, '#2F9166', '#6CC184', '#F6F5CE'),
          () => pen.scales(48, 34, 84, 76, 18, 0.5),
        );
        pen.gloss(knots('166,50 130,39 92,44'), 6);
        pen.eye(160, 66, 15);
      },
    },
    sideFin([126, 80], 40, '#F9DE7E', '#B6DB8C'),
  ],
};
