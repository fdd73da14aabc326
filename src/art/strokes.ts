import type { Brush } from '../engine/picture';
import { fill, stroke } from './shapes';
import { outline } from './vectors';

// Small drawings are made of these: a bent line, a round spot, and outlines written as paths.

export type Draw = (c: Brush) => void;
type Paint = string | CanvasGradient;

/** The line of eyes, mouths and the like. */
export const ink = '#3A2A20';

/** From the first point over any number of bends, each with its control point before it. */
export function curve(c: Brush, [x, y, ...bends]: readonly number[], width = 4, paint: string = ink) {
  c.beginPath();
  c.moveTo(x, y);
  for (let i = 0; i < bends.length; i += 4) {
    c.quadraticCurveTo(bends[i], bends[i + 1], bends[i + 2], bends[i + 3]);
  }
  c.lineCap = c.lineJoin = 'round';
  stroke(c, paint, width);
}

export function spot(c: Brush, x: number, y: number, across: number, along: number, paint: Paint) {
  c.beginPath();
  c.ellipse(x, y, across, along, 0, 0, 2 * Math.PI);
  fill(c, paint);
}

export function fillPath(c: Brush, path: string, paint: Paint, edge = '', width = 2) {
  c.fillStyle = paint;
  c.fill(outline(path));
  if (edge) tracePath(c, path, edge, width);
}

export function tracePath(c: Brush, path: string, paint: Paint, width: number) {
  c.lineCap = c.lineJoin = 'round';
  c.strokeStyle = paint;
  c.lineWidth = width;
  c.stroke(outline(path));
}
