import type { Brush, Picture } from '../../engine/picture';
import { drawCard } from '../cards/card';
import { painted } from '../painted';
import { drawStandingTile } from '../tiles/tile';

/** Spread like a hand, from left to right; the big joker stands in the middle. */
const fan = [0x31, 0x2d, 0x42, 0x1b, 0x21];
/** Tile, middle x, middle y, width and turn; the last one lies on top. */
const tiles = [
  [0x46, 112, 234, 86, -0.14],
  [0x19, 328, 234, 86, 0.14],
  [0x45, 220, 238, 94, 0],
] as const;

/** Cards and tiles under the product's name on the log-on screen. */
export function logonHero(): Picture {
  return painted('log-on hero', [440, 312], drawHero, { margin: 16 });
}

function drawHero(c: Brush) {
  fan.forEach((card, i) => {
    turned(c, 220, 360, (i - 2) * 0.21, () => {
      c.translate(-60, -346);
      drawCard(c, card, 120);
    });
  });
  for (const [tile, x, y, w, turn] of tiles) {
    turned(c, x, y, turn, () => {
      c.translate(-w / 2, -w * 0.74);
      drawStandingTile(c, tile, w, w * 1.48);
    });
  }
}

function turned(c: Brush, x: number, y: number, turn: number, draw: () => void) {
  c.save();
  c.translate(x, y);
  c.rotate(turn);
  draw();
  c.restore();
}
