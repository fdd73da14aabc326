/*
 * Builds a small blue fish from a shared tail fork, a body painted here and a shared side fin. The
 * body paint goes from back to front: fins, then the hull with its markings, then gloss and eye.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { fork, sideFin } from './smallParts';

export const blueTang: Creature = {
  name: '小蓝鱼',
  length: 80,
  field: [200, 136],
  limbs: [
    fork([44, 68], 40, 44, '#F7B52F', '#FFDB6E'),
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('158,34 130,8 84,8 48,36 50,56'), pen.shade(6, 46, '#1E3F86', '#3F7FDD'));
        pen.cell(knots('150,104 124,130 82,128 48,100 50,80'), pen.shade(90, 130, '#3F7FDD', '#1E3F86'));
        pen.cell(
          knots('192,74 176,46 136,26 84,32 38,60 38,76 84,104 138,112 180,96'),
          pen.shade(26, 112, '#2C67CE', '#4F9BEF', '#A7D8F7'),
          () => {
            pen.flat(
              knots('156,36 110,34 64,50 36,62 36,74 70,76 104,90 142,84 130,68 100,60 128,50'),
              '#18326F',
            );
            // This lighter patch must follow the dark marking, because it sits as an island inside
            // it.
            pen.flat(knots('112,56 86,58 92,70 114,72 122,64'), '#4F9BEF');
          },
        );
        pen.gloss(knots('170,50 136,35 100,36'), 5, 0.35);
        pen.eye(166, 64, 13);
      },
    },
    sideFin([132, 82], 34, '#F7B52F', '#FFDB6E'),
  ],
};
