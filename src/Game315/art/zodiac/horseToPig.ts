/*
 * Describes six animals by outlines, colours and small paint functions, all in one field whose
 * middle is x = 90. The zodiac function paints what is behind the head first, then the head with
 * its markings, and the face last. Symmetrical parts are written for the right side only and
 * mirrored by whole or twice; what stands outside these two is drawn just as written. The position
 * in the list decides an animal's id, so the entries must keep their order.
 */
import { knots } from '../../../art/arcade/curve';
import { blush, type Design, eyes, ink, mouth, nose, round, twice, whole } from './pieces';

/** The second half of the twelve years. */
export const horseToPig: Design[] = [
  {
    name: '马',
    skin: ['#D08A55', '#9C5730'],
    chest: '#E8B183',
    behind(pen) {
      twice(pen, () => {
        pen.cell(knots('108,50 110,18 124,4! 136,26 130,56'), '#B06A3C');
        pen.flat(knots('114,46 116,24 123,14 129,30 125,50'), '#F0C39C');
      });
      // Not inside twice, so the mane falls on the left side alone. It comes after the ears and
      // covers the foot of the left one.
      pen.cell(knots('58,44 36,60 30,96 40,136 62,150 66,90'), '#4A2A1C', () =>
        pen.rays('66,50 66,140', '24,40 30,160', 6, 0.4),
      );
    },
    head: knots('90,34 122,44 132,78 124,112 120,138 90,150'),
    markings(pen) {
      pen.flat(whole(knots('90,52 100,62 98,96 108,120 90,128')), '#FFF6E2');
      // Painted second, so the dark muzzle covers the lower end of the pale blaze, from 112 to
      // 128.
      pen.flat(whole(knots('90,112 120,112 130,134 90,156')), '#7C4326');
    },
    face(pen, mood) {
      pen.cell(knots('70,40 84,20 106,22 112,40 100,54 92,48 82,58'), '#4A2A1C', undefined, 1.3);
      // The eyes stand 28 to either side of the middle, at 62 and 118.
      eyes(pen, mood, 28, 78, 12);
      pen.dots(
        [
          [76, 124, 4.4],
          [104, 124, 4.4],
        ],
        '#3A1C10',
      );
      mouth(pen, mood, 136, 12);
    },
  },
  {
    name: '羊',
    skin: ['#FFF6E4', '#E6D5B8'],
    chest: '#FFFDF6',
    behind: (pen) =>
      twice(pen, () => {
        // The shade runs straight down, so the horn looks the same on the mirrored side.
        pen.cell(
          knots('116,44 146,26 174,44 176,76 156,92 140,80 146,68 158,66 154,52 134,56 122,68'),
          pen.shade(26, 92, '#F3CD83', '#B5742B'),
          () => pen.rays('130,50 150,70', '140,20 190,90', 7, 0.6),
        );
        pen.cell(knots('128,84 158,92 162,106 140,104'), '#E6D5B8');
      }),
    head: knots('90,46 118,52 130,84 116,124 90,140'),
    face(pen, mood) {
      // The wool belongs to the face, so that it lies over the forehead. It ends at 68, above the
      // eyes, which begin at 75.
      pen.cell(knots('58,56 56,36 72,26 88,32 102,24 120,34 124,54 110,66 98,60 86,68 72,62'), '#FFFFFF');
      // These colours show only while the eyes are open; a hit draws them as plain lines.
      eyes(pen, mood, 23, 86, 11, { iris: '#5A3A12', white: '#FFE9A6' });
      blush(pen, 32, 104, 8);
      nose(pen, 112, 8, '#E59A8C');
      mouth(pen, mood, 122, 10);
      // Painted after the head, so the beard hangs over the chin, which ends at 140.
      pen.cell(whole(knots('90,134 98,138 96,152 90,162!')), '#FFFFFF', undefined, 1.2);
    },
  },
  {
    name: '猴',
    skin: ['#B5763F', '#7E4A24'],
    chest: '#F7D3A6',
    behind: (pen) =>
      twice(pen, () => {
        pen.cell(knots('134,68 160,60 174,82 162,106 138,104'), '#9A5F32');
        pen.flat(knots('142,76 158,72 164,84 156,98 142,96'), '#F7C9A0');
      }),
    head: round,
    markings(pen) {
      // The upper edge dips to 66 in the middle and rises to 56 at the sides, which gives the pale
      // face two brows.
      pen.flat(whole(knots('90,66 112,56 134,74 128,100 136,118 90,146')), '#FADDB6');
      pen.flat(knots('80,34 92,54 104,34'), '#7E4A24');
    },
    face(pen, mood) {
      eyes(pen, mood, 22, 86, 12);
      blush(pen, 38, 106, 9, 'rgba(238,110,90,.5)');
      pen.dots(
        [
          [85, 106, 2.6],
          [95, 106, 2.6],
        ],
        '#7E4A24',
      );
      mouth(pen, mood, 118, 16);
    },
  },
  {
    name: '鸡',
    skin: ['#FFF3D6', '#F0B75E'],
    chest: '#FFF8E6',
    // This animal's name is compared in index.ts: it gets no belly or paws, and its chest is laid
    // over these feathers as part of the head. A new name here must be changed there too.
    behind(pen) {
      pen.cell(
        knots('70,46 62,18 80,20 86,2 98,16 114,6 112,26 122,32 110,50'),
        pen.shade(2, 50, '#F0604A', '#B5281F'),
      );
      pen.cell(whole(knots('90,108 132,118 158,160! 140,162 146,196! 90,206')), '#D9793B', () =>
        pen.rays('90,110 90,112', '30,190 150,190', 9, 0.5),
      );
    },
    head: knots('90,38 122,48 134,84 122,122 90,136'),
    face(pen, mood) {
      eyes(pen, mood, 24, 78, 12);
      blush(pen, 32, 98, 8, 'rgba(240,120,80,.5)');
      // The wattles come before the beak, which overlaps their upper ends.
      twice(pen, () => pen.cell(knots('92,116 106,118 106,138 96,142'), '#D9402F', undefined, 1.2));
      // The beak takes the place of mouth(): two open halves after a hit, otherwise one closed
      // shape with a line across.
      if (mood === 'hit') {
        pen.cell(knots('72,92 90,84 108,92 90,104'), '#FFB62E');
        pen.cell(knots('76,112 90,108 104,112 90,124'), '#E8901A');
      } else
        pen.cell(knots('70,98 90,86 110,98 90,120'), pen.shade(86, 120, '#FFCF57', '#E8901A'), () =>
          pen.wire(knots('68,101 90,106 112,101'), 1, 1.8, '#A9570B'),
        );
    },
  },
  {
    name: '狗',
    skin: ['#F3C98B', '#D9974A'],
    chest: '#FFF6E2',
    head: knots('90,40 126,48 142,84 130,124 90,138'),
    markings(pen) {
      pen.flat(whole(knots('90,44 98,60 104,88 124,104 118,140 90,146')), '#FFF6E2');
    },
    face(pen, mood) {
      // The ears are painted with the face and not behind the head, so they hang over its sides.
      twice(pen, () =>
        pen.cell(
          knots('112,44 140,36 162,62 164,102 148,116 134,96 130,66'),
          pen.shade(36, 116, '#A9683A', '#7A4524'),
        ),
      );
      eyes(pen, mood, 24, 82, 12);
      nose(pen, 104, 11, ink);
      // The tongue shows only while the animal is awake. It is painted before the mouth, whose
      // line then runs over its upper edge.
      if (mood === 'awake')
        pen.cell(
          knots('82,122 98,122 98,138 90,144 82,138'),
          '#F0707A',
          () =>
            pen.wire(
              [
                [90, 122],
                [90, 138],
              ],
              0.8,
              1.4,
              '#B5323A',
            ),
          1.2,
        );
      mouth(pen, mood, 118, 15);
    },
  },
  {
    name: '猪',
    skin: ['#FBC6C0', '#EE9A98'],
    chest: '#FFE3DC',
    behind: (pen) =>
      twice(pen, () => {
        pen.cell(knots('112,50 128,20 160,20! 160,52 142,66'), '#EE9A98');
        pen.flat(knots('122,46 132,30 152,28 152,48 140,56'), '#D97478');
      }),
    head: round,
    face(pen, mood) {
      // Set wider than on the other animals here, to leave room for the broad snout.
      eyes(pen, mood, 30, 80, 11);
      blush(pen, 44, 102, 10, 'rgba(232,96,110,.45)');
      pen.cell(whole(knots('90,90 112,94 118,106 110,118 90,122')), pen.shade(90, 122, '#F9B0AE', '#E27F86'));
      // The nostrils must follow the snout, which would otherwise cover them.
      pen.dots(
        [
          [82, 106, 4.6],
          [98, 106, 4.6],
        ],
        '#8E3B46',
      );
      mouth(pen, mood, 127, 10);
    },
  },
];
