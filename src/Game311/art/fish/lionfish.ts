/*
 * Draws the lionfish in four limbs from back to front: tail, spines, body and breast fin. The
 * spines and the fin are fans worked out in loops, with two colours taking turns, while the body
 * is a fixed outline with stripes. The order matters, since the body hides the roots of the front
 * spines and the fin must lie on top of the body.
 */
import type { Creature } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';
import { fork } from './smallParts';

export const lionfish: Creature = {
  name: '狮子鱼',
  length: 128,
  field: [230, 200],
  limbs: [
    fork([46, 112], 42, 34, '#FFF0D8', '#D0523B'),
    {
      name: 'spines',
      joint: [130, 104],
      paint(pen) {
        for (let i = 0; i < 9; i++) {
          const x = 158 - i * 12;
          // The fourth spine (i = 3) is the tallest, its tip at y 10; the first ends at 31 and the
          // last at 45. The lean grows from 26 to 38 towards the tail.
          const tip: Knot = [x - 26 - i * 1.5, 10 + Math.abs(i - 3) * 7, 1];
          pen.cell(
            [[x, 82, 1], [x - 6, 46], tip, [x - 18, 50], [x - 10, 84, 1]],
            i % 2 ? '#FFF0D8' : '#C9442F',
            undefined,
            1.2,
          );
        }
      },
    },
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('112,138 92,174 70,164 70,130'), '#D0523B');
        pen.cell(
          knots('214,112 194,86 152,72 100,80 46,104 46,120 100,142 156,150 200,136'),
          pen.shade(72, 150, '#C23A28', '#E87556', '#FFF0D8'),
          () => {
            // Seven bands, 19 apart from x 170 down to 56, whose middles sit 5 to 6 further left
            // than their ends.
            for (let i = 0; i < 7; i++) {
              const x = 170 - i * 19;
              pen.flat(
                [
                  [x + 5, 66],
                  [x - 4, 68],
                  [x - 10, 112],
                  [x - 4, 156],
                  [x + 5, 156],
                  [x, 112],
                ],
                '#FFF3DD',
              );
            }
            pen.flat(knots('220,66 184,76 176,112 186,150 230,150'), '#E87556');
          },
        );
        pen.cell(knots('192,82! 196,62 206,54! 204,84!'), '#FFF0D8', undefined, 1.2);
        pen.eye(190, 102, 13);
      },
    },
    {
      name: 'fin',
      joint: [142, 118],
      paint(pen) {
        for (let i = 0; i < 6; i++) {
          // With y growing downwards, 1.5 radians points almost straight down and the last ray, at
          // 2.85, almost straight back.
          const turn = 1.5 + i * 0.27;
          const [dx, dy] = [Math.cos(turn), Math.sin(turn)];
          // Rays near i = 2.4 are the longest: 51.6 for the first, 63.6 for the third, 50.4 for
          // the last.
          const reach = 66 - Math.abs(i - 2.4) * 6;
          // [dy, -dx] is at right angles to the ray, so those terms give it breadth.
          pen.cell(
            [
              [142 + dy * 4, 116 - dx * 4, 1],
              [142 + dx * reach * 0.7 + dy * 8, 116 + dy * reach * 0.7 - dx * 8],
              [142 + dx * reach, 116 + dy * reach, 1],
              [142 + dx * reach * 0.6 - dy * 6, 116 + dy * reach * 0.6 + dx * 6],
            ],
            i % 2 ? '#FFF0D8' : '#D0523B',
            undefined,
            1.2,
          );
        }
      },
    },
  ],
};
