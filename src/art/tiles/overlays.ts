import { colour } from '../colours';
import { painted } from '../painted';
import { circle, downward, fill, roundBox, stroke } from '../shapes';
import { drawText } from '../type';

/** Lies over a tile that may not be played now. */
export function tileMask() {
  return painted(
    'tile mask',
    [70, 104],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, w * 0.13);
      fill(c, 'rgba(20,34,32,.46)');
    },
    { stretches: true },
  );
}

/** Sits on the corner of a tile that stands for any other. */
export function wildMark(size = 28) {
  return painted(`wild mark ${size}`, [size, size], (c) => {
    const r = size / 2;
    circle(c, r, r, r - 1);
    fill(c, downward(c, 0, size, colour.gold200, colour.gold500));
    stroke(c, '#FFF8E2', 1.6);
    drawText(c, '宝', r, r, { size: size * 0.62, colour: colour.red600, align: 'center' });
  });
}
