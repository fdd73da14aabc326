/*
 * Paints a medal from back to front: ribbons, disc, ring and number. The place chooses the metal
 * and is also part of the picture's name, because it is written on the disc.
 */
import { alpha, colour } from '../colours';
import { painted } from '../painted';
import { circle, downward, fill, polygon, stroke } from '../shapes';
import { drawText } from '../type';

/** Gold, silver, bronze and jade; later places share the jade one. */
const metals = [
  { light: colour.gold200, dark: colour.gold500, ink: colour.gold700 },
  { light: '#F1F5F4', dark: '#9FB2B8', ink: '#3F545C' },
  { light: '#F2C29A', dark: '#B56A38', ink: '#6A3413' },
  { light: '#CFE6D6', dark: colour.jade400, ink: colour.jade700 },
];

/** The place in a ranking, from 1, on a medal with two ribbons. */
export function medal(place: number) {
  // Place 6 gives min(6, 4) − 1 = 3, the jade entry. A place below 1 would find no entry, and
  // taking it apart would throw.
  const { light, dark, ink } = metals[Math.min(place, metals.length) - 1];
  return painted(
    `medal ${place}`,
    [60, 78],
    (c) => {
      for (const side of [-1, 1]) {
        // `side` mirrors the ribbon about x = 30; its upper end disappears under the disc.
        polygon(c, [30, 30], [30 + side * 26, 74], [30 + side * 13, 68], [30 + side * 5, 78]);
        fill(c, side < 0 ? colour.red500 : colour.red600);
      }
      circle(c, 30, 30, 30);
      fill(c, downward(c, 0, 60, light, dark), { colour: 'rgba(0,0,0,.35)', blur: 6, down: 3 });
      circle(c, 30, 30, 23);
      stroke(c, alpha(ink, 0.5), 2);
      drawText(c, String(place), 30, 30, { size: 30, colour: ink, align: 'center' });
    },
    { margin: 8 },
  );
}
