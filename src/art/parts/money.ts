/*
 * Paints the signs of money: the pill, its plus, the coin and the gem. Coin and gem can be had as
 * pictures of their own or drawn straight into another picture, around a given middle. Both are
 * drawn in a field of fixed units that is scaled to the wanted size, so their proportions hold at
 * any size.
 */
import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { drawIcon } from '../icons';
import { painted } from '../painted';
import { circle, downward, fill, inField, innerLine, polygon, roundBox, stroke } from '../shapes';

/** The dark pill behind an amount; coin or gem at its left end, the plus at its right. */
export function moneyPill() {
  return painted(
    'money pill',
    [214, 48],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, h / 2);
      fill(c, downward(c, 0, h, '#0F463E', '#17604F'), { colour: 'rgba(10,24,22,.28)', blur: 6, down: 2 });
      innerLine(c, [0, 0, w, h, h / 2], alpha(colour.gold300, 0.65), 1.5, 1);
    },
    { stretches: true, margin: 8 },
  );
}

/** The golden plus at the end of a money pill. */
export function plusMark() {
  return painted('plus mark', [36, 36], (c) => {
    circle(c, 18, 18, 18);
    fill(c, downward(c, 0, 36, colour.gold200, colour.gold400));
    drawIcon(c, 'plus-bold', 18, 18, 22, '#5A3406');
  });
}

export function coin(size = 38) {
  // The margin takes in the coin's rim, which goes a little past its size.
  return painted(`coin ${size}`, [size, size], (c) => drawCoin(c, size / 2, size / 2, size), { margin: 2 });
}

export function gem(size = 36) {
  return painted(`gem ${size}`, [size, size], (c) => drawGem(c, size / 2, size / 2, size));
}

export function drawCoin(c: Brush, x: number, y: number, size: number) {
  inField(c, x, y, size, () => {
    // The darker disc lies 6 lower than the face and shows below it as the coin's thickness. It
    // reaches 104 in a field of 100, so a coin of 38 runs about 1.5 over.
    circle(c, 50, 54, 50);
    fill(c, colour.gold600);
    circle(c, 50, 48, 50);
    fill(c, downward(c, 0, 100, colour.gold200, colour.gold400));
    circle(c, 50, 48, 37);
    stroke(c, colour.gold600, 5.5);
    c.fillStyle = colour.gold600;
    // The square hole, centred on the face at (50, 48), not on the field.
    c.fillRect(40, 38, 20, 20);
  });
}

/** The facets of the gem in a field of 40 × 40. */
const facets: [string, ...(readonly [number, number])[]][] = [
  ['#5FC1DC', [9, 6], [31, 6], [39, 16], [20, 37], [1, 16]],
  ['#A9E4F0', [9, 6], [20, 6], [14, 16], [1, 16]],
  ['#7FD2E6', [20, 6], [31, 6], [26, 16], [14, 16]],
  ['#CFF3F8', [14, 16], [20, 6], [26, 16]],
  ['#3E9DC2', [26, 16], [39, 16], [20, 37]],
  ['#53B3D3', [14, 16], [26, 16], [20, 37]],
  ['#82D5E8', [1, 16], [14, 16], [20, 37]],
];

export function drawGem(c: Brush, x: number, y: number, size: number) {
  // The facets fill 40 of the field's 100 units, so the field is made 2.5 times as large: for a
  // gem of 36 it is 90, and 40 units of it are 36 again.
  inField(c, x, y, size * 2.5, () => {
    // Brings the middle of the facets, (20, 20), to the middle of the field at (50, 50).
    c.translate(30, 30);
    // The order counts: the first shape is the whole outline, and the others lie on it. It stays
    // visible at the upper right, between (31, 6), (39, 16) and (26, 16), where no other facet
    // lies.
    for (const [paint, ...points] of facets) {
      polygon(c, ...points);
      fill(c, paint);
    }
  });
}
