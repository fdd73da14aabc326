/*
 * Draws the orca facing right as tail, body and fin, in that order, so that the body covers the
 * root of the tail and the fin lies over the belly. The white and grey markings are painted with
 * the body outline, the eye patch and the eye after it.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';

export const orca: Creature = {
  name: '虎鲸',
  length: 300,
  field: [440, 230],
  limbs: [
    {
      name: 'tail',
      joint: [70, 126],
      paint(pen) {
        pen.cell(
          knots('84,114 52,92 20,76 2,84 22,104 34,124 22,146 4,164 24,170 54,156 84,138'),
          pen.between(0, 0, 84, 0, '#3C4E66', '#17202E'),
        );
      },
    },
    {
      name: 'body',
      paint(pen) {
        // The back fin goes first; its foot at y 60 to 68 disappears under the back.
        pen.cell(knots('262,60 240,18 214,0! 212,34 196,68'), pen.shade(0, 60, '#3C4E66', '#17202E'));
        pen.cell(
          knots(
            '432,120 414,84 360,56 276,48 180,64 104,104 64,118 64,134 108,142 190,168 290,176 376,164 420,144',
          ),
          pen.shade(48, 176, '#2C3A50', '#141C28', '#0F151E'),
          () => {
            // The upper edge of the white climbs to y 112 near x 190, which gives the lobe on the
            // flank.
            pen.flat(
              knots(
                '440,136 390,140 340,146 300,150 250,140 210,118 190,112 196,134 150,144 110,138 120,200 420,200',
              ),
              '#FBF7EA',
            );
            pen.flat(knots('244,66 210,66 188,80 206,92 240,84'), 'rgba(176,196,210,.55)');
          },
        );
        // The patch ends about where the eye begins, so the eye is painted later to stay whole.
        pen.cell(knots('394,84 364,74 342,84 362,100 390,98'), '#FFFBF0', undefined, 1.3);
        pen.gloss(knots('404,78 352,62 286,56'), 6, 0.25);
        pen.eye(398, 108, 9);
        pen.wire(knots('430,130 404,138 380,134'), 0.9, 1.8);
      },
    },
    {
      name: 'fin',
      joint: [300, 154],
      paint(pen) {
        pen.cell(
          knots('318,148 306,186 270,222 248,218 256,184 280,150'),
          pen.between(250, 220, 310, 150, '#3C4E66', '#17202E'),
        );
      },
    },
  ],
};
