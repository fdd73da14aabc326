/*
 * Paints the bird in layers, from the back to the front: tail, body, wing, feather lines, beak,
 * eye and crest. The order of the calls matters, since later shapes cover earlier ones.
 */
import type { Brush } from '../../engine/picture';
import { colour } from '../colours';
import { circle, fill, polygon, stroke } from '../shapes';
import { outline } from '../vectors';
import { cream, tileColours } from './colours';

const { green, blue, red } = tileColours;

/**
 * The numbers after one C continue as further curves, six to a curve; the last returns to the
 * starting point 16 15.
 */
const body = 'M16 15C24 7 32 16 29 26 40 30 42 44 32 52 20 58 10 48 14 36 17 28 17 24 16 15Z';
const wing = 'M20 36C30 30 38 38 32 49 26 50 20 46 20 36Z';
const feathers = 'M24 38Q30 40 30 47M23 42Q26 43 27 47';
const crest = 'M24 10Q25 4 30 4M26 11Q29 7 34 8';

/** Tail feathers: how the quill bends, where its eye sits, and the colour of the eye. */
const tail = [
  [50, 44, 51, 34, blue],
  [52, 52, 50, 54, red],
  [42, 58, 40, 68, blue],
  [30, 60, 24, 70, red],
] as const;

/** The peacock of the first bamboo tile, in a field of 60 × 80. */
export function drawBird(c: Brush) {
  // Stays set for the quills, feather lines and crest. Nothing here resets it; drawGlyph restores
  // the canvas afterwards.
  c.lineCap = 'round';
  // The quills all start at 33, 42, inside the body, so the body must come later to hide their
  // roots.
  for (const feather of tail) drawTailFeather(c, feather);
  fillOutline(c, body, green);
  fillOutline(c, wing, red);
  strokeOutline(c, feathers, cream, 1.4);
  polygon(c, [17, 15], [7, 19.5], [17, 22]);
  fill(c, colour.gold500);
  circle(c, 21.5, 16.5, 2.8);
  fill(c, cream);
  circle(c, 21, 16.5, 1.5);
  fill(c, colour.ink900);
  strokeOutline(c, crest, red, 2);
}

function drawTailFeather(c: Brush, [bendX, bendY, x, y, eye]: (typeof tail)[number]) {
  c.beginPath();
  c.moveTo(33, 42);
  c.quadraticCurveTo(bendX, bendY, x, y);
  stroke(c, green, 3);
  // From large to small, so that each disc leaves a ring of the one before it.
  for (const [r, paint] of [
    [6.2, green],
    [4.2, cream],
    [2.9, eye],
  ] as const) {
    circle(c, x, y, r);
    fill(c, paint);
  }
}

function fillOutline(c: Brush, path: string, paint: string) {
  c.fillStyle = paint;
  c.fill(outline(path));
}

function strokeOutline(c: Brush, path: string, paint: string, width: number) {
  c.strokeStyle = paint;
  c.lineWidth = width;
  c.stroke(outline(path));
}
