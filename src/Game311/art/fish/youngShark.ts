import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { gills, sharkTail, teeth } from './sharkParts';

export const youngShark: Creature = {
  name: '小鲨鱼',
  length: 190,
  field: [300, 190],
  limbs: [
    sharkTail([58, 104], 72, '#8CC6DD', '#4E93B8'),
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('190,46 166,14 146,4! 146,30 132,56'), pen.shade(4, 56, '#8CC6DD', '#4E93B8'));
        pen.cell(
          knots('288,100 266,62 214,38 148,44 88,80 50,98 50,112 90,128 150,156 220,162 270,138'),
          pen.shade(36, 162, '#3F82A9', '#79B7D3', '#79B7D3'),
          () => pen.flat(knots('310,112 256,112 200,118 140,122 60,108 70,180 290,190'), '#F6FAF0'),
        );
        pen.gloss(knots('256,66 212,48 160,52'), 7, 0.4);
        gills(pen, 196, 98, 26, 3, 12);
        pen.wire(knots('276,122 256,134 232,132'), 1, 2, '#27526E');
        teeth(pen, [270, 126], [240, 134], 3, -8);
        pen.eye(242, 88, 15);
        pen.dots([[228, 116, 9]], 'rgba(240,130,110,.45)');
      },
    },
    {
      name: 'fin',
      joint: [182, 134],
      paint(pen) {
        pen.cell(
          knots('194,130 172,154 140,180! 142,152 158,132'),
          pen.between(140, 180, 194, 130, '#8CC6DD', '#4E93B8'),
        );
      },
    },
  ],
};
