import type { Brush } from '../../engine/picture';
import { drawCardFan, drawTileAt } from '../lobby/compose';
import { painted } from '../painted';

/** Cards and tiles under the product's name on the log-on screen. */
export function logonHero() {
  return painted('log-on hero', [440, 312], drawHero, { margin: 16 });
}

function drawHero(c: Brush) {
  drawCardFan(c, [0x31, 0x2d, 0x42, 0x1b, 0x21], { x: 220, top: 14, height: 163, step: 0.22 });
  drawTileAt(c, 0x46, 112, 234, 86, -0.14);
  drawTileAt(c, 0x19, 328, 234, 86, 0.14);
  drawTileAt(c, 0x45, 220, 238, 94);
}
