/*
 * Describes the small bee fish: a dark tail with a yellow end, two clear wings that share one
 * limb, and a striped yellow body. Eye and cheek are painted after the body and its stripes, so
 * they lie on top.
 */
import type { Creature } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';
import type { Enamel } from '../../../art/arcade/enamel';
import { cheek } from './smallParts';

/**
 * Paints several bands in one colour, each as a separate cell with its own outline.
 */
const stripes = (pen: Enamel, paint: string, ...bands: Knot[][]) => {
  for (const band of bands) pen.cell(band, paint, undefined, 1.1);
};

export const beeFish: Creature = {
  name: '蜜蜂鱼',
  length: 66,
  field: [200, 160],
  limbs: [
    {
      name: 'tail',
      joint: [44, 96],
      paint(pen) {
        // The yellow patch begins at -4, left of the tail's own edge at 2, so no dark strip
        // remains at the end.
        pen.cell(knots('52,84 28,70 8,78 2,96 8,116 28,122 52,108'), '#3B3330', () =>
          pen.flat(knots('-4,60 14,66 10,96 14,130 -4,130'), '#FFCB55'),
        );
      },
    },
    {
      name: 'fin',
      joint: [112, 58],
      paint(pen) {
        for (const wing of [
          knots('104,60 92,22 62,10 50,28 74,58'),
          knots('120,58 126,18 106,2 86,14 100,52'),
        ] as Knot[][])
          pen.cell(wing, 'rgba(214,240,246,.82)', () => pen.rays('110,58 112,58', '50,20 120,0', 5, 0.9));
      },
    },
    {
      name: 'body',
      paint(pen) {
        // The first two stripes reach down to 150, past the belly at 144, so they have no visible
        // end within the body.
        pen.cell(
          knots('190,100 172,64 130,48 84,56 42,86 42,106 84,136 132,144 174,128'),
          pen.shade(48, 144, '#F4AE2E', '#FFD766', '#FFF1C4'),
          () =>
            stripes(
              pen,
              '#3B3330',
              knots('146,40 130,44 124,96 130,150 146,150 138,96'),
              knots('106,44 90,48 84,96 90,150 106,150 98,96'),
              knots('68,50 54,60 50,96 54,140 68,140 60,96'),
            ),
        );
        pen.eye(164, 90, 14);
        cheek(pen, 160, 114, 7);
      },
    },
  ],
};
