/*
 * Paints a grey shark on the shared hull and tail, with a pale belly in place of a flank pattern.
 * As with the other sharks, fins precede the hull and facial details follow it.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { gills, hull, sharkTail, teeth } from './sharkParts';

export const greatShark: Creature = {
  name: '大鲨鱼',
  length: 310,
  field: [440, 230],
  limbs: [
    sharkTail([60, 110], 96, '#A5BCCB', '#56748C'),
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('270,54 238,14 204,2! 208,34 192,64'), pen.shade(2, 60, '#A5BCCB', '#56748C'));
        pen.cell(knots('130,84 112,66! 106,92'), '#56748C');
        pen.cell(knots('150,136 126,160! 122,134'), '#A5BCCB');
        // The belly is an inlay whose knots run past the hull on both ends and below, so the pale
        // area has no gap at the outline.
        pen.cell(hull, pen.shade(50, 150, '#3D5A73', '#6E8DA4', '#9FB7C6'), () => {
          pen.flat(knots('450,116 390,114 330,120 240,118 140,112 50,108 60,170 420,170'), '#F7F8EE');
        });
        pen.gloss(knots('390,82 320,62 250,58'), 6, 0.35);
        gills(pen, 330, 108, 34, 5, 11);
        // The mouth fill is the dark ground for the teeth, so it has to come first.
        pen.flat(knots('418,122! 392,132 352,134! 380,122'), '#6E1F28');
        teeth(pen, [414, 122], [356, 130], 8, 9);
        pen.eye(386, 94, 10, { iris: '#12100E', white: '#F4E7C0', brow: 0.6, lid: '#56748C' });
      },
    },
    {
      name: 'fin',
      joint: [276, 138],
      paint(pen) {
        pen.cell(
          knots('294,134 268,168 218,212! 222,174 246,138'),
          pen.between(218, 212, 294, 130, '#A5BCCB', '#56748C'),
        );
      },
    },
  ],
};
