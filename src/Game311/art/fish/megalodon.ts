/*
 * Draws the megalodon facing right, from shared shark parts and its own outlines. The tail and the
 * jaw are laid down before the body, so the body overlaps where they join it, and the side fin
 * comes last, on top. The jaw is a limb with its own joint, which is why the lower teeth are
 * painted there and the upper ones with the body.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { gills, sharkTail, teeth } from './sharkParts';

export const megalodon: Creature = {
  name: '巨齿鲨',
  length: 290,
  field: [440, 230],
  limbs: [
    sharkTail([60, 110], 92, '#7C9C8A', '#3B5E5B'),
    {
      name: 'jaw',
      joint: [322, 146],
      paint(pen) {
        pen.cell(
          knots('424,176! 380,190 330,186 282,164 300,140 340,140 372,158'),
          pen.shade(140, 190, '#DCE4D0', '#A9BFAE'),
        );
        // Running from left to right makes these teeth point up.
        teeth(pen, [366, 156], [420, 176], 5, 20);
      },
    },
    {
      name: 'body',
      paint(pen) {
        // The back fin reaches down to y 62 at x 200, below the edge of the back, so the body
        // painted later closes the seam.
        pen.cell(knots('276,46 244,12 212,0! 216,30 200,62'), pen.shade(0, 60, '#7C9C8A', '#3B5E5B'));
        pen.cell(knots('130,84 112,64! 106,90'), '#3B5E5B');
        pen.flat(knots('424,128! 344,138 318,156 384,172 422,178! 392,152'), '#5A1620');
        pen.cell(
          knots(
            '436,112 404,72 330,46 240,44 150,72 88,102 54,106 54,118 92,124 156,148 240,176 300,176 318,152 346,136 390,130 428,130!',
          ),
          pen.shade(44, 176, '#27484A', '#52796F', '#7FA08D'),
          () => {
            pen.flat(knots('346,136 310,140 250,138 150,124 50,110 60,200 320,200'), '#E4EAD6');
            for (const [x, y] of [
              [270, 74],
              [240, 68],
              [210, 76],
              [256, 98],
              [224, 100],
            ])
              pen.wire(
                [
                  [x - 9, y - 6],
                  [x + 9, y + 6],
                ],
                0.5,
                1.6,
                '#16302F',
              );
          },
        );
        // Given from right to left, so that the teeth hang down: the first has its tip near [424,
        // 150].
        teeth(pen, [428, 130], [346, 138], 7, 20);
        // Four slits 13 apart, at x 292, 279, 266 and 253.
        gills(pen, 292, 112, 40, 4, 13);
        pen.eye(378, 92, 12, { iris: '#16100C', white: '#FFE08A', brow: 0.9, lid: '#3B5E5B' });
      },
    },
    {
      name: 'fin',
      joint: [246, 160],
      paint(pen) {
        pen.cell(
          knots('264,154 236,186 192,226! 194,190 214,156'),
          pen.between(192, 226, 264, 150, '#7C9C8A', '#3B5E5B'),
        );
      },
    },
  ],
};
