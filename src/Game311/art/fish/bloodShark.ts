/*
 * Describes a red shark as plain data plus limbs whose paint functions draw in one shared 460 by
 * 250 coordinate field. The tail comes from a shared builder, while the jaw, body and fin are
 * drawn here. Within each paint function the order of calls is the layering, since later shapes
 * land over earlier ones.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { sharkTail, teeth } from './sharkParts';

export const bloodShark: Creature = {
  name: '血鲨',
  length: 460,
  field: [460, 250],
  limbs: [
    sharkTail([64, 120], 104, '#F08A5C', '#8E1F1C'),
    {
      name: 'jaw',
      joint: [330, 158],
      paint(pen) {
        pen.cell(
          knots('436,200! 392,216 336,208 284,178 304,150 346,150 380,176'),
          pen.shade(150, 216, '#D9482F', '#7F1714'),
        );
        teeth(pen, [374, 172], [432, 199], 6, 21);
      },
    },
    {
      name: 'body',
      paint(pen) {
        // Each triple is x, y and spike height. For 340, 62, 24 the corners are (354, 68), (328,
        // 38) and (326, 72), so the spike leans back towards the tail. The spikes come before the
        // body so that its outline covers their feet.
        for (const [x, y, h] of [
          [340, 62, 24],
          [308, 54, 30],
          [184, 72, 28],
          [156, 82, 24],
          [130, 94, 20],
        ])
          pen.cell(
            [
              [x + 14, y + 6, 1],
              [x - 12, y - h, 1],
              [x - 14, y + 10, 1],
            ],
            '#FFC545',
            undefined,
            1.4,
          );
        pen.cell(knots('286,54 252,14 212,0! 220,34 200,70'), pen.shade(0, 66, '#F08A5C', '#8E1F1C'), () =>
          pen.rays('278,56 204,66', '240,0 200,0', 5, 0.6),
        );
        pen.flat(knots('440,142! 350,148 322,170 396,190 434,200! 398,170'), '#3A0A10');
        pen.cell(
          knots(
            '454,122 420,78 344,52 250,48 156,78 92,110 56,116 56,128 96,136 160,160 244,190 306,192 324,166 352,146 400,140 444,142!',
          ),
          pen.shade(48, 190, '#5E0F12', '#B5281F', '#E0553A'),
          () => {
            pen.flat(knots('352,146 314,152 250,150 150,138 50,122 60,220 330,220'), '#F7C9A0');
            // Each stripe starts at y 40, above the back's highest knot at 48, so no bare strip
            // shows along the edge.
            for (const x of [268, 238, 208, 178, 148])
              pen.flat(
                [
                  [x + 12, 40, 1],
                  [x + 2, 84],
                  [x - 14, 118, 1],
                  [x - 8, 80],
                  [x - 6, 40, 1],
                ],
                'rgba(50,6,10,.55)',
              );
          },
        );
        teeth(pen, [444, 142], [352, 149], 8, 22);
        for (const x of [304, 290, 276])
          pen.wire(
            [
              [x, 96],
              [x - 8, 120],
              [x, 144],
            ],
            1,
            2,
          );
        pen.cell(
          knots('440,100! 404,70 352,58! 346,80 380,92 410,112!'),
          pen.shade(56, 112, '#FFE08A', '#E39A12'),
          () => pen.wire(knots('430,100 396,80 354,70'), 0.9, 1.6, '#A9670B'),
        );
        pen.dots([[386, 78, 8]], '#23826C');
        pen.dots([[384, 75, 3]], '#CFE6D6');
        // The shadow is set on the raw canvas context and would affect all later drawing, so it
        // covers the eye shape alone.
        pen.c.shadowColor = '#FFD54A';
        pen.c.shadowBlur = 16;
        pen.flat(knots('400,102! 384,100 370,108! 384,118'), '#FFE27A');
        // A transparent shadow colour switches the glow off although the blur stays at 16; without
        // it the pupil would glow too.
        pen.c.shadowColor = 'transparent';
        pen.dots([[386, 109, 4.4]], '#3A0A10');
      },
    },
    {
      name: 'fin',
      joint: [256, 172],
      paint(pen) {
        pen.cell(
          knots('276,166 246,200 196,246! 200,206 222,168'),
          pen.between(196, 246, 276, 160, '#F08A5C', '#8E1F1C'),
          () => pen.rays('270,168 226,172', '220,260 190,236', 4, 0.6),
        );
      },
    },
  ],
};
