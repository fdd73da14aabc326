/*
 * Configures the shared turtle builder with colours and a callback that draws four groups of
 * concentric rings; radius 46 gives 46, 35, 24 and 13.
 */
import type { Creature } from '../../../art/arcade/creature';
import { turtle } from './middleParts';

export const greenTurtle: Creature = turtle(
  '绿海龟',
  ['#BFE09A', '#4E9F6B'],
  ['#69BE8B', '#1E6B55', '#125347'],
  '#1F6A4C',
  (pen) => {
    for (const [x, y, r] of [
      [62, 96, 46],
      [176, 128, 50],
      [118, 62, 40],
      [112, 160, 44],
    ])
      for (const part of [1, 0.76, 0.52, 0.28]) {
        const ring = new Path2D();
        ring.arc(x, y, r * part, 0, 2 * Math.PI);
        pen.wire(ring, 0.75, 1.2);
      }
  },
);
