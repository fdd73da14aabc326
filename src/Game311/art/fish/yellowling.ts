import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { cream, fork, sideFin } from './smallParts';

export const yellowling: Creature = {
  name: '小黄鱼',
  length: 70,
  field: [200, 100],
  limbs: [
    fork([40, 52], 36, 32, '#F08A4B', '#FFD25E'),
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('140,34 132,10! 108,16 96,12! 70,22 60,42'), pen.shade(8, 40, '#F08A4B', '#FFD25E'));
        pen.cell(knots('100,68 88,88! 66,84 62,64'), '#FFC04A');
        pen.cell(
          knots('194,56 166,36 118,28 66,38 34,48 34,58 66,68 120,78 170,74'),
          pen.shade(28, 78, '#F2A42C', '#FFDB6E', cream),
          () => {
            pen.wire(knots('150,52 100,50 40,53'), 0.8, 1.2, '#D9781F');
            pen.scales(52, 30, 80, 24, 12, 0.55);
          },
        );
        pen.eye(166, 50, 11);
        pen.wire(knots('146,40 140,54 146,68'), 0.8, 1.3, '#C9661B');
      },
    },
    sideFin([134, 62], 30, '#F08A4B', '#FFDB6E'),
  ],
};
