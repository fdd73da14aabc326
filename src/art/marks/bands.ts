import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { painted } from '../painted';
import { fill, innerLine, linear, roundBox } from '../shapes';
import { drawText, serif } from '../type';
import { roomFor } from './words';

/** Red between two golden lines, fading towards its ends. */
function drawBand(c: Brush, w: number, h: number, fade: number, line: number) {
  const red = (opacity: number) => alpha(colour.red600, opacity);
  c.fillStyle = linear(c, 0, 0, w, 0, [0, red(0)], [fade, red(0.95)], [1 - fade, red(0.95)], [1, red(0)]);
  c.fillRect(0, 0, w, h);
  const faded = alpha(colour.gold300, 0);
  c.fillStyle = linear(c, 0, 0, w, 0, faded, colour.gold300, faded);
  c.fillRect(0, 0, w, line);
  c.fillRect(0, h - line, w, line);
}

/** Lies across the feet of many equal cards, which it counts. */
export const countRibbon = () =>
  painted('count ribbon', [240, 34], (c, w, h) => drawBand(c, w, h, 0.16, 2), { stretches: true });

/** Names a strong play across the table: 顺子, 炸弹, 春天. */
export function playBand(text: string) {
  return painted(`play band ${text}`, [300, 76], (c, w, h) => {
    drawBand(c, w, h, 0.22, 2.5);
    drawText(c, text, w / 2, h / 2, {
      size: 56,
      colour: colour.gold200,
      font: serif,
      align: 'center',
      spacing: 8,
      stroke: { colour: '#5A180F', width: 8 },
      maxWidth: 264,
    });
  });
}

const stampColours = {
  red: colour.red500,
  blue: colour.blue600,
  grey: colour.ink500,
} as const;

/** A slanting stamp beside a player's result: 胡 in red, 放炮 in blue, 臭庄 in grey. */
export function stamp(text: string, ink: keyof typeof stampColours = 'red') {
  const width = roomFor(text, { size: 26 }) + 30;
  return painted(
    `stamp ${text} ${ink}`,
    [width, 42],
    (c, w, h) => {
      c.translate(w / 2, h / 2);
      c.rotate(-0.1);
      c.translate(-w / 2, -h / 2);
      drawStamp(c, text, stampColours[ink], w, h);
    },
    { margin: Math.ceil(width * 0.05) + 2 },
  );
}

function drawStamp(c: Brush, text: string, paint: string, w: number, h: number) {
  roundBox(c, 0, 0, w, h, 9);
  fill(c, paint);
  innerLine(c, [0, 0, w, h, 9], 'rgba(255,246,220,.8)', 1.6, 4);
  drawText(c, text, w / 2, h / 2, {
    size: 26,
    colour: '#FFF8E6',
    font: serif,
    align: 'center',
    maxWidth: w - 20,
  });
}
