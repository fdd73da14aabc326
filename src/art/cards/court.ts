import type { Brush } from '../../engine/picture';
import { colour } from '../colours';
import { dayHills, drawHills, type HillColours } from '../hills';
import { circle, downward, fill, hollowBox, inField, inside, stroke } from '../shapes';
import { drawText } from '../type';
import { drawCrown, drawFan, drawSword } from './emblems';
import { cardBlack, cardRed, drawSuit, isRed } from './suits';

export type Court = 'sword' | 'fan' | 'crown';

const emblems = { sword: drawSword, fan: drawFan, crown: drawCrown };

/** The framed picture beside the rank, in a card 120 wide. */
const frame = { x: 42, y: 12, w: 70, middle: 77 };

const courtColours = {
  red: {
    emblem: cardRed,
    sky: ['#FCEFD6', '#F9DDBB'],
    hills: hills('#EDA079', '#F3BE98', '#F8D6B4', '#C7623F'),
  },
  black: {
    emblem: '#2C5A78',
    sky: ['#EEF3EC', '#D3E1E0'],
    hills: hills('#86AAB4', '#A5C2C2', '#C5D8D4', '#41707F'),
  },
};

function hills(top: string, middle: string, foot: string, line: string): HillColours {
  return { top, middle, foot, line, lineWidth: 1, innerLines: 0.5, outline: 0.7 };
}

/** Lower cards, of hands in two rows, have no room for a second suit. */
const lowest = 150;

/** J, Q and K: sword, fan and crown over hills. */
export function drawCourt(c: Brush, court: Court, suit: number, height: number) {
  const { emblem, sky, hills } = isRed(suit) ? courtColours.red : courtColours.black;
  drawFramed(c, height, sky, colour.gold500, (foot) => {
    drawHills(
      c,
      foot + 2,
      [
        [48, 60, 58],
        [106, 64, 46],
        [76, 70, 30],
      ],
      hills,
    );
  });
  const draw = () => emblems[court](c, emblem);
  if (height < lowest) return inField(c, frame.middle, height / 2 - 3, 62, draw);
  inField(c, frame.middle, frame.y + 55, 58, draw);
  drawSuit(c, suit, frame.middle, height - 38, 30);
}

const jokerColours = {
  big: {
    word: '大',
    colour: cardRed,
    line: colour.gold500,
    sky: ['#FBD9A0', '#FBEBCB'],
    hills: { ...dayHills.near, top: '#1F6B8A', lineWidth: 1.2, innerLines: 0.6, outline: 1 },
  },
  small: {
    word: '小',
    colour: cardBlack,
    line: '#5C7480',
    sky: ['#2A4C63', '#7FA0AE'],
    hills: {
      top: '#3C5666',
      middle: '#4E6C78',
      foot: '#8CA3A6',
      line: '#DDE7E4',
      lineWidth: 1.1,
      innerLines: 0.4,
      outline: 0.7,
    },
  },
};

/** The big joker shows the sun over the hills, the small one the moon. */
export function drawJoker(c: Brush, joker: 'big' | 'small', height: number) {
  const { word, colour, line, sky, hills } = jokerColours[joker];
  for (const [i, character] of [word, '王'].entries()) {
    drawText(c, character, 21, 26 + i * 34, { size: 31, colour, align: 'center' });
  }
  drawFramed(c, height, sky, line, (foot) => {
    if (joker === 'big') drawSun(c);
    else drawMoon(c);
    drawHills(
      c,
      foot + 2,
      [
        [48, 54, 62, 0.2],
        [104, 56, 74, -0.2],
        [76, 56, 44],
        [56, 46, 26, 0.2],
        [98, 50, 30],
      ],
      hills,
    );
  });
}

function drawSun(c: Brush) {
  circle(c, frame.middle, 58, 21);
  fill(c, downward(c, 30, 90, '#DE4B33', '#F0934F'));
}

/** A crescent: a disc without the part that a smaller disc, up and to the right, covers. */
function drawMoon(c: Brush) {
  const towards = -0.588;
  const outer = 1.016;
  const inner = 1.555;
  c.beginPath();
  c.arc(frame.middle, 56, 20, towards + outer, towards - outer + 2 * Math.PI);
  c.arc(frame.middle + 9, 50, 17, towards + Math.PI + inner, towards + Math.PI - inner, true);
  c.closePath();
  fill(c, '#F6EED6');
}

function drawFramed(c: Brush, height: number, sky: string[], line: string, draw: (foot: number) => void) {
  const { x, y, w } = frame;
  const foot = height - y;
  hollowBox(c, x, y, w, foot - y, 8);
  fill(c, downward(c, y, foot, ...sky));
  inside(c, () => draw(foot));
  hollowBox(c, x, y, w, foot - y, 8);
  stroke(c, line, 1.8);
}
