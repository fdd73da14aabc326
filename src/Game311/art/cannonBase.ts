/*
 * Paints the base of a cannon from back to front: two petals on each side, then a dome with faint
 * rings, and its golden outline last. Everything is laid out around the middle m, so both sides
 * mirror each other.
 */
import { curve } from '../../art/arcade/curve';
import { alpha, colour } from '../../art/colours';
import { painted } from '../../art/painted';
import { circle, downward, fill, inside, stroke } from '../../art/shapes';

/** The base of a cannon, with its stake. Half of it is beyond the screen's edge. */
export function cannonBase() {
  return painted(
    'cannon base',
    [152, 84],
    (c, w, h) => {
      c.lineJoin = 'round';
      const m = w / 2;
      // On each side the wide, low petal comes first and the narrow, taller one covers part of it.
      // With m = 76 the wide tips reach 0 and 152, the full width.
      for (const side of [-1, 1])
        for (const [inner, outer, top] of [
          [26, 76, 30],
          [14, 56, 16],
        ] as const) {
          const petal = curve([
            [m + side * inner, h],
            [m + side * (inner + 2), h - 30],
            [m + side * outer, top, 1],
            [m + side * (outer + 2), h - 20],
            [m + side * (outer - 8), h],
          ]);
          c.fillStyle = downward(c, top, h, colour.jade400, colour.jade700);
          c.fill(petal);
          c.strokeStyle = alpha(colour.gold300, 0.85);
          c.lineWidth = 1.6;
          c.stroke(petal);
        }
      c.beginPath();
      // The arc goes from left to right over the top, which lies at 46 - 42 = 4.
      c.arc(m, 46, 42, Math.PI, 0);
      c.lineTo(m + 48, h + 8);
      c.lineTo(m - 48, h + 8);
      c.closePath();
      fill(c, downward(c, 4, h, colour.jade500, colour.jade800), {
        colour: 'rgba(4,24,36,.45)',
        blur: 10,
        down: 3,
      });
      inside(c, () => {
        for (const part of [0.8, 0.6, 0.4]) {
          circle(c, m, 46, 42 * part);
          stroke(c, alpha(colour.gold300, 0.3), 1.2);
        }
      });
      // The rings have used paths of their own, so the dome's path is built again for the outline.
      c.beginPath();
      c.arc(m, 46, 42, Math.PI, 0);
      c.lineTo(m + 48, h + 8);
      c.lineTo(m - 48, h + 8);
      c.closePath();
      stroke(c, colour.gold300, 2);
    },
    { margin: 12 },
  );
}
