/*
 * Drawings for six animals of the zodiac, given as colours, outlines and small painting functions.
 * A design has two skin colours, a chest colour, a head outline that holds only the right half,
 * from x 90 at the top to x 90 at the bottom, and painters for the parts behind the head, the
 * markings and the face. Half outlines inside the painters go through `whole`, and paired parts
 * are drawn inside `twice`. Later shapes lie over earlier ones, so the order of calls in a painter
 * matters. Only the moods 'awake' and 'hit' are told apart here; the rabbit has no markings.
 */
import { curve, knots } from '../../../art/arcade/curve';
import { blush, type Design, eyes, ink, middle, mouth, nose, twice, whiskers, whole } from './pieces';

/** In the order of the twelve years. */
export const ratToSnake: Design[] = [
  {
    name: '鼠',
    skin: ['#B9C7D1', '#7D92A3'],
    chest: '#F2EFE4',
    behind: (pen) =>
      twice(pen, () => {
        pen.cell(knots('118,58 120,18 150,8 172,32 160,64 138,74'), pen.shade(8, 74, '#B9C7D1', '#7D92A3'));
        // The pink inner ear has to follow the ear itself, or the larger shape would cover it.
        pen.flat(knots('128,54 130,28 148,20 160,36 152,56 138,62'), '#F3B3A6');
      }),
    head: knots('90,44 126,52 142,84 120,122 90,142'),
    // The muzzle repeats the chest colour, so change both together.
    markings: (pen) => pen.flat(whole(knots('90,92 116,100 112,132 90,150')), '#F2EFE4'),
    face(pen, mood) {
      whiskers(pen, 112);
      eyes(pen, mood, 24, 84, 11);
      blush(pen, 38, 104);
      // Teeth show only in the awake mood. The line that splits them runs from y 120 to 136,
      // beyond the tooth shape at 122 to 134, so that it leaves no gap at either edge.
      if (mood === 'awake')
        pen.cell(
          knots('82,122! 98,122! 97,134 83,134'),
          '#FFFDF3',
          () =>
            pen.wire(
              [
                [90, 120],
                [90, 136],
              ],
              1,
              1,
              ink,
            ),
          1,
        );
      nose(pen, 108, 9, '#E8747F');
      if (mood === 'hit') mouth(pen, mood, 122);
    },
  },
  {
    name: '牛',
    skin: ['#B98355', '#8A5A35'],
    chest: '#F4E3C6',
    behind(pen) {
      twice(pen, () => {
        // The horn comes before the ear, whose upper part overlaps it between y 56 and 66 and so
        // stays in front.
        pen.cell(
          knots('118,48 140,44 158,26 156,4! 172,22 168,50 142,66 122,66'),
          pen.shade(4, 66, '#FFF3CF', '#E3B45C'),
        );
        pen.cell(knots('134,64 164,56 178,68 164,86 138,84'), '#9A6840', () =>
          pen.flat(knots('142,68 162,62 168,70 158,80'), '#F0B9A0'),
        );
      });
    },
    head: knots('90,36 126,44 142,76 134,112 90,134'),
    markings: (pen) => pen.flat(whole(knots('90,30 104,40 100,70 112,100 90,110')), '#F4E3C6'),
    face(pen, mood) {
      eyes(pen, mood, 28, 76, 11);
      // The muzzle is drawn before the nostrils and the ring, because both lie inside its area.
      // Its shade runs from 96 to 142, the top and bottom of the outline, and has to move with it.
      pen.cell(whole(knots('90,96 124,98 134,118 118,138 90,142')), pen.shade(96, 142, '#F7C9B2', '#E89F8A'));
      pen.dots(
        [
          [74, 112, 5],
          [106, 112, 5],
        ],
        '#7A3B2C',
      );
      // Canvas angles grow clockwise with y pointing down, so this arc passes through the lower
      // half and hangs from the nose, down to y 135. The 0.1 radians left out at both ends keep it
      // just short of a half circle.
      const ring = new Path2D();
      ring.arc(middle, 122, 13, 0.1, Math.PI - 0.1);
      // The same path is stroked twice: the wider dark line first, then a narrower gold one over
      // it, which leaves a dark rim.
      pen.wire(ring, 1, 4.6, '#A9670B');
      pen.wire(ring, 1, 2.8, '#FFD768');
      if (mood === 'hit') mouth(pen, mood, 128, 9);
    },
  },
  {
    name: '虎',
    skin: ['#FFB84D', '#EF8A2B'],
    chest: '#FFF6E2',
    behind: (pen) =>
      twice(pen, () => {
        pen.cell(knots('116,52 122,22 146,16 162,36 150,64'), '#EF8A2B');
        pen.flat(knots('126,46 130,30 144,26 152,40 144,56'), '#FFE7C4');
      }),
    head: knots('90,36 132,46 156,88 136,126 90,138'),
    markings(pen) {
      pen.flat(whole(knots('90,104 122,98 140,112 124,136 90,144')), '#FFFBF0');
      twice(pen, () => {
        // A stripe is a wedge with its tip towards the nose. For y 74 it goes from 160,68 to the
        // tip at 134,74 and back to 160,79. The wide end starts beyond the head outline, which
        // reaches x 156 at most.
        for (const y of [74, 90, 106])
          pen.flat(
            [
              [160, y - 6, 1],
              [134, y, 1],
              [160, y + 5, 1],
            ],
            ink,
          );
      });
      // Three bars and the upright below them make the sign 王 on the forehead. The upright spans
      // 46 to 66, the first and last bar, so these numbers belong together.
      for (const y of [46, 56, 66])
        pen.wire(
          [
            [78, y],
            [102, y],
          ],
          1,
          3.4,
          ink,
        );
      pen.wire(
        [
          [90, 46],
          [90, 66],
        ],
        1,
        3.4,
        ink,
      );
    },
    face(pen, mood) {
      eyes(pen, mood, 28, 86, 12);
      nose(pen, 108, 10, '#D9603F');
      mouth(pen, mood, 121);
      whiskers(pen, 118, 34, 66);
    },
  },
  {
    name: '兔',
    skin: ['#FFFDF6', '#EFE4D6'],
    chest: '#FFFFFF',
    behind: (pen, mood) =>
      twice(pen, () => {
        // A hit bends the ears outwards instead of shifting them: the base points stay, the tips
        // move by the full 16 and the points between by a part of it. The outer edge goes from 130
        // to 139.6, for example.
        const droop = mood === 'hit' ? 16 : 0;
        pen.cell(
          [
            [98, 52],
            [100, 12],
            [116 + droop, -6],
            [132 + droop, 2],
            [130 + droop * 0.6, 28],
            [122, 58],
          ],
          pen.shade(-14, 58, '#FFFDF6', '#EFE4D6'),
        );
        pen.flat(
          [
            [106, 46],
            [108, 12],
            [118 + droop, 4],
            [124 + droop, 12],
            [120 + droop * 0.5, 34],
            [114, 50],
          ],
          '#F6B5B0',
        );
      }),
    head: knots('90,44 126,52 148,92 130,126 90,138'),
    face(pen, mood) {
      eyes(pen, mood, 26, 88, 12, { iris: '#B5323A' });
      blush(pen, 42, 108, 10, 'rgba(244,150,150,.6)');
      nose(pen, 106, 8, '#F08A92');
      mouth(pen, mood, 117, 11);
      if (mood === 'awake')
        pen.cell(
          knots('84,122! 96,122! 95,132 85,132'),
          '#FFFFFF',
          () =>
            pen.wire(
              [
                [90, 120],
                [90, 134],
              ],
              1,
              1,
              ink,
            ),
          1,
        );
    },
  },
  {
    name: '龙',
    skin: ['#5FC49A', '#1F7F66'],
    chest: '#FFE9A6',
    behind(pen) {
      for (const [x, y, w] of [
        [50, 70, 26],
        [130, 70, 26],
        [44, 96, 24],
        [136, 96, 24],
        [54, 120, 22],
        [126, 120, 22],
      ]) {
        // The fins are listed for both sides, so they are not drawn with `twice`; the sign turns
        // the points outwards. For x 50 and width 26 the tips lie at 18.8 and the notch between
        // them at 29.2.
        const side = x < middle ? -1 : 1;
        pen.cell(
          [
            [x, y - 14],
            [x + side * w * 1.2, y - 16, 1],
            [x + side * w * 0.8, y],
            [x + side * w * 1.2, y + 12, 1],
            [x, y + 14],
          ],
          '#E0553A',
          undefined,
          1.3,
        );
      }
      twice(pen, () =>
        pen.cell(
          knots('106,50 112,24 104,6! 118,14 126,-8! 132,14 146,4! 138,28 124,54'),
          pen.shade(-8, 54, '#FFF1C4', '#F4AE2E'),
        ),
      );
    },
    head: knots('90,38 122,44 136,74 134,106 122,132 90,138'),
    markings(pen) {
      // The scales come first so that the pale muzzle covers those beneath it.
      pen.scales(48, 40, 90, 50, 16, 0.5);
      pen.flat(whole(knots('90,96 128,92 146,110 126,142 90,146')), '#8FDCB4');
    },
    face(pen, mood) {
      twice(pen, () => pen.wire(knots('112,112 142,108 160,122 176,112'), 1, 3, '#FFD768'));
      eyes(pen, mood, 25, 78, 13, { iris: '#7F2418', white: '#FFF3B8' });
      twice(pen, () =>
        pen.cell(
          knots('98,104 108,96 118,104 110,112'),
          '#3FA582',
          () => pen.dots([[109, 105, 3.2]], '#0D3F38'),
          1.2,
        ),
      );
      mouth(pen, mood, 122, 16);
      // The fangs start at y 126, just under the mouth line at 122, and follow it so that they
      // stay visible.
      if (mood === 'awake') twice(pen, () => pen.flat(knots('108,126! 112,137! 117,124!'), '#FFFDF3'));
    },
  },
  {
    name: '蛇',
    skin: ['#C6A2DC', '#7B4FA0'],
    chest: '#FFE9C4',
    behind(pen) {
      pen.cell(
        whole(knots('90,62 138,74 158,112 146,152 120,196 90,204')),
        pen.shade(62, 200, '#9B6FC0', '#5F3A86'),
        () => {
          // Draws two nested lines on the body. The factor narrows only the distance from the
          // middle: 46 becomes about 35.9 at 0.78. The top point also sinks, from 74 to 82.8,
          // while the other heights stay the same.
          for (const part of [1, 0.78])
            pen.wire(
              curve(
                whole([
                  [90, 74 + (1 - part) * 40],
                  [middle + 46 * part, 86],
                  [middle + 62 * part, 114],
                  [middle + 50 * part, 152],
                  [middle + 26 * part, 196],
                ]),
              ),
              0.7,
              1.4,
            );
        },
      );
    },
    head: knots('90,36 120,44 136,76 120,108 90,122'),
    markings(pen) {
      // This diamond is written out with both sides, so unlike the patch below it does not go
      // through `whole`.
      pen.flat(knots('90,36! 104,52! 90,68! 76,52!'), '#FFCB55');
      pen.flat(whole(knots('90,94 116,92 116,112 90,126')), '#FFE9C4');
    },
    face(pen, mood) {
      eyes(pen, mood, 25, 76, 12, { iris: '#274A1E', white: '#E9F7A8' });
      pen.dots(
        [
          [84, 96, 2.4],
          [96, 96, 2.4],
        ],
        '#5F3A86',
      );
      // A hit replaces the smile and the tongue with the common mouth; the other moods keep both.
      if (mood === 'hit') mouth(pen, mood, 102, 10);
      else {
        pen.wire(knots('70,104 90,110 110,104'), 1, 2.2, ink);
        // The tongue forks at 90,124. This line holds the stem and the left tip, and the next one
        // starts at the same point for the right tip.
        pen.wire(knots('90,110 90,124 82,134'), 1, 3, '#E0352F');
        pen.wire(
          [
            [90, 124],
            [98, 134],
          ],
          1,
          3,
          '#E0352F',
        );
      }
    },
  },
];
