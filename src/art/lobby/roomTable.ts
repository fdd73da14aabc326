/*
 * Paints the table that stands for opening a room, from back to front: stools, table, tiles and
 * the plus sign. Coordinates are measured from the middle of the table top.
 */
import type { Brush } from '../../engine/picture';
import { colour } from '../colours';
import { drawIcon } from '../icons';
import { circle, downward, fill, roundBox, stroke } from '../shapes';
import { drawLyingTile, hiddenTile } from '../tiles/tile';

/**
 * A side stool spans 102 to 170, and the table reaches 130, so painting the table later tucks the
 * stool under its edge.
 */
const stools = [
  [-136, -26],
  [136, -26],
  [0, -84],
];
/** Tiles on the table, with their places. */
const tiles = [
  [0x45, -62, -24],
  [0x19, -24, -32],
  [0x31, 14, -22],
  [hiddenTile, 52, -26],
];

/** A round table with stools, seen at an angle, and a plus: a new room. */
export function drawRoomTable(c: Brush, w: number, h: number) {
  // The shift and scale are not undone here; the caller must save and restore the brush around
  // this call.
  c.translate(w / 2, h * 0.624);
  c.scale(1.2, 1.2);
  for (const [x, y] of stools) {
    // A darker disc 9 lower shows as the seat's thickness; the table top does the same with 16.
    disc(c, x, y + 9, 34, 16, '#7A3A1C');
    disc(c, x, y, 34, 16, downward(c, y - 14, y + 14, '#E57A54', '#B8412A'));
  }
  roundBox(c, -30, 20, 60, 74, 12);
  fill(c, '#5B2C14');
  disc(c, 0, 16, 130, 62, '#7A3F20');
  disc(c, 0, 0, 130, 62, downward(c, -64, 60, '#C98A52', '#8E5228'));
  disc(c, 0, 0, 112, 51, downward(c, -52, 50, colour.jade400, colour.jade600));
  // Strokes the ellipse that the last `disc` left as the current path, so it must follow directly.
  stroke(c, colour.gold300, 2);
  for (const [tile, x, y] of tiles) {
    c.save();
    c.translate(x, y);
    drawLyingTile(c, tile, 'south', 34, 46);
    c.restore();
  }
  drawPlus(c, 112, 34);
}

function disc(c: Brush, x: number, y: number, across: number, along: number, paint: string | CanvasGradient) {
  c.beginPath();
  c.ellipse(x, y, across, along, 0, 0, 2 * Math.PI);
  fill(c, paint);
}

function drawPlus(c: Brush, x: number, y: number) {
  circle(c, x, y, 36);
  fill(c, '#FFF8E2', { colour: 'rgba(60,30,0,.4)', blur: 8, down: 3 });
  circle(c, x, y, 31);
  fill(c, downward(c, y - 34, y + 32, colour.gold200, colour.gold400));
  drawIcon(c, 'plus-bold', x, y, 40, '#5A3406');
}
