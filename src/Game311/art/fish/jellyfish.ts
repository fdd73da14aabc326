/*
 * Draws a jellyfish seen from above, its bell to the right and its arms trailing left. The arms
 * come first in the limbs, so the bell is laid over their roots at x 156 to 158. Everything is
 * balanced about y 80, half the field's height.
 */
import type { Creature } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';

export const jellyfish: Creature = {
  name: '水母',
  length: 150,
  field: [250, 160],
  view: 'above',
  limbs: [
    {
      name: 'arms',
      joint: [150, 80],
      paint(pen) {
        // The bow is added at the second knot and taken off at the third, so a thread swings one
        // way and then the other: y 38 with bow 10 runs through 38, 48, 22 and 26.
        for (const [y, end, bow, width, paint] of [
          [38, [22, 26], 10, 1.6, '#FFD9EC'],
          [122, [22, 134], -10, 1.6, '#FFD9EC'],
          [50, [4, 50], -9, 1.6, '#FFD9EC'],
          [110, [4, 110], 9, 1.6, '#FFD9EC'],
        ] as [number, Knot, number, number, string][])
          pen.wire(
            [
              [156, y],
              [112, y + bow],
              [66, (y + end[1]) / 2 - bow],
              [end[0], end[1]],
            ],
            0.85,
            width,
            paint,
          );
        for (const [y, w, reach] of [
          [62, 11, 40],
          [98, 11, 40],
          [80, 14, 16],
        ]) {
          // The outline goes left along the upper edge, turns at the tip on reach, and comes back
          // along the lower edge.
          const knots: Knot[] = [[158, y - w]];
          // Steps of 18 make x / 18 modulo 2 fall in alternate halves, which frills the edge: for
          // y 62 and w 11, x 140 gives 49.9 and x 122 gives 56.5.
          for (let x = 140; x > reach; x -= 18) knots.push([x, y - w * (0.5 + ((x / 18) % 2 > 1 ? 0.6 : 0))]);
          knots.push([reach, y, 1]);
          for (let x = reach + 14; x < 150; x += 18)
            knots.push([x, y + w * (0.5 + ((x / 18) % 2 > 1 ? 0.6 : 0))]);
          knots.push([158, y + w]);
          pen.cell(knots, 'rgba(246,176,214,.85)', undefined, 1.2);
        }
      },
    },
    {
      name: 'body',
      paint(pen) {
        pen.cell(
          knots(
            '240,80 226,40 190,14 152,10 140,22 148,34 138,46 148,58 138,70 148,80 138,90 148,102 138,114 148,126 140,138 152,150 190,146 226,120',
          ),
          pen.between(
            136,
            0,
            244,
            0,
            'rgba(252,214,236,.92)',
            'rgba(214,120,196,.92)',
            'rgba(126,74,160,.94)',
          ),
          () => {
            // An arc from -1.6 to 1.6 radians is slightly over half an ellipse, open towards the
            // arms.
            for (const part of [0.84, 0.62, 0.4]) {
              const ring = new Path2D();
              ring.ellipse(176, 80, 58 * part, 66 * part, 0, -1.6, 1.6);
              pen.wire(ring, 0.65, 1.3);
            }
            pen.dots(
              [
                [218, 70, 4],
                [206, 48, 4],
                [210, 102, 5],
                [190, 74, 5],
                [186, 108, 4],
                [184, 40, 3],
              ],
              '#FFF1C4',
            );
          },
        );
        pen.gloss(knots('226,60 204,32 178,22'), 6, 0.45);
      },
    },
  ],
};
