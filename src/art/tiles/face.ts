import type { Brush } from '../../engine/picture';
import { drawBamboo } from './bamboo';
import { drawHonour, drawNumber } from './characters';
import { drawDots } from './dots';
import { drawFlower } from './flowers';

/** What is engraved on the tiles of each suit, in a field of 60 × 80, and how many values it has. */
const suits: Record<number, { values: number; draw: (c: Brush, value: number) => void }> = {
  1: { values: 9, draw: drawDots },
  2: { values: 9, draw: drawNumber },
  3: { values: 9, draw: drawBamboo },
  4: { values: 7, draw: drawHonour },
  5: { values: 8, draw: drawFlower },
};

/** Every tile byte with a face, suit by suit. */
export const tileBytes: readonly number[] = Object.entries(suits).flatMap(([suit, { values }]) =>
  Array.from({ length: values }, (_, i) => Number(suit) * 16 + i + 1),
);

/** Draws the glyph into the middle of a plate at the origin, turned clockwise by quarters. */
export function drawGlyph(c: Brush, tile: number, w: number, h: number, quarters = 0) {
  const [across, along] = quarters % 2 ? [h, w] : [w, h];
  const scale = 0.91 * Math.min(across / 60, along / 80);
  c.save();
  c.translate(w / 2, h / 2);
  c.rotate((quarters * Math.PI) / 2);
  c.scale(scale, scale);
  c.translate(-30, -40);
  suits[tile >> 4].draw(c, tile & 15);
  c.restore();
}
