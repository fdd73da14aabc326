import type { Picture } from '../../engine/picture';
import { colour, textOn } from '../colours';
import { drawIcon } from '../icons';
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
export const seal = (character: string, kind: keyof typeof sealColours = 'red') =>
  sealWith(`${character} ${kind}`, sealColours[kind], (c) =>
    drawText(c, character, 18, 18, { size: 20, colour: '#FFF8E6', align: 'center' }),
  );

/** The seal of a player who is ready: a golden tick. */
export const readySeal = () =>
  sealWith('ready', colour.gold400, (c) => drawIcon(c, 'check-bold', 18, 18, 22, textOn.gold));

const sealWith = (name: string, ground: string, drawSign: Picture['paint']) =>
  painted(
    `seal ${name}`,
    [36, 36],
    (c, w, h) => {
      circle(c, 18, 18, 18);
      fill(c, '#FFF3CF', { colour: 'rgba(0,0,0,.4)', blur: 4, down: 2 });
      circle(c, 18, 18, 15.5);
      fill(c, ground);
      drawSign(c, w, h);
    },
    { margin: 6 },
  );
