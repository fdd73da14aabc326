import type { Brush } from '../engine/picture';

type Paint = string | CanvasGradient | CanvasPattern;
/** A colour, or a colour with its place from 0 to 1; plain colours are spread evenly. */
type Stop = string | readonly [at: number, colour: string];

/** Shadows fall straight down; all measures are design units. */
export interface Shadow {
  colour: string;
  blur: number;
  down: number;
  right?: number;
}

export const shadows = {
  small: { colour: 'rgba(10,24,22,.35)', blur: 8, down: 3 },
  popup: { colour: 'rgba(4,20,18,.5)', blur: 34, down: 12 },
} as const satisfies Record<string, Shadow>;

/** Starts the path of a box with round corners. */
export function roundBox(c: Brush, x: number, y: number, w: number, h: number, r: number | number[]) {
  c.beginPath();
  addRoundBox(c, x, y, w, h, r);
}

/**
 * Adds a box with round corners to the path, clockwise. `r` holds for all corners, or is a list of four that begins
 * at the upper left one. Canvases of older phones have no such function.
 */
export function addRoundBox(c: Brush, x: number, y: number, w: number, h: number, r: number | number[]) {
  const [a, b, d, e] = typeof r === 'number' ? [r, r, r, r] : (r as [number, number, number, number]);
  // Corners that would overlap shrink together.
  const part = 1 / Math.max(1, (a + b) / w, (b + d) / h, (d + e) / w, (e + a) / h);
  const right = x + w;
  const foot = y + h;
  c.moveTo(x + a * part, y);
  c.arcTo(right, y, right, foot, b * part);
  c.arcTo(right, foot, x, foot, d * part);
  c.arcTo(x, foot, x, y, e * part);
  c.arcTo(x, y, right, y, a * part);
  c.closePath();
}

/** Starts the path of a plate whose corners are hollowed out by a circle of radius `r`. */
export function hollowBox(c: Brush, x: number, y: number, w: number, h: number, r: number) {
  const right = x + w;
  const foot = y + h;
  const quarter = Math.PI / 2;
  c.beginPath();
  c.arc(right, y, r, 2 * quarter, quarter, true);
  c.arc(right, foot, r, -quarter, 2 * quarter, true);
  c.arc(x, foot, r, 0, -quarter, true);
  c.arc(x, y, r, quarter, 0, true);
  c.closePath();
}

export function circle(c: Brush, x: number, y: number, r: number) {
  c.beginPath();
  c.arc(x, y, r, 0, 2 * Math.PI);
}

/** Starts the path through the points, closed. */
export function polygon(c: Brush, ...points: (readonly [number, number])[]) {
  c.beginPath();
  for (const [x, y] of points) c.lineTo(x, y);
  c.closePath();
}

/** Fills the current path, with a shadow if one is given; the next shape has none again. */
export function fill(c: Brush, paint: Paint, shadow?: Shadow) {
  c.fillStyle = paint;
  withShadow(c, shadow, () => c.fill());
}

export function stroke(c: Brush, paint: Paint, width: number) {
  c.strokeStyle = paint;
  c.lineWidth = width;
  c.stroke();
}

export function withShadow(c: Brush, shadow: Shadow | undefined, draw: () => void) {
  if (!shadow) return draw();
  // The canvas measures shadows in pixels, whatever its scale is.
  const { a, b } = c.getTransform();
  const scale = Math.hypot(a, b);
  c.shadowColor = shadow.colour;
  c.shadowBlur = shadow.blur * scale;
  c.shadowOffsetX = (shadow.right ?? 0) * scale;
  c.shadowOffsetY = shadow.down * scale;
  draw();
  c.shadowColor = 'transparent';
}

/** A line just inside the edge of a round box. */
export function innerLine(
  c: Brush,
  [x, y, w, h, r]: readonly [number, number, number, number, number],
  paint: Paint,
  width: number,
  inset = width / 2,
) {
  roundBox(c, x + inset, y + inset, w - 2 * inset, h - 2 * inset, Math.max(0, r - inset));
  stroke(c, paint, width);
}

export function linear(c: Brush, x0: number, y0: number, x1: number, y1: number, ...stops: Stop[]) {
  return addStops(c.createLinearGradient(x0, y0, x1, y1), stops);
}

/** A gradient from the height `top` down to `foot`. */
export function downward(c: Brush, top: number, foot: number, ...stops: Stop[]) {
  return linear(c, 0, top, 0, foot, ...stops);
}

export function radial(c: Brush, x: number, y: number, inner: number, outer: number, ...stops: Stop[]) {
  return addStops(c.createRadialGradient(x, y, inner, x, y, outer), stops);
}

function addStops(gradient: CanvasGradient, stops: Stop[]) {
  stops.forEach((stop, i) => {
    const [at, paint] = typeof stop === 'string' ? [i / Math.max(1, stops.length - 1), stop] : stop;
    gradient.addColorStop(at, paint);
  });
  return gradient;
}

/** Draws with the current path as the only visible part. */
export function inside(c: Brush, draw: () => void) {
  c.save();
  c.clip();
  draw();
  c.restore();
}

/** Draws in a field of 100 × 100 that is shown `size` wide around the point, turned clockwise. */
export function inField(c: Brush, x: number, y: number, size: number, draw: () => void, turn = 0) {
  c.save();
  c.translate(x, y);
  c.rotate(turn);
  c.scale(size / 100, size / 100);
  c.translate(-50, -50);
  draw();
  c.restore();
}
