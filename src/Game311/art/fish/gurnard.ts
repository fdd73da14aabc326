/*
 * Paints a fish seen from above, symmetrical about y 115. Tail and body outlines are given as one
 * half for a helper to complete, and the wings come from a pair builder that calls one painter
 * with a side sign.
 */
import type { Creature } from '../../../art/arcade/creature';
import { bothSides, knots } from '../../../art/arcade/curve';
import { pair } from './middleParts';

export const gurnard: Creature = {
  name: '纺服鱼',
  length: 160,
  field: [250, 230],
  view: 'above',
  limbs: [
    {
      name: 'tail',
      joint: [60, 115],
      paint(pen) {
        pen.cell(
          bothSides(knots('14,115 4,94 30,100 68,108'), 115),
          pen.between(0, 0, 66, 0, '#FFE08A', '#D9793B'),
          () => pen.rays('60,110 60,120', '4,96 4,134', 4),
        );
      },
    },
    ...pair(
      'wing',
      [168, 104],
      115,
      knots('182,100 186,52 160,12 118,4 84,20 72,46 92,70 124,88 150,106'),
      (pen, of, side) =>
        pen.cell(of, pen.glowDisc(160, side > 0 ? 92 : 138, 100, '#F6C368', '#2D8FB8', '#1B4F8F'), () => {
          // Details inside a wing are written for the positive side; the other side uses 230 - y,
          // twice the axis height, so y 36 becomes 194. The glow centre follows the same rule with
          // 92 and 138.
          const up = (y: number) => (side > 0 ? y : 230 - y);
          pen.rays(
            [
              [172, up(98)],
              [160, up(104)],
            ],
            [
              [186, up(4)],
              [62, up(44)],
            ],
            10,
            0.6,
          );
          // The eyespot stacks discs from large to small, radius 15, 11 and 4; another order would
          // bury the smaller ones.
          pen.dots([[126, up(36), 15]], '#FFE08A');
          pen.dots([[126, up(36), 11]], '#173A63');
          pen.dots([[130, up(33), 4]], '#8FE0F0');
          pen.dots(
            [
              [96, up(36), 5],
              [156, up(34), 6],
              [150, up(60), 5],
              [118, up(64), 5],
            ],
            '#A9E4F0',
          );
        }),
    ),
    {
      name: 'body',
      paint(pen) {
        pen.cell(
          bothSides(knots('238,115 226,96 196,88 150,94 96,106 56,110 56,115'), 115),
          pen.shade(88, 142, '#C9562F', '#F08A4B', '#FFD08A', '#F08A4B', '#C9562F'),
          () => {
            pen.scales(60, 90, 120, 52, 13, 0.5);
            pen.flat(knots('250,80 206,84 198,115 206,146 250,150'), '#E87A43');
          },
        );
        // The eyes sit 16 to either side of the axis, at y 99 and 131.
        pen.eye(216, 99, 8);
        pen.eye(216, 131, 8);
      },
    },
  ],
};
