/*
 * Paints the pictures of things that can be bought or won: heaps of coins and gems, value papers
 * and the mark for points. Each function settles its input first, then returns a painted picture
 * whose name contains the values that change its look. Callers wanting another look must therefore
 * end up with another name.
 */
import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { painted } from '../painted';
import { drawCoin, drawGem } from '../parts/money';
import { downward, fill, hollowBox, innerLine, linear, roundBox, shadows, stroke } from '../shapes';
import { drawText, serif } from '../type';

const size = [150, 110] as const;
const extras = { margin: 8 };

/** Piles from the back to the front: middle, foot and how high they may grow. */
const piles = [
  [52, 84, 9],
  [100, 82, 11],
  [26, 96, 6],
  [76, 96, 8],
  [124, 96, 5],
];

/** Piles of coins for packs of gold; `amount` 1 to 8 is how much there is of it. */
export function coinHeap(amount: number) {
  // Amounts outside 1 to 8 take the nearest end, so 20 gives the same name and heap as 8.
  const level = Math.max(1, Math.min(8, amount));
  return painted(
    `coin heap ${level}`,
    size,
    (c) => {
      // Indexes into `piles`, ascending so that nearer piles cover those behind; index 3 is the
      // middle of the front row.
      const shown = level < 3 ? [3] : level < 5 ? [0, 3] : [0, 1, 2, 3, 4];
      for (const i of shown) {
        const [x, foot, most] = piles[i];
        // The height grows with the level but never drops below two coins: pile 3 gets max(2, 1)
        // at level 1 and its full 8 at level 8.
        drawPile(c, x, foot, Math.max(2, Math.round((most * level) / 8)));
      }
      drawCoin(c, level < 5 ? 106 : 100, 86, 38);
    },
    extras,
  );
}

function drawPile(c: Brush, x: number, foot: number, coins: number) {
  for (let i = 0; i < coins; i++) {
    const y = foot - i * 7;
    c.beginPath();
    // The lower half of one ellipse and, running back, the lower half of another 6 higher enclose
    // the rim. Coins go from the bottom up, so each covers part of the face below.
    c.ellipse(x, y, 23, 9, 0, 0, Math.PI);
    c.ellipse(x, y - 6, 23, 9, 0, Math.PI, 0, true);
    c.closePath();
    fill(c, linear(c, x - 23, 0, x + 23, 0, colour.gold500, colour.gold300, colour.gold600));
    c.beginPath();
    c.ellipse(x, y - 6, 23, 9, 0, 0, 2 * Math.PI);
    fill(c, downward(c, y - 15, y + 3, colour.gold200, colour.gold400));
    stroke(c, colour.gold600, 1);
  }
  c.beginPath();
  // The centre of the topmost face: 8 coins on a foot of 96 put it at 96 - 56 + 1 = 41, the same
  // as 96 - 7 × 7 - 6.
  c.ellipse(x, foot - coins * 7 + 1, 15, 5.4, 0, 0, 2 * Math.PI);
  stroke(c, colour.gold600, 1.4);
}

/**
 * Ordered from the front gem to the rearmost, since small heaps take the first entries.
 */
const gems = [
  [75, 62, 72],
  [36, 78, 50],
  [114, 78, 50],
  [58, 36, 40],
  [96, 34, 36],
];

export function gemHeap(amount: number) {
  // Amounts 1, 2 and 3 show 1, 3 and 5 gems; lower ones still show one, higher ones stay at five.
  const count = Math.max(1, Math.min(gems.length, 1 + (amount - 1) * 2));
  return painted(
    `gem heap ${count}`,
    size,
    (c) => {
      // `slice` makes a copy, so reversing it to paint the rear gems first leaves the shared list
      // in order.
      for (const [x, y, width] of gems.slice(0, count).reverse()) drawGem(c, x, y, width);
    },
    extras,
  );
}

const papers = {
  /** 礼券 buy prizes, 门票 open matches. */
  voucher: { top: colour.red400, foot: colour.red600, text: '礼券' },
  ticket: { top: colour.blue400, foot: colour.blue600, text: '门票' },
  member: { top: colour.plum500, foot: colour.plum700, text: 'VIP' },
} as const;

export type Paper = keyof typeof papers;
export const paperNames = Object.keys(papers) as Paper[];

/** Things of value that are neither gold nor gems, each a paper with hollow corners and a word. */
export function valuePaper(kind: Paper, text: string = papers[kind].text) {
  const { top, foot } = papers[kind];
  return painted(
    `value paper ${kind} ${text}`,
    [110, 72],
    (c, w, h) => {
      hollowBox(c, 0, 0, w, h, 9);
      fill(c, downward(c, 0, h, top, foot), shadows.small);
      hollowBox(c, 5, 5, w - 10, h - 10, 7);
      stroke(c, alpha(colour.gold300, 0.9), 1.8);
      drawText(c, text, w / 2, h / 2, {
        size: 34,
        colour: colour.gold200,
        font: serif,
        align: 'center',
        maxWidth: 76,
      });
    },
    { margin: 10 },
  );
}

/** Stands before points, where tables play without money. */
export function scoreMark(size = 38) {
  // Corner, line and character are shares of the side, so the mark keeps its proportions at any
  // size.
  return painted(`score mark ${size}`, [size, size], (c, w, h) => {
    roundBox(c, 0, 0, w, h, w * 0.3);
    fill(c, downward(c, 0, h, colour.jade400, colour.jade600));
    innerLine(c, [0, 0, w, h, w * 0.3], alpha(colour.gold300, 0.8), w * 0.05);
    drawText(c, '分', w / 2, h / 2, { size: w * 0.6, colour: '#FFF6DC', align: 'center' });
  });
}
