/*
 * Paints a pale carp with red patches, tied with a ribbon and bow. The body layers patches,
 * scales, eye and ribbon from the bottom up, and the bow is a separate limb whose joint lies on
 * the ribbon's upper end. Tail and lower fin have joints of their own as well.
 */
import type { Creature } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';

export const giftCarp: Creature = {
  name: '礼物锦鲤',
  length: 230,
  field: [340, 210],
  limbs: [
    {
      name: 'tail',
      joint: [88, 108],
      paint(pen) {
        pen.cell(
          knots('100,94 70,58 30,26 6,28 20,60 12,84 34,106 10,130 20,156 6,188 32,188 72,158 100,122'),
          pen.between(0, 0, 100, 0, '#FFF6DE', '#F7A27C', '#D9482F'),
          () => pen.rays('92,100 92,116', '-4,16 -4,200', 10, 0.75),
        );
      },
    },
    {
      name: 'body',
      paint(pen) {
        // Both fins and the barbel come before the body so that its outline hides where they are
        // attached.
        pen.cell(knots('236,62 206,22 166,18 144,40 132,80'), pen.shade(18, 78, '#FFF6DE', '#F08A5C'), () =>
          pen.rays('228,64 136,80', '214,6 140,16', 8, 0.7),
        );
        pen.cell(knots('184,142 168,176 140,172 142,134'), '#F7A27C');
        pen.wire(knots('320,118 334,130 330,144'), 1, 2.4, '#FFD978');
        pen.cell(
          knots('328,106 304,74 246,56 168,64 92,98 90,116 166,144 248,154 306,138'),
          pen.shade(56, 154, '#FFF1D8', '#FFFBF0', '#F7E3C4'),
          () => {
            // The patches share one vertical gradient in field coordinates, so their colour
            // depends on height rather than on each patch's own size. Some knots lie outside the
            // body so that the colour runs right up to its edge.
            for (const spot of [
              knots('306,60 262,58 250,84 274,104 304,92'),
              knots('206,50 162,60 158,92 190,112 224,92'),
              knots('126,84 98,98 108,122 140,118'),
            ] as Knot[][])
              pen.flat(spot, pen.shade(56, 120, '#C9382A', '#EE6B4B'));
            // Scales follow the patches so that their lines cross red and white alike.
            pen.scales(104, 58, 150, 96, 18, 0.7, '#D9903A');
          },
        );
        pen.eye(300, 98, 12);
        // The ribbon runs from y 50 to 156, across the body's full depth, and therefore has to
        // come after it.
        pen.cell(knots('226,54 212,50 204,106 212,156 228,154 220,106'), '#E0B23A', undefined, 1.2);
      },
    },
    {
      name: 'bow',
      joint: [216, 56],
      paint(pen) {
        // The sign mirrors a loop about x 216: an offset of 54 gives outer knots at 162 and 270.
        // Both loops start at (216, 54), and the centre knot painted afterwards covers that
        // meeting point.
        for (const side of [-1, 1]) {
          pen.cell(
            [
              [216, 54],
              [216 + side * 30, 26],
              [216 + side * 54, 34],
              [216 + side * 50, 62],
              [216 + side * 26, 66],
            ],
            pen.shade(26, 66, '#F7694E', '#B5281F'),
            () =>
              pen.wire(
                [
                  [216, 54],
                  [216 + side * 40, 46],
                ],
                0.8,
                1.4,
              ),
          );
        }
        pen.cell(knots('216,44 228,54 216,66 204,54'), '#FFCB55');
      },
    },
    {
      name: 'fin',
      joint: [252, 128],
      paint(pen) {
        pen.cell(
          knots('262,122 230,136 198,166 212,176 244,160 264,138'),
          pen.between(198, 176, 264, 120, '#FFF6DE', '#F08A5C'),
          () => pen.rays('258,126 258,134', '196,160 222,184', 4, 0.7),
        );
      },
    },
  ],
};
