import type { Creature } from '../../../art/arcade/creature';
import { bothSides, knots } from '../../../art/arcade/curve';
import { pair } from './middleParts';

export const twinFinShark: Creature = {
  name: '双鳍鲨',
  length: 310,
  field: [440, 230],
  view: 'above',
  limbs: [
    {
      name: 'tail',
      joint: [96, 115],
      paint(pen) {
        pen.cell(
          bothSides(knots('110,115 70,108 34,84 6,68! 22,98 30,115'), 115),
          pen.between(0, 0, 110, 0, '#A9B4E6', '#5C62A8'),
        );
      },
    },
    ...pair('fin', [286, 92], 115, knots('306,94 284,60 232,18 206,6! 222,54 250,94'), (pen, of, side) =>
      pen.cell(of, pen.between(210, side > 0 ? 6 : 224, 290, 115, '#C9D0F2', '#5C62A8')),
    ),
    ...pair('second', [176, 100], 115, knots('190,102 166,74 134,58! 144,84 152,104'), (pen, of, side) =>
      pen.cell(of, pen.between(130, side > 0 ? 50 : 180, 180, 115, '#C9D0F2', '#5C62A8')),
    ),
    {
      name: 'body',
      paint(pen) {
        pen.cell(
          bothSides(
            knots('424,115 422,92 432,58 426,34 408,32 392,58 372,84 324,84 250,88 170,100 92,110 88,115'),
            115,
          ),
          pen.shade(40, 190, '#7C84C8', '#4A4F96', '#7C84C8'),
          () => {
            for (const part of [1, 0.66, 0.36]) {
              pen.wire(
                [
                  [368, 115 - 28 * part],
                  [250, 115 - 26 * part],
                  [110, 115 - 6 * part],
                ],
                0.5,
                1.4,
              );
              pen.wire(
                [
                  [368, 115 + 28 * part],
                  [250, 115 + 26 * part],
                  [110, 115 + 6 * part],
                ],
                0.5,
                1.4,
              );
            }
            pen.dots(
              [
                [404, 100, 4],
                [410, 115, 4],
                [404, 130, 4],
                [398, 84, 3],
                [398, 146, 3],
              ],
              '#FFE08A',
            );
          },
        );
        pen.cell(bothSides(knots('300,115 262,108 238,104! 246,115'), 115), '#C9D0F2', undefined, 1.4);
        pen.cell(bothSides(knots('178,115 156,110 140,108! 146,115'), 115), '#C9D0F2', undefined, 1.4);
        pen.eye(418, 42, 10);
        pen.eye(418, 188, 10);
      },
    },
  ],
};
