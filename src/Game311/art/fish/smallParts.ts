import type { Creature, Limb } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';
import type { Enamel } from '../../../art/arcade/enamel';

export const cream = '#FFF6DE';

/** A forked tail around its joint at the left end of the body. */
export const fork = (
  joint: readonly [number, number],
  reach: number,
  spread: number,
  ...paints: string[]
): Limb => ({
  name: 'tail',
  joint,
  paint(pen) {
    const [x, y] = joint;
    const knots: Knot[] = [
      [x + 8, y - 9],
      [x - reach * 0.5, y - spread * 0.6],
      [x - reach, y - spread, 1],
      [x - reach * 0.68, y],
      [x - reach, y + spread, 1],
      [x - reach * 0.5, y + spread * 0.6],
      [x + 8, y + 9],
    ];
    pen.cell(knots, pen.between(x - reach, 0, x + 8, 0, ...paints), () =>
      pen.rays(
        [
          [x, y - 6],
          [x, y + 6],
        ],
        [
          [x - reach, y - spread * 0.86],
          [x - reach, y + spread * 0.86],
        ],
        6,
        0.55,
      ),
    );
  },
});

/** A fan-shaped side fin that beats around its root. */
export const sideFin = (joint: readonly [number, number], size: number, ...paints: string[]): Limb => ({
  name: 'fin',
  joint,
  paint(pen) {
    const [x, y] = joint;
    const knots: Knot[] = [
      [x + size * 0.1, y - size * 0.14],
      [x - size * 0.5, y - size * 0.02],
      [x - size * 0.96, y + size * 0.38],
      [x - size * 0.62, y + size * 0.62],
      [x - size * 0.08, y + size * 0.3],
    ];
    pen.cell(knots, pen.between(x - size, y + size / 2, x, y, ...paints), () =>
      pen.rays(
        [
          [x, y],
          [x, y + 2],
        ],
        [
          [x - size, y + size * 0.2],
          [x - size * 0.5, y + size * 0.8],
        ],
        3,
        0.5,
      ),
    );
  },
});

export const cheek = (pen: Enamel, x: number, y: number, r: number, paint = 'rgba(240,120,96,.5)') =>
  pen.dots([[x, y, r]], paint);

export const puffer = (
  name: string,
  length: number,
  skin: string[],
  spine: string,
  fin: string[],
  gold?: string,
): Creature => ({
  name,
  length,
  gold,
  field: [200, 170],
  limbs: [
    fork([40, 86], 34, 24, ...fin),
    {
      name: 'body',
      paint(pen) {
        for (let i = 0; i < 15; i++) {
          const turn = 0.52 + (i / 14) * 5.24;
          const [dx, dy] = [Math.cos(turn), Math.sin(turn)];
          const [x, y] = [112 + dx * 66, 86 + dy * 60];
          pen.cell(
            [
              [x - dy * 7, y + dx * 7, 1],
              [x + dx * 17, y + dy * 17, 1],
              [x + dy * 7, y - dx * 7, 1],
            ],
            spine,
            undefined,
            1.2,
          );
        }
        pen.cell(
          knots('184,84 170,48 130,22 84,26 50,60 38,86 50,114 86,144 132,148 172,122'),
          pen.shade(22, 148, ...skin),
          () => {
            pen.dots(
              [
                [96, 44, 7],
                [124, 36, 5],
                [74, 62, 5],
                [112, 62, 6],
                [88, 78, 4],
              ],
              'rgba(60,40,30,.22)',
            );
            pen.flat(knots('192,92 150,108 96,110 50,96 60,170 180,170'), 'rgba(255,250,230,.82)');
          },
        );
        pen.gloss(knots('158,46 126,32 92,36'), 7, 0.45);
        pen.eye(150, 70, 17);
        cheek(pen, 146, 98, 9);
        pen.cell(knots('180,90 190,84 194,92 188,100 178,98'), '#F3A088', undefined, 1.2);
      },
    },
    sideFin([106, 92], 38, ...fin),
  ],
});
