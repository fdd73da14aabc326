import { colour } from '../art/colours';
import { painted } from '../art/painted';
import { fill, roundBox, stroke } from '../art/shapes';

/** A battery with some fifths left; the last one is red. */
export function battery(fifths: number) {
  return painted(`battery ${fifths}`, [34, 18], (c) => {
    roundBox(c, 1, 1, 28, 16, 4);
    stroke(c, '#CFE0E8', 2);
    roundBox(c, 31, 6, 3, 6, 1.5);
    fill(c, '#CFE0E8');
    roundBox(c, 4, 4, (22 * fifths) / 5, 10, 2);
    fill(c, fifths === 1 ? colour.red300 : colour.jade300);
  });
}

/** A ring around the suit sign of a card. */
export function ring() {
  return painted('marked card', [36, 36], (c, w) => {
    c.beginPath();
    c.arc(w / 2, w / 2, w / 2 - 3, 0, 2 * Math.PI);
    stroke(c, colour.gold500, 4);
  });
}
