import type { Brush } from '../engine/picture';
import type { IconName } from './iconNames';
import { painted } from './painted';
import { drawVector, type Vector } from './vectors';

/** Those that the loaded files name. The build fills it. */
export const icons = {} as Record<IconName, Vector>;

/** Draws an icon around the point. */
export function drawIcon(c: Brush, name: IconName, x: number, y: number, size: number, colour: string) {
  drawVector(c, icons[name], x, y, size, colour);
}

export function icon(name: IconName, colour: string, size = 32) {
  return painted(`icon ${name} ${colour} ${size}`, [size, size], (c, w, h) =>
    drawIcon(c, name, w / 2, h / 2, size, colour),
  );
}
