/*
 * Draws a fish with bronze-like spirals on its flank and red threads trailing from its tail. Tail,
 * body and fin are painted in that order, each over the one before. The spirals come from meander
 * and glow through a canvas shadow, which is switched on and off around them.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';

export const runeFish: Creature = {
  name: '符文鱼',
  length: 160,
  field: [260, 160],
  gold: '#FFD978',
  limbs: [
    {
      name: 'tail',
      joint: [66, 82],
      paint(pen) {
        // The threads share one root and spread out: y 50 passes 66 and ends at 56, y 114 passes
        // 98 and ends at 120. The tail painted next covers the root.
        for (const y of [50, 60, 70, 82, 94, 104, 114])
          pen.wire(
            [
              [52, 82],
              [30, (y + 82) / 2],
              [4, y + 6],
            ],
            1,
            2.6,
            '#D9482F',
          );
        pen.cell(
          knots('74,70 52,46 30,32 20,44 36,56 44,82 36,108 20,120 30,132 52,118 74,94'),
          pen.shade(32, 132, '#BFE6CF', '#4FA98A'),
        );
        pen.wire(knots('34,42 52,60 60,80'), 0.9, 1.4);
        pen.wire(knots('34,122 52,104 60,84'), 0.9, 1.4);
      },
    },
    {
      name: 'body',
      paint(pen) {
        pen.cell(
          knots('186,44 176,14 150,6 148,24 124,14 118,32 96,28 90,56'),
          pen.shade(6, 50, '#E5F6E6', '#63B698'),
        );
        pen.cell(
          knots('160,118 150,148 128,150 130,132 108,136 106,112'),
          pen.shade(112, 150, '#63B698', '#BFE6CF'),
        );
        pen.cell(
          knots('250,84 228,54 182,36 124,42 64,72 62,92 124,122 184,128 230,114'),
          pen.shade(36, 128, '#8FD3B4', '#D9F2DC', '#6BBD9E'),
          () => {
            pen.c.shadowColor = '#FFE27A';
            pen.c.shadowBlur = 10;
            // Three spirals that shrink from 24 to 11 towards the tail, as the body narrows.
            for (const [x, y, r] of [
              [168, 80, 24],
              [118, 82, 18],
              [82, 82, 11],
            ])
              pen.wire(meander(x, y, r), 1, 2.4, '#E39A12');
            // Ends the glow, so the gill line and the eye stay sharp.
            pen.c.shadowColor = 'transparent';
          },
        );
        pen.wire(knots('206,50 198,82 208,118'), 0.95, 1.8);
        pen.eye(226, 76, 11, { iris: '#A33323', white: '#FFF1A8' });
      },
    },
    {
      name: 'fin',
      joint: [196, 96],
      paint(pen) {
        pen.cell(knots('200,92 174,96 158,116 176,118 186,108 200,104'), '#BFE6CF');
      },
    },
  ],
};

/** The square spiral that runs round old bronzes. */
function meander(x: number, y: number, r: number) {
  const path = new Path2D();
  // Offsets in units of r, from the outer left side inwards. For [168, 80] and r 24 the path
  // starts at [144, 92] and ends at [177.6, 89.6]; it is left open.
  const turns = [
    [-1, 0.5],
    [-1, -1],
    [1, -1],
    [1, 1],
    [-0.45, 1],
    [-0.45, -0.35],
    [0.4, -0.35],
    [0.4, 0.4],
  ];
  for (const [dx, dy] of turns) path.lineTo(x + dx * r, y + dy * r);
  return path;
}
