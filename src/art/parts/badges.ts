import type { Picture } from '../../engine/picture';
import { colour } from '../colours';
import { painted } from '../painted';
import { circle, downward, fill, roundBox } from '../shapes';
import { drawText } from '../type';

const redTop = '#E8573F';
const redFoot = '#C23423';

/** Something is new: a small red dot. */
export function redDot() {
  return painted('red dot', [23, 23], (c, w, h) => drawBadge(c, w, h));
}

/** The same with room for a number; 33 high, as wide as the number needs. */
export function numberBadge() {
  return painted('number badge', [33, 33], (c, w, h) => drawBadge(c, w, h), { stretches: true });
}

const drawBadge: Picture['paint'] = (c, w, h) => {
  const ring = 2.5;
  roundBox(c, 0, 0, w, h, h / 2);
  fill(c, '#FFFDF6');
  roundBox(c, ring, ring, w - 2 * ring, h - 2 * ring, h / 2 - ring);
  fill(c, downward(c, 0, h, redTop, redFoot));
};

const sealColours = { red: colour.red500, blue: colour.blue600, jade: colour.jade600 } as const;

/** One character on a round seal at a picture's corner: 庄, 房, 主. */
export function seal(character: string, kind: keyof typeof sealColours = 'red') {
  return painted(
    `seal ${character} ${kind}`,
    [36, 36],
    (c) => {
      circle(c, 18, 18, 18);
      fill(c, '#FFF3CF', { colour: 'rgba(0,0,0,.4)', blur: 4, down: 2 });
      circle(c, 18, 18, 15.5);
      fill(c, sealColours[kind]);
      drawText(c, character, 18, 18, { size: 20, colour: '#FFF8E6', align: 'center' });
    },
    { margin: 6 },
  );
}
