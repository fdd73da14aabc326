/*
 * Describes the betta, whose large ragged tail and veils take up more room than its slender body.
 * Tail, veils and front fin are separate limbs with joints of their own. They share one range of
 * colours, pale pink at the tips and darker towards the body.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';

export const betta: Creature = {
  name: '斗鱼',
  length: 158,
  field: [260, 210],
  limbs: [
    {
      name: 'tail',
      joint: [112, 96],
      paint(pen) {
        // The outer edge goes in and out between about 0 and 32, which gives the torn fringe. The
        // colours run along x, from pink at 0 to blue at 120, where the tail meets the body.
        pen.cell(
          knots(
            '120,84 92,46 50,12 24,8 30,30 8,38 18,58 2,76 14,94 0,114 16,128 8,148 28,156 32,176 56,166 94,138 120,108',
          ),
          pen.between(0, 0, 120, 0, '#F7C0D0', '#D2447F', '#3D3FA6'),
          () => pen.rays('114,88 114,104', '-20,-20 -10,200', 13, 0.65),
        );
      },
    },
    {
      name: 'veils',
      joint: [160, 110],
      paint(pen) {
        pen.cell(
          knots('196,76 182,30 150,4 124,2 130,22 108,28 118,48 112,84'),
          pen.shade(0, 84, '#F7C0D0', '#D2447F', '#3D3FA6'),
          () => pen.rays('190,78 118,82', '170,-10 96,14', 8, 0.65),
        );
        // The lower veil lists the colours of the upper one in reverse, so that on both the blue
        // lies next to the body and the pale pink at the outer edge.
        pen.cell(
          knots('196,116 178,160 156,200 130,206 132,184 110,184 116,158 108,112'),
          pen.shade(112, 206, '#3D3FA6', '#D2447F', '#F7C0D0'),
          () => pen.rays('190,114 112,110', '150,220 90,190', 9, 0.65),
        );
      },
    },
    {
      name: 'body',
      paint(pen) {
        // This narrow fin is painted before the body, which then covers its root.
        pen.cell(knots('216,116 206,150 196,172! 200,140 200,114'), '#D2447F', undefined, 1.3);
        pen.cell(
          knots('252,94 234,76 196,68 148,74 112,90 112,102 148,116 200,122 236,112'),
          pen.shade(68, 122, '#2B2F86', '#4C63CF', '#9CB8F2'),
          () => {
            pen.scales(116, 66, 96, 60, 14, 0.6);
            pen.flat(knots('262,60 226,68 220,96 228,124 262,130'), 'rgba(48,40,120,.6)');
          },
        );
        pen.eye(234, 90, 10, { iris: '#7F2418', white: '#FFE9A6' });
      },
    },
    {
      name: 'fin',
      joint: [208, 100],
      paint(pen) {
        pen.cell(
          knots('212,96 184,92 166,108 184,118 208,108'),
          pen.between(166, 0, 212, 0, '#F7C0D0', '#D2447F'),
          () => pen.rays('208,98 208,104', '164,92 176,122', 4, 0.6),
        );
      },
    },
  ],
};
