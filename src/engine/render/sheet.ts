import { Rectangle } from 'pixi.js';
import type { Brush } from '../picture';

/** Where painting begins and ends is looked for on so much smaller a trial. */
const shrunk = 4;
const stripePixels = 400_000;

/** Equal fields side by side, as near to a square as their number allows. */
export const columns = (count: number) => Math.ceil(Math.sqrt(count));

/** Nothing that `paint` does gets beyond the place, whose corner is the origin for it. */
export function paintIn(c: Brush, { x, y, width, height }: Rectangle, paint: () => void) {
  c.save();
  c.beginPath();
  c.rect(x, y, width, height);
  c.clip();
  c.translate(x, y);
  paint();
  c.restore();
}

/** Stripes of a place, from top to bottom, none of which takes a phone long to fill. */
export function stripes({ x, y, width, height }: Rectangle) {
  const count = Math.ceil((width * height) / stripePixels);
  const edges = Array.from({ length: count + 1 }, (_, i) => Math.round((i * height) / count));
  return edges.slice(1).map((foot, i) => new Rectangle(x, y + edges[i], width, foot - edges[i]));
}

/**
 * Which part of a field of w × h pixels each picture fills. An animal's fin takes a tenth of the field that it shares
 * with the whole animal, and phones have little memory.
 */
export function filledParts(w: number, h: number, count: number, paint: (c: Brush, place: number) => void) {
  const [across, down] = [Math.ceil(w / shrunk), Math.ceil(h / shrunk)];
  const trial = document.createElement('canvas');
  trial.width = across;
  trial.height = down * count;
  const brush = trial.getContext('2d', { willReadFrequently: true })!;
  const fields = Array.from({ length: count }, (_, place) => new Rectangle(0, place * down, across, down));
  for (const [place, field] of fields.entries())
    paintIn(brush, field, () => {
      brush.scale(1 / shrunk, 1 / shrunk);
      paint(brush, place);
    });
  const parts = fields.map(({ y }) => {
    const { left, top, right, bottom } = filled(brush.getImageData(0, y, across, down));
    const [x0, y0] = [shrunk * left, shrunk * top];
    return new Rectangle(x0, y0, Math.min(w, shrunk * right) - x0, Math.min(h, shrunk * bottom) - y0);
  });
  // Some phones keep the memory of a canvas long after it was dropped.
  trial.width = 0;
  return parts;
}

/** With a pixel around it, so that its edge stays soft; at least one. */
function filled({ data, width, height }: ImageData) {
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let i = 3; i < data.length; i += 4) {
    if (data[i] === 0) continue;
    const x = (i >> 2) % width;
    const y = Math.floor((i >> 2) / width);
    left = Math.min(left, x);
    right = Math.max(right, x + 1);
    top = Math.min(top, y);
    bottom = y + 1;
  }
  if (right === 0) return { left: 0, top: 0, right: 1, bottom: 1 };
  return {
    left: Math.max(0, left - 1),
    top: Math.max(0, top - 1),
    right: Math.min(width, right + 1),
    bottom: Math.min(height, bottom + 1),
  };
}

/**
 * Where boxes of these sizes lie, row by row; no larger than as many of the largest would be in `columns`.
 */
export function inRows(boxes: readonly Rectangle[]) {
  const rowWidth = columns(boxes.length) * Math.max(...boxes.map(({ width }) => width));
  let [x, y, rowHeight] = [0, 0, 0];
  return boxes.map(({ width, height }) => {
    if (x + width > rowWidth) [x, y, rowHeight] = [0, y + rowHeight, 0];
    const place = new Rectangle(x, y, width, height);
    x += width;
    rowHeight = Math.max(rowHeight, height);
    return place;
  });
}
