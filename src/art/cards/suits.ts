import type { Brush } from '../../engine/picture';
import { hillPath } from '../hills';
import { downward, fill, inField, stroke } from '../shapes';
import { outline } from '../vectors';

/** The red suits, as the card bytes number them. */
export const diamonds = 0;
export const hearts = 2;

/** Each suit by its number, in a field of 100 × 100. */
const shapes = [
  'M50 2Q66 30 88 50 66 70 50 98 34 70 12 50 34 30 50 2Z',
  'M72 26A22 22 0 1 1 28 26 22 22 0 1 1 72 26ZM47 60A22 22 0 1 1 3 60 22 22 0 1 1 47 60ZM97 60A22 22 0 1 1 53 60 22 22 0 1 1 97 60ZM44 30H56L60 62 56 66C57 84 61 92 69 98H31C39 92 43 84 44 66L40 62Z',
  'M50 95C38 78 4 58 4 31 4 14 16 5 28 5 39 5 47 12 50 23 53 12 61 5 72 5 84 5 96 14 96 31 96 58 62 78 50 95Z',
  'M50 3C60 22 95 40 95 64 95 78 84 85 74 85 65 85 59 81 56 75 57 86 61 93 69 98H31C39 93 43 86 44 75 41 81 35 85 26 85 16 85 5 78 5 64 5 40 40 22 50 3Z',
];

export const cardRed = '#C6352A';
export const cardBlack = '#27303A';

export const isRed = (suit: number) => suit === diamonds || suit === hearts;
export const suitColour = (suit: number) => (isRed(suit) ? cardRed : cardBlack);

/** The small suit under the rank, around a point. */
export function drawSuit(
  c: Brush,
  suit: number,
  x: number,
  y: number,
  size: number,
  colour = suitColour(suit),
) {
  inField(c, x, y, size, () => {
    c.fillStyle = colour;
    c.fill(outline(shapes[suit]));
  });
}

const ground = {
  red: { top: '#DD5138', foot: '#B92B22', hill: '#C23428', line: 'rgba(255,214,160,.55)' },
  black: { top: '#3B4C5C', foot: '#1E252E', hill: '#2A3642', line: 'rgba(190,214,222,.42)' },
};

/** The large suit of the number cards, with hills inside it. */
export function drawLandscapeSuit(c: Brush, suit: number, x: number, y: number, size: number) {
  const colours = isRed(suit) ? ground.red : ground.black;
  inField(c, x, y, size, () => {
    const shape = outline(shapes[suit]);
    c.fillStyle = downward(c, 0, 100, colours.top, colours.foot);
    c.fill(shape);
    c.clip(shape);
    for (const [middle, w, h] of [
      [20, 80, 56],
      [82, 86, 44],
      [50, 96, 34],
    ]) {
      hillPath(c, middle, 104, w, h);
      fill(c, colours.hill);
      for (const part of [1, 0.76, 0.52]) {
        hillPath(c, middle, 104, w * part, h * part);
        stroke(c, colours.line, 1.7);
      }
    }
  });
}
