/*
 * Small things for a scene: a cloud, a bird and a boat. Each is drawn around 0, 0 in its own
 * measures, and a shared helper moves and scales it into place and then restores the brush, so no
 * line cap or paint leaks out.
 */
import type { Brush } from '../../engine/picture';
import { addRoundBox, fill, stroke } from '../shapes';

/** Draws something small at a point of the scene, in its own measures. */
function at(c: Brush, x: number, y: number, scale: number, draw: () => void) {
  c.save();
  c.translate(x, y);
  c.scale(scale, scale);
  draw();
  c.restore();
}

export function cloud(c: Brush, x: number, y: number, scale: number, paint: string) {
  at(c, x, y, scale, () => {
    c.beginPath();
    // Four bars in one path with one fill: translucent paint gets no darker where they overlap.
    // The second runs from 30 - 50 = -20 to 80.
    for (const [middle, height, width] of [
      [0, 0, 170],
      [30, -13, 100],
      [-50, 13, 130],
      [66, 13, 80],
    ])
      addRoundBox(c, middle - width / 2, height - 7.5, width, 15, 7.5);
    fill(c, paint);
  });
}

export function bird(c: Brush, x: number, y: number, scale: number, paint: string) {
  at(c, x, y, scale, () => {
    c.beginPath();
    c.moveTo(-14, -4);
    c.quadraticCurveTo(-6, -9, 0, 0);
    c.quadraticCurveTo(7, -9, 15, -3);
    c.lineCap = 'round';
    // The line is scaled too: at 0.6 it is about 1.3 wide.
    stroke(c, paint, 2.2);
  });
}

export function boat(c: Brush, x: number, y: number, scale: number, paint: string) {
  at(c, x, y, scale, () => {
    c.beginPath();
    c.moveTo(-34, -4);
    c.quadraticCurveTo(0, 6, 36, -7);
    c.quadraticCurveTo(20, 7, 0, 7);
    c.quadraticCurveTo(-22, 7, -34, -4);
    fill(c, paint);
    // A new path, or the hull would be filled a second time.
    c.beginPath();
    c.moveTo(-14, -2);
    c.quadraticCurveTo(-2, -18, 12, -2);
    fill(c, paint);
  });
}
