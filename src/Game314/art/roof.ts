/*
 * Paints the roof around the middle line x = 270: the shaded shape, the lines of its tiles, the
 * golden edge, the tile ends and the pearl. One outline serves for filling, clipping and stroking,
 * so these fit together when the knots change.
 */
import { curve, type Knot, knots } from '../../art/arcade/curve';
import { alpha, colour } from '../../art/colours';
import { circle, downward, fill, stroke, withShadow } from '../../art/shapes';
import type { Brush } from '../../engine/picture';

/** Tiles that run down to both sides, with a pearl on top. */
export function drawRoof(c: Brush) {
  const half: Knot[] = knots('270,6 318,12 372,34 452,52 538,40! 520,66 476,84!');
  // The left half mirrors the right one, so 476,84 becomes 64,84. The slice leaves out the top
  // knot, which would otherwise come twice, and the reversal keeps the path running round.
  const outline = curve([
    ...half,
    ...half
      .slice(1)
      .reverse()
      .map(([x, y, k]) => [540 - x, y, k] as const),
  ]);
  withShadow(c, { colour: 'rgba(30,20,8,.4)', blur: 14, down: 6 }, () => {
    c.fillStyle = downward(c, 6, 84, '#2F88A2', colour.jade600, colour.jade800);
    c.fill(outline);
  });
  // The clip must end before the edge, the tile ends and the pearl, which reach beyond the
  // outline.
  c.save();
  c.clip(outline);
  c.beginPath();
  // The lines fan out: the last one runs from x = 351 at the top to 531 at the bottom.
  for (let i = -9; i <= 9; i++) {
    const x = 270 + i * 26;
    c.moveTo(270 + i * 9, 0);
    c.quadraticCurveTo(270 + i * 17, 54, x + i * 3, 92);
  }
  stroke(c, alpha(colour.gold200, 0.5), 2);
  c.restore();
  c.strokeStyle = colour.gold300;
  c.lineWidth = 2.6;
  c.stroke(outline);
  // Round tile ends along the eaves.
  for (let i = -8; i <= 8; i++) {
    circle(c, 270 + i * 24.6, 85, 9);
    fill(c, downward(c, 76, 94, colour.gold200, colour.gold500));
    stroke(c, colour.gold600, 1.2);
  }
  circle(c, 270, -2, 15);
  fill(c, downward(c, -17, 13, '#DF5A40', '#F0A066'), { colour: 'rgba(30,20,8,.3)', blur: 6, down: 2 });
  stroke(c, colour.gold300, 2);
}
