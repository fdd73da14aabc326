/*
 * Draws the small neon fish as tail, body and side fin, with a glowing stripe along its flank. The
 * glow is a canvas shadow, switched on for that stripe alone.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { fork, sideFin } from './smallParts';

export const neonFish: Creature = {
  name: '霓虹鱼',
  length: 78,
  field: [200, 92],
  limbs: [
    fork([38, 48], 34, 30, 'rgba(220,248,255,.75)', '#E5484F'),
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('116,24 100,4 80,8 76,30'), 'rgba(220,248,255,.75)');
        pen.cell(knots('96,68 84,88 58,82 56,60'), 'rgba(255,200,196,.8)');
        pen.cell(
          knots('194,50 170,30 120,20 66,32 32,44 32,54 66,64 120,74 172,68'),
          pen.shade(20, 74, '#173A63', '#23527F', '#F4F8EA'),
          () => {
            pen.flat(knots('124,50 80,50 30,44 28,60 70,70 126,78'), '#E5333F');
            // Set after the red patch, so that only the stripe glows.
            pen.c.shadowColor = '#5CF3FF';
            pen.c.shadowBlur = 12;
            pen.flat(knots('186,40 130,34 70,38 40,44 72,48 130,48 186,50'), '#6CF6F4');
            // A transparent shadow is not drawn, whatever the blur; without this line later
            // strokes could glow too.
            pen.c.shadowColor = 'transparent';
          },
        );
        pen.eye(170, 46, 11);
      },
    },
    sideFin([132, 58], 26, 'rgba(220,248,255,.8)', 'rgba(220,248,255,.8)'),
  ],
};
