/*
 * Paints a long golden fish with large outlined scales, two barbels and a plain head plate. The
 * body limb draws fins and barbels first, then the hull with its scales, and finally the gill
 * line, mouth and eye. Tail and lower fin are limbs with their own joints.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';

export const goldDragon: Creature = {
  name: '金龙鱼',
  length: 260,
  field: [430, 200],
  gold: '#FFE9A8',
  limbs: [
    {
      name: 'tail',
      joint: [70, 100],
      paint(pen) {
        pen.cell(
          knots('80,84 50,56 22,50 6,72 0,100 8,128 24,148 52,142 80,116'),
          pen.between(0, 0, 80, 0, '#FFD0A0', '#D9482F', '#E88A1C'),
          () => pen.rays('74,92 74,108', '0,44 0,156', 8, 0.7),
        );
      },
    },
    {
      name: 'body',
      paint(pen) {
        pen.cell(knots('168,62 138,28 106,26 84,54 78,84'), pen.shade(26, 80, '#FFD0A0', '#D9482F'), () =>
          pen.rays('160,64 80,84', '150,10 84,26', 8, 0.7),
        );
        pen.cell(
          knots('200,146 160,182 118,178 88,148 78,116'),
          pen.shade(120, 184, '#D9482F', '#FFD0A0'),
          () => pen.rays('190,146 80,120', '160,200 80,170', 9, 0.7),
        );
        pen.wire(knots('408,74 428,58 424,40'), 1, 2.2, '#FFD978');
        pen.wire(knots('404,76 418,66 412,46'), 1, 2.2, '#FFD978');
        pen.cell(
          knots('412,74! 382,60 300,54 200,56 120,76 66,92 66,110 120,132 210,152 310,150 380,124 406,96'),
          pen.shade(54, 152, '#D98311', '#FFC545', '#FFE9A0', '#F4AE2E'),
          () => {
            for (let column = 0; column < 9; column++)
              for (let row = 0; row < 4; row++) {
                // Columns and rows are 27 apart, and odd columns drop by 13, about half a row, so
                // the scales interlock. Column 1, row 0 is centred at (131, 81).
                const [x, y] = [104 + column * 27, 68 + row * 27 + (column % 2) * 13];
                for (const part of [1, 0.62]) {
                  const scale = new Path2D();
                  // The arc runs from 1.7 radians through the left side to its mirror angle,
                  // leaving the side facing the head open. The second pass at 0.62 repeats it with
                  // radius about 10.5 as a fainter, lighter inner line.
                  scale.arc(x, y, 17 * part, 1.7, 2 * Math.PI - 1.7);
                  pen.wire(
                    scale,
                    part === 1 ? 0.95 : 0.55,
                    part === 1 ? 1.5 : 1.1,
                    part === 1 ? '#B5600C' : '#FFF6DE',
                  );
                }
              }
            // The head plate begins near x 330, just past the last scale column at 320, and the
            // gill line below follows this edge.
            pen.flat(knots('420,40 344,50 330,100 350,156 430,150'), '#F9BE42');
          },
        );
        pen.wire(knots('346,58 332,100 350,142'), 1, 1.8, '#B5600C');
        pen.wire(knots('411,78 392,92 376,92'), 1, 2, '#A9570B');
        pen.eye(378, 82, 12, { iris: '#7F2418', white: '#FFF6DE' });
      },
    },
    {
      name: 'fin',
      joint: [322, 126],
      paint(pen) {
        pen.cell(
          knots('332,120 296,138 252,172 270,180 308,160 334,136'),
          pen.between(250, 180, 334, 120, '#FFD0A0', '#D9482F'),
          () => pen.rays('328,124 328,134', '250,166 280,190', 4, 0.7),
        );
      },
    },
  ],
};
