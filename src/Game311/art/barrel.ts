/*
 * Paints the cannon barrel for a level, with y growing downwards and the muzzle at the top. The
 * level sets the colours, the width, the number of rings and whether there are wings. Layers are
 * painted from back to front: wings, body, pattern, outline, rings and muzzle, so changing the
 * order changes what is covered.
 */
import { curve, type Knot } from '../../art/arcade/curve';
import { alpha, blend, colour } from '../../art/colours';
import { painted } from '../../art/painted';
import { downward, fill, linear, roundBox, stroke, withShadow } from '../../art/shapes';
import type { Brush } from '../../engine/picture';
import { look } from './levels';

export const barrelSize = [96, 132] as const;

/** The point of the picture around which the barrel turns, from its lower left corner. */
export const barrelAnchor = [0.5, 34 / 132] as const;

/** The barrel of a level, pointing upwards. */
export function barrel(level: number) {
  return painted(
    `barrel ${level}`,
    barrelSize,
    (c, w) => {
      c.lineJoin = 'round';
      const m = w / 2;
      const { light, dark, glow } = look(level);
      // Half the width of the barrel: level 5 gives 18 + 6 = 24.
      const wide = 18 + level * 1.2;
      // Wings begin at level 4. Their roots lie 14 from the middle, within the body, which is
      // painted over them afterwards.
      if (level > 3) drawWings(c, m, level);
      const half: Knot[] = [
        [m + wide + 5, 12],
        [m + wide - 1, 28],
        [m + wide + 1, 62],
        [m + wide + 6, 94],
        [m + wide - 2, 117],
        [m + 10, 128],
      ];
      // Only the right half is listed. The left half is its mirror image in reverse order, so the
      // outline runs on from (m + 10, 128) to (m - 10, 128) and closes at the muzzle.
      const body = curve([...half, ...[...half].reverse().map(([x, y]) => [2 * m - x, y] as const)]);
      withShadow(c, { colour: 'rgba(4,24,36,.5)', blur: 10, down: 4 }, () => {
        c.fillStyle = linear(
          c,
          m - wide,
          0,
          m + wide,
          0,
          dark,
          light,
          blend(light, '#FFFFFF', 0.5),
          light,
          dark,
        );
        c.fill(body);
      });
      // The arcs are wider than the barrel and are cut off at its outline. The clip must end
      // before rings and muzzle, which stick out beyond the body.
      c.save();
      c.clip(body);
      for (const part of [1, 0.74, 0.5, 0.28]) {
        c.beginPath();
        c.moveTo(m - 34 * part, 112);
        c.bezierCurveTo(m - 12 * part, 112 - 52 * part, m + 12 * part, 112 - 52 * part, m + 34 * part, 112);
        stroke(c, alpha(colour.gold100, 0.75), 1.3);
      }
      c.restore();
      c.strokeStyle = colour.gold200;
      c.lineWidth = 1.8;
      c.stroke(body);
      // Level 1 has one ring at 38, level 2 adds one at 50, and from level 3 on there are three,
      // the last at 62.
      for (let ring = 0; ring < Math.min(3, level); ring++) drawRing(c, m, 38 + ring * 12, wide);
      drawMuzzle(c, m, wide, glow);
    },
    { margin: 14 },
  );
}

function drawWings(c: Brush, m: number, level: number) {
  for (const side of [-1, 1]) {
    // Mirrors the wing: a distance of 14 lies right of the middle for side 1 and left of it for
    // side -1.
    const x = (dx: number) => m + side * dx;
    const reach = 30 + level * 2;
    const wing = curve([
      [x(14), 62],
      [x(reach), 40],
      [x(reach + 4), 54, 1],
      [x(reach - 3), 62],
      [x(reach + 2), 76, 1],
      [x(reach - 6), 82],
      [x(reach - 4), 94, 1],
      [x(14), 104],
    ]);
    c.fillStyle = downward(c, 40, 104, colour.gold200, colour.gold500);
    c.fill(wing);
    c.strokeStyle = colour.gold600;
    c.lineWidth = 1.4;
    c.stroke(wing);
  }
}

function drawRing(c: Brush, m: number, y: number, wide: number) {
  roundBox(c, m - wide - 2, y, 2 * wide + 4, 7, 3.5);
  fill(c, linear(c, m - wide, 0, m + wide, 0, colour.gold500, colour.gold200, colour.gold500));
  stroke(c, colour.gold600, 1);
}

function drawMuzzle(c: Brush, m: number, wide: number, glow: string) {
  c.beginPath();
  c.ellipse(m, 12, wide + 8, 10, 0, 0, 2 * Math.PI);
  fill(c, linear(c, m - wide, 0, m + wide, 0, colour.gold500, colour.gold100, colour.gold500));
  stroke(c, colour.gold600, 1.2);
  // The dark opening covers the middle of the golden rim, and the smaller glow then lies inside
  // the opening.
  c.beginPath();
  c.ellipse(m, 11, wide + 1, 5.8, 0, 0, 2 * Math.PI);
  fill(c, '#0B2C3C');
  c.beginPath();
  c.ellipse(m, 12.5, wide - 5, 2.8, 0, 0, 2 * Math.PI);
  fill(c, glow);
}
