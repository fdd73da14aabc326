/*
 * Paints a yellow horned fish whose flank carries a honeycomb pattern with blue dots. Horns and
 * back fin are laid down before the body, which covers their roots; the pattern is drawn as the
 * body's inlay, and the face goes over it.
 */
import type { Creature } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';
import { cheek, cream, sideFin } from './smallParts';

export const cowfish: Creature = {
  name: '牛角鱼',
  length: 88,
  field: [200, 132],
  limbs: [
    {
      name: 'tail',
      joint: [50, 70],
      paint(pen) {
        pen.cell(
          knots('60,62 34,58 8,46 2,72 10,98 34,84 60,80'),
          pen.between(0, 0, 50, 0, '#7FC4E0', '#FFD25E'),
          () => pen.rays('50,66 50,76', '2,48 2,96', 5, 0.6),
        );
      },
    },
    {
      name: 'body',
      paint(pen) {
        for (const horn of [
          knots('168,36! 182,20 198,12! 192,34 178,48!'),
          knots('150,30! 158,12 172,2! 170,22 164,38!'),
          knots('72,104! 50,112 34,124! 62,122 86,112!'),
        ] as Knot[][])
          pen.cell(horn, pen.shade(0, 40, cream, '#E9B45A'));
        pen.cell(knots('96,36 84,16 62,22 64,46'), '#7FC4E0');
        pen.cell(
          knots('186,72 182,46 152,28 104,26 66,46 44,64 46,80 72,104 120,114 164,108 180,92'),
          pen.shade(26, 114, '#F1B22F', '#FFDA67', '#FFF3C8'),
          () => {
            for (let row = 0; row < 4; row++)
              for (let column = 0; column < 6; column++) {
                // Odd rows shift by half a column to interlock the cells: row 1, column 2 is
                // centred at (102, 57). With radius 11 a cell is about 19 wide, which leaves a
                // narrow gap in the 20 spacing.
                const [x, y] = [52 + column * 20 + (row % 2) * 10, 40 + row * 17];
                pen.wire(hexagon(x, y, 11), 0.9, 1.1, '#D98D15');
                if ((column + row) % 2) pen.dots([[x, y, 4]], '#4BA6CE');
              }
            // The nearly opaque face patch follows the grid to mute the cells around the eye and
            // mouth.
            pen.flat(knots('210,40 152,38 146,80 160,116 210,116'), 'rgba(255,224,128,.92)');
          },
        );
        pen.eye(160, 62, 14);
        cheek(pen, 152, 86, 8);
        pen.cell(knots('178,78 192,74 196,82 190,90 178,90'), '#F3A088', undefined, 1.2);
      },
    },
    sideFin([116, 78], 34, '#7FC4E0', '#BDE3EE'),
  ],
};

/**
 * Corners are 60 degrees apart, starting at (x, y + r), so the cell stands on a point. On an empty
 * path the first lineTo just sets the start.
 */
function hexagon(x: number, y: number, r: number) {
  const path = new Path2D();
  for (let i = 0; i < 6; i++)
    path.lineTo(x + Math.sin((i * Math.PI) / 3) * r, y + Math.cos((i * Math.PI) / 3) * r);
  path.closePath();
  return path;
}
