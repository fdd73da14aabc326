/*
 * Describes the anglerfish: a tail, a body with a wide toothed mouth, a side fin, and a lamp that
 * is a limb of its own. The lamp hangs at the end of a stalk that belongs to the body, so the two
 * must agree on the point where they meet.
 */
import type { Creature } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';
import { cream, fork, sideFin } from './smallParts';

export const anglerfish: Creature = {
  name: '安康鱼',
  length: 118,
  field: [220, 180],
  limbs: [
    fork([42, 112], 38, 36, '#C77C53', '#6D4156'),
    {
      name: 'body',
      paint(pen) {
        // The stalk ends at (190, 26), which is also the lamp's joint. Moving one without the
        // other would tear the lamp off.
        pen.wire(knots('126,54 132,14 166,4 190,26'), 1, 3);
        pen.cell(knots('110,52 92,26 62,36 54,84'), pen.shade(26, 80, '#C77C53', '#6D4156'), () =>
          pen.rays('106,56 56,84', '100,16 50,34', 5, 0.6),
        );
        pen.cell(
          knots(
            '196,76! 168,54 126,46 82,62 42,100 40,122 78,152 134,170 186,154 212,120! 180,128 152,112 160,90',
          ),
          pen.shade(46, 170, '#7C4B63', '#9A6470', '#E1B08A'),
          () =>
            pen.dots(
              [
                [96, 84, 7],
                [76, 108, 5],
                [112, 104, 6],
                [96, 128, 5],
                [128, 140, 6],
                [120, 72, 4],
              ],
              'rgba(60,24,44,.35)',
            ),
        );
        const mouth: Knot[] = knots('196,76! 166,88 152,110 178,130 212,120! 206,98');
        pen.cell(mouth, '#3A1626', () => {
          // Each tooth is a base point and the way to its tip. A positive dy points down from the
          // upper jaw: 190, 80, 2, 18 has its base at height 77 and its tip at (192, 98). A
          // negative dy points up, with the base 3 below the point.
          for (const [x, y, dx, dy] of [
            [190, 80, 2, 18],
            [176, 84, 5, 17],
            [164, 92, 9, 12],
            [206, 122, -4, -18],
            [192, 128, -3, -17],
            [178, 130, 1, -14],
          ])
            pen.flat(
              [
                [x - 6, y + (dy > 0 ? -3 : 3), 1],
                [x + dx, y + dy, 1],
                [x + 6, y + (dy > 0 ? -3 : 3), 1],
              ],
              cream,
            );
        });
        pen.eye(148, 76, 13, { iris: '#7F2418', white: '#FFE9A6' });
      },
    },
    {
      name: 'lamp',
      joint: [190, 26],
      paint(pen) {
        pen.dots([[190, 30, 28]], pen.glowAt(190, 30, 28, '#FFE27A'));
        pen.cell(knots('190,16 204,30 190,46 176,30'), '#FFF1A8');
      },
    },
    sideFin([104, 116], 42, '#C77C53', '#9A6470'),
  ],
};
