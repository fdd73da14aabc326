import type { Brush } from '../engine/picture';

/** A drawing of filled paths in a square field, as the icon packages have them. */
export interface Vector {
  field: number;
  shapes: [fill: string, path: string][];
}

const paths = new Map<string, Path2D>();

/** Draws around the point; parts without a colour of their own take the given one. */
export function drawVector(c: Brush, vector: Vector, x: number, y: number, size: number, colour = '#000') {
  c.save();
  c.translate(x - size / 2, y - size / 2);
  c.scale(size / vector.field, size / vector.field);
  for (const [fill, path] of vector.shapes) {
    c.fillStyle = fill === 'currentColor' ? colour : fill;
    c.fill(outline(path));
  }
  c.restore();
}

/** The path of an SVG outline, read once. */
export function outline(path: string) {
  let known = paths.get(path);
  if (!known) paths.set(path, (known = new Path2D(path)));
  return known;
}
