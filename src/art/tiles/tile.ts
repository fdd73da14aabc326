import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { downward, fill, hollowBox, innerLine, roundBox, type Shadow, stroke } from '../shapes';
import { ivory } from './colours';
import { drawGlyph } from './face';

/** The sides of a table, as it numbers them; a lying tile is turned towards its owner. */
export const sides = ['north', 'east', 'south', 'west'] as const;
export type Side = (typeof sides)[number];

const quartersOf: Record<Side, number> = { south: 0, west: 1, north: 2, east: 3 };

/** The byte of a tile whose face is hidden. */
export const hiddenTile = 0;

const shadow = (opacity: number, blur: number, down: number): Shadow => ({
  colour: `rgba(4,26,24,${opacity})`,
  blur,
  down,
});

/** A tile that stands in the own hand, seen a little from above. */
export function drawStandingTile(c: Brush, tile: number, w: number, h: number) {
  const r = w * 0.13;
  const band = h * 0.055;
  const top = h * 0.115;
  roundBox(c, 0, 0, w, h, r);
  fill(c, downward(c, 0, top, colour.jade300, colour.jade500), shadow(0.45, w * 0.1, h * 0.03));
  roundBox(c, 0, band, w, h - band, r);
  fill(c, downward(c, band, h, [0, ivory.edge], [0.9, ivory.edge], [1, ivory.foot]));
  c.save();
  c.translate(0, top);
  drawPlate(c, tile, w, h - top - 1.5, r);
  c.restore();
}

/** A tile that lies on the table; its front edge is at the bottom for every side. */
export function drawLyingTile(c: Brush, tile: number, side: Side, w: number, h: number) {
  const short = Math.min(w, h);
  const r = short * 0.13;
  const lip = short * 0.17;
  roundBox(c, 0, 0, w, h, r);
  // Larger ones would run out of the picture's margin.
  const fall = shadow(0.42, Math.min(w * 0.08, 4), Math.min(lip * 0.4, 3));
  fill(c, tile === hiddenTile ? ivory.foot : colour.jade600, fall);
  roundBox(c, 0, 0, w, h - lip / 2, r);
  fill(c, ivory.edge);
  drawPlate(c, tile, w, h - lip, r, quartersOf[side]);
}

function drawPlate(c: Brush, tile: number, w: number, h: number, r: number, quarters = 0) {
  roundBox(c, 0, 0, w, h, r);
  if (tile === hiddenTile) return drawBackPlate(c, w, h);
  fill(c, downward(c, 0, h, ivory.light, ivory.dark));
  innerLine(c, [0, 0, w, h, r], 'rgba(255,255,255,.9)', 1.2);
  drawGlyph(c, tile, w, h, quarters);
}

function drawBackPlate(c: Brush, w: number, h: number) {
  const inset = Math.min(w, h) * 0.14;
  fill(c, downward(c, 0, h, colour.jade400, colour.jade500));
  hollowBox(c, inset, inset, w - 2 * inset, h - 2 * inset, inset * 0.8);
  stroke(c, alpha(colour.jade100, 0.55), 1);
}
