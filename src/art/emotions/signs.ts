/*
 * Draws the extras of a face, such as tears, hats and letters, over the finished tile. Unlike eyes
 * and mouths, they use the coordinates of the whole 100 by 100 field, and several reach beyond it
 * into the picture's margin. Small helpers draw the shapes that recur, and the table puts them in
 * place. Within a sign, what is drawn later lies on top.
 */
import type { Brush } from '../../engine/picture';
import { drawSuit, hearts } from '../cards/suits';
import { colour } from '../colours';
import { circle, downward, fill, polygon, roundBox, type Shadow } from '../shapes';
import { curve, type Draw, fillPath, spot } from '../strokes';
import { drawText } from '../type';

const water = '#5FB4D6';
const shade: Shadow = { colour: 'rgba(0,0,0,.3)', blur: 3, down: 1 };

/** Stands beside the face, on felt or paper: its pale edge sets it off from both. */
const letter = (c: Brush, words: string, x: number, y: number, size: number, paint: string) =>
  drawText(c, words, x, y, {
    size,
    colour: paint,
    align: 'center',
    stroke: { colour: '#FFFDF6', width: size * 0.24 },
  });

/**
 * `paint` is typed as string because the palette is constant: the default alone would narrow it to
 * that one red, and the paler heart would not compile.
 */
const heart = (c: Brush, x: number, y: number, size: number, paint: string = colour.red500) =>
  drawSuit(c, hearts, x, y, size, paint);

/** Its middle is at the point. */
const drop = (c: Brush, x: number, y: number, size: number) => {
  // The tip is a full size above the point and the round end 0.62 of it below: size 10 at y 66
  // runs from 56 to 72.2. The second curve ends at the tip, so the path needs no closing.
  c.beginPath();
  c.moveTo(x, y - size);
  c.quadraticCurveTo(x + size * 0.9, y + size * 0.1, x, y + size * 0.62);
  c.quadraticCurveTo(x - size * 0.9, y + size * 0.1, x, y - size);
  fill(c, water);
};

/**
 * Flames share a foot at y 12, just inside the top of the tile, and grow upwards from it: a height
 * of 30 reaches y -18 and is 30 wide at the foot. The tip leans 2 to the right.
 */
const flame = (c: Brush, x: number, height: number, paint: string) => {
  c.beginPath();
  c.moveTo(x - height * 0.5, 12);
  c.quadraticCurveTo(x - height * 0.5, 12 - height * 0.6, x + 2, 12 - height);
  c.quadraticCurveTo(x + height * 0.6, 12 - height * 0.4, x + height * 0.5, 12);
  c.closePath();
  fill(c, paint);
};

/**
 * Fixed places and turns, in radians, so the picture comes out the same each time it is painted.
 */
const snippets: readonly [x: number, y: number, turn: number, paint: string][] = [
  [8, 14, 0.4, colour.red400],
  [24, 0, 1, colour.gold400],
  [92, 10, 0.8, colour.blue400],
  [78, -4, 0.2, colour.jade400],
  [100, 34, 1.2, colour.gold400],
  [2, 40, 0.9, colour.jade400],
];

/** What lies on a face or stands beside it, in the field of the whole tile. */
export const signs = {
  blush: (c) => {
    for (const x of [26, 74]) spot(c, x, 68, 7.5, 4.6, 'rgba(232,104,80,.5)');
  },
  tears: (c) => {
    for (const x of [22, 78]) drop(c, x, 66, 10);
  },
  streams: (c) => {
    // Here x is the left edge of a stream, not its middle: they cover 28 to 35 and 66 to 73, and
    // end at y 92, just above the foot of the face at 93.
    for (const x of [28, 66]) {
      roundBox(c, x, 58, 7, 34, 3.5);
      fill(c, water);
    }
  },
  tear: (c) => drop(c, 70, 70, 8),
  sweat: (c) => drop(c, 84, 34, 12),
  hearts: (c) => {
    heart(c, 90, 22, 20);
    heart(c, 80, 8, 12, colour.red400);
  },
  kissHeart: (c) => heart(c, 82, 72, 20),
  question: (c) => letter(c, '?', 90, 20, 38, colour.blue500),
  alarm: (c) => letter(c, '!', 90, 20, 38, colour.red500),
  dots: (c) => {
    roundBox(c, 68, 4, 32, 18, 9);
    fill(c, '#FFFDF6', shade);
    for (const x of [76, 84, 92]) spot(c, x, 13, 2.2, 2.2, colour.ink500);
  },
  sleep: (c) => {
    letter(c, 'z', 80, 26, 22, colour.blue400);
    letter(c, 'Z', 94, 10, 30, colour.blue500);
  },
  vein: (c) => {
    // Four bent lines around the point (78, 24), one for each corner. For [1, -1] the line runs
    // from (86, 21) through the bend at (81, 21) to (81, 16), so the gaps between the four form a
    // cross.
    for (const [across, down] of [
      [-1, -1],
      [1, -1],
      [1, 1],
      [-1, 1],
    ]) {
      const [x, y] = [78 + across * 3, 24 + down * 3];
      curve(c, [78 + across * 8, y, x, y, x, 24 + down * 8], 3.4, colour.red500);
    }
  },
  fire: (c) => {
    // The outer flames come first, then the tall middle one over them, and the small gold one last
    // as its core.
    for (const x of [30, 70]) flame(c, x, 22, colour.red500);
    flame(c, 50, 30, colour.red400);
    flame(c, 50, 16, colour.gold300);
  },
  shades: (c) => {
    curve(c, [18, 48, 50, 44, 82, 48], 4, '#1B232B');
    // The lenses span 22 to 46 and 54 to 78, and so lie over the eyes, which stand at x 33 and 67.
    for (const x of [22, 54]) {
      roundBox(c, x, 46, 24, 16, [4, 4, 10, 10]);
      fill(c, downward(c, 46, 62, '#2F4552', '#12191F'));
      curve(c, [x + 6, 57, x + 9, 52, x + 13, 49], 2, 'rgba(255,255,255,.5)');
    }
  },
  crown: (c) => {
    polygon(c, [28, 16], [24, -4], [38, 5], [50, -10], [62, 5], [76, -4], [72, 16]);
    fill(c, downward(c, -10, 16, colour.gold200, colour.gold500), shade);
    // One jewel for each point of the crown, 1 above its tip; the middle point is higher, hence
    // its own height.
    for (const x of [24, 50, 76]) spot(c, x, x === 50 ? -11 : -5, 4, 4, colour.red500);
  },
  band: (c) => {
    // The ribbon ends start at x 86 and the band, drawn after them, runs to 88, so it hides the
    // joint.
    polygon(c, [86, 27], [102, 18], [99, 30], [103, 42], [86, 38]);
    fill(c, colour.red600);
    c.fillStyle = downward(c, 25, 40, colour.red400, colour.red500);
    c.fillRect(12, 25, 76, 15);
    drawText(c, '必胜', 50, 32.5, { size: 12, colour: colour.gold200, align: 'center', spacing: 3 });
  },
  flag: (c) => {
    curve(c, [90, 8, 90, 40, 90, 78], 3.6, colour.silk500);
    fillPath(c, 'M90 8Q78 2 66 9V30Q78 24 90 30Z', '#FFFFFF', 'rgba(120,96,60,.4)', 1);
  },
  clock: (c) => {
    circle(c, 86, 18, 14);
    fill(c, colour.red500, shade);
    circle(c, 86, 18, 10);
    fill(c, '#FFF9E8');
    // Both hands are one line: from the top down to the middle of the dial at (86, 18), then out
    // to the right.
    curve(c, [86, 11, 86, 15, 86, 18, 88, 19, 91, 20], 2.6);
  },
  // The stem comes first so that the bloom covers its upper end.
  rose: (c) => {
    curve(c, [72, 84, 84, 78, 94, 68], 3.4, colour.jade600);
    spot(c, 94, 64, 9, 9, colour.red500);
    curve(c, [89, 64, 94, 56, 98, 64, 94, 70, 91, 65], 2, colour.red700);
  },
  confetti: (c) => {
    for (const [x, y, turn, paint] of snippets) {
      // Moves and turns add up, so each piece needs its own save and restore; without them the
      // second would start from the place and angle of the first. The rectangle lies around the
      // origin and thus turns about its own middle.
      c.save();
      c.translate(x, y);
      c.rotate(turn);
      c.fillStyle = paint;
      c.fillRect(-4, -2.4, 8, 4.8);
      c.restore();
    }
  },
} satisfies Record<string, Draw>;
