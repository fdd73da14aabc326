/*
 * Paints a golden shark on the shared shark hull, with a wave pattern on its flank. Fins go under
 * the hull; the hull's inlay then layers waves, belly and face, and the gills, mouth and eye
 * finish the body.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { gills, hull, sharkTail, teeth } from './sharkParts';

export const goldShark: Creature = {
  name: '金鲨鱼',
  length: 330,
  field: [440, 230],
  gold: '#FFF0B4',
  limbs: [
    sharkTail([60, 110], 96, '#E0634A', '#F4AE2E'),
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('270,54 238,14 204,2! 208,34 192,64'), pen.shade(2, 60, '#E0634A', '#F4AE2E'), () =>
          pen.rays('262,56 196,62', '230,0 196,0', 5, 0.7),
        );
        pen.cell(knots('130,84 112,66! 106,92'), '#E0634A');
        pen.cell(knots('150,136 126,160! 122,134'), '#E0634A');
        pen.cell(hull, pen.shade(50, 150, '#D27A0C', '#FFC545', '#FFE9A0'), () => {
          for (const [x, w, h] of [
            [120, 110, 36],
            [200, 130, 60],
            [286, 130, 74],
            [350, 100, 48],
          ])
            for (const part of [1, 0.78, 0.56, 0.34]) {
              // Each triple is centre x, width and control height, with feet at y 140. For 200,
              // 130, 60 the outer hill spans x 135 to 265 and peaks 45 up, at y 95; smaller parts
              // nest inside it.
              const hill = new Path2D();
              hill.moveTo(x - (w / 2) * part, 140);
              hill.bezierCurveTo(
                x - w * 0.2 * part,
                140 - h * part,
                x + w * 0.2 * part,
                140 - h * part,
                x + (w / 2) * part,
                140,
              );
              pen.wire(hill, 0.8, 1.4, '#B5600C');
            }
          // The belly's edge lies above y 140, so it hides the feet of the hills. The face patch
          // then mutes the front ones.
          pen.flat(knots('450,118 390,118 330,126 240,126 140,118 50,112 60,170 420,170'), '#FFF6DE');
          pen.flat(knots('450,60 356,56 344,100 352,126 450,130'), 'rgba(255,205,92,.9)');
        });
        pen.gloss(knots('390,82 320,62 250,58'), 6, 0.55);
        gills(pen, 340, 106, 30, 3, 11);
        // The dark mouth must precede the teeth, which run along its opening.
        pen.flat(knots('418,122! 392,132 352,134! 380,122'), '#8E2420');
        teeth(pen, [414, 122], [356, 130], 8, 9);
        pen.eye(386, 94, 11, { iris: '#7F2418', white: '#FFFDF3', brow: 0.4, lid: '#E39A12' });
      },
    },
    {
      name: 'fin',
      joint: [276, 138],
      paint(pen) {
        pen.cell(
          knots('294,134 268,168 218,212! 222,174 246,138'),
          pen.between(218, 212, 294, 130, '#E0634A', '#F4AE2E'),
          () => pen.rays('290,136 250,140', '230,230 200,200', 4, 0.7),
        );
      },
    },
  ],
};
