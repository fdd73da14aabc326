import type { Creature } from '../../../art/arcade/creature';
import { bothSides, type Knot, knots } from '../../../art/arcade/curve';

export const squid: Creature = {
  name: '鱿鱼',
  length: 156,
  field: [270, 130],
  view: 'above',
  limbs: [
    {
      name: 'arms',
      joint: [112, 65],
      paint(pen) {
        const arm = (y: number, end: Knot, bow: number, width = 7): Knot[] => [
          [118, y - width, 0],
          [76, (y + end[1]) / 2 - bow - width * 0.8],
          [end[0], end[1], 1],
          [76, (y + end[1]) / 2 - bow + width * 0.8],
          [118, y + width, 0],
        ];
        for (const [y, end, bow, width] of [
          [56, [4, 16], 6, 4],
          [74, [4, 114], -6, 4],
          [50, [36, 28], 5, 7],
          [80, [36, 102], -5, 7],
          [58, [24, 48], -3, 7],
          [72, [24, 82], 3, 7],
          [65, [30, 65], 0, 7],
        ] as [number, Knot, number, number][])
          pen.cell(arm(y, end, bow, width), pen.between(0, 0, 120, 0, '#FFD7C4', '#E0768A'), undefined, 1.3);
      },
    },
    {
      name: 'body',
      paint(pen) {
        pen.cell(
          bothSides(knots('262,65! 232,34 204,10 184,22 190,50 196,65'), 65),
          pen.shade(0, 130, '#FFD7C4', '#E0768A', '#FFD7C4'),
        );
        pen.cell(
          bothSides(knots('266,65 226,50 180,38 132,36 122,50 120,65'), 65),
          pen.shade(36, 94, '#C9546F', '#F49B9B', '#FFE6DA', '#F49B9B', '#C9546F'),
          () =>
            pen.dots(
              [
                [216, 58, 4],
                [196, 70, 5],
                [176, 54, 4],
                [158, 72, 5],
                [150, 52, 4],
                [234, 66, 3],
              ],
              'rgba(160,40,70,.35)',
            ),
        );
        pen.cell(bothSides(knots('134,65 130,44 112,42 100,52 98,65'), 65), '#F0909A');
        pen.eye(116, 44, 9);
        pen.eye(116, 86, 9);
      },
    },
  ],
};
