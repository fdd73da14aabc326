/*
 * Paints an orange fish with white bands and dark edging from a tail, a body and a shared side
 * fin. The dark edges come from layering: a dark shape goes down first and a smaller or
 * overlapping bright one covers its middle.
 */
import type { Creature } from '../../../art/arcade/creature';
import { curve, type Knot, knots } from '../../../art/arcade/curve';
import { sideFin } from './smallParts';

export const clownfish: Creature = {
  name: '小丑鱼',
  length: 80,
  field: [200, 126],
  limbs: [
    {
      name: 'tail',
      joint: [44, 66],
      paint(pen) {
        pen.cell(knots('52,54 30,38 10,42 2,66 10,90 30,94 52,78'), '#33302E', () =>
          pen.flat(knots('60,50 30,46 16,50 10,66 16,82 30,86 60,82'), '#F37A31'),
        );
      },
    },
    {
      name: 'body',
      paint(pen) {
        const fins: Knot[][] = [
          knots('154,34 140,10 112,14 96,22 74,10 54,26 56,48'),
          knots('110,100 96,122 68,116 60,88'),
        ];
        for (const fin of fins)
          pen.cell(fin, '#33302E', () => {
            // Shrinking to 0.93 and shifting by (8, 6) leaves a point near (114, 86) in place and
            // pulls the rest towards it, so (140, 10) lands near (138, 15) and a dark rim remains.
            // Save and restore keep this transform from reaching later drawing.
            pen.c.save();
            pen.c.translate(8, 6);
            pen.c.scale(0.93, 0.93);
            pen.flat(fin, '#F37A31');
            pen.c.restore();
          });
        pen.cell(
          knots('192,70 172,42 132,26 84,32 42,54 42,78 86,102 134,108 176,94'),
          pen.shade(26, 108, '#E85A1F', '#FB8C3C', '#FFB56B'),
          () => {
            for (const band of [
              knots('156,20 136,24 138,60 128,74 138,112 154,112 148,78 158,62'),
              knots('106,20 84,24 92,52 78,70 88,112 108,112 98,74 112,54'),
              knots('62,34 50,44 52,66 50,90 62,96 58,66'),
            ] as Knot[][]) {
              // The 9-wide stroke straddles the band's edge; the white fill then hides its inner
              // half, leaving about 4.5 of dark line outside.
              pen.c.strokeStyle = '#33302E';
              pen.c.lineWidth = 9;
              pen.c.stroke(curve(band));
              pen.flat(band, '#FFFBF0');
            }
          },
        );
        pen.eye(168, 62, 13);
      },
    },
    sideFin([122, 76], 38, '#33302E', '#F37A31'),
  ],
};
