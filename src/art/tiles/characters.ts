import type { Brush } from '../../engine/picture';
import { hollowBox, stroke } from '../shapes';
import { serif } from '../type';
import { tileColours } from './colours';

const numbers = '一二三四五六七八九';
const winds = '東南西北';

interface Place {
  /** Where the middle of the strokes comes to lie. */
  x: number;
  y: number;
  /** Size of the font; smaller when the strokes would not fit into `width` × `height`. */
  size: number;
  width: number;
  height: number;
  colour: string;
  /** Makes thin characters as strong as the others. */
  weight?: number;
}

/** Draws a character by its visible strokes, because fonts set it higher, lower, wider or narrower. */
export function drawCharacter(c: Brush, character: string, place: Place) {
  const { x, y, size, width, height, colour, weight = 0 } = place;
  c.save();
  c.font = `bold ${size}px ${serif}`;
  c.textAlign = 'left';
  c.textBaseline = 'alphabetic';
  const ink = c.measureText(character);
  const inkWidth = ink.actualBoundingBoxLeft + ink.actualBoundingBoxRight;
  const inkHeight = ink.actualBoundingBoxAscent + ink.actualBoundingBoxDescent;
  const scale = Math.min(1, width / inkWidth, height / inkHeight);
  c.translate(x, y);
  c.scale(scale, scale);
  const left = ink.actualBoundingBoxLeft - inkWidth / 2;
  const baseline = ink.actualBoundingBoxAscent - inkHeight / 2;
  c.fillStyle = colour;
  c.fillText(character, left, baseline);
  if (weight) {
    c.lineJoin = 'round';
    c.strokeStyle = colour;
    c.lineWidth = weight;
    c.strokeText(character, left, baseline);
  }
  c.restore();
}

export function drawNumber(c: Brush, value: number) {
  drawCharacter(c, numbers[value - 1], {
    x: 30,
    y: 20,
    size: 35,
    width: 36,
    height: 33,
    colour: tileColours.character,
    weight: value < 4 ? 1.6 : 0.8,
  });
  drawCharacter(c, '萬', { x: 30, y: 59, size: 39, width: 40, height: 38, colour: tileColours.red });
}

/** Winds and dragons. */
export function drawHonour(c: Brush, value: number) {
  const middle = { x: 30, y: 40, size: 58, width: 58, height: 60 };
  if (value <= 4)
    drawCharacter(c, winds[value - 1], { ...middle, colour: tileColours.character, weight: 0.6 });
  else if (value === 5) drawCharacter(c, '中', { ...middle, size: 62, colour: tileColours.red });
  else if (value === 6) drawCharacter(c, '發', { ...middle, colour: tileColours.green });
  else drawWhiteDragon(c);
}

function drawWhiteDragon(c: Brush) {
  hollowBox(c, 9, 9, 42, 62, 7);
  stroke(c, tileColours.blue, 4);
  hollowBox(c, 15, 15, 30, 50, 5);
  stroke(c, tileColours.blue, 1.6);
}
