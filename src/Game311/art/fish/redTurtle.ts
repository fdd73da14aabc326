/*
 * Fills in the shared turtle with red colours and a shell pattern of seven ringed plates. The
 * plates are placed about y 110, the axis that turtle mirrors on.
 */
import type { Creature } from '../../../art/arcade/creature';
import type { Enamel } from '../../../art/arcade/enamel';
import { turtle } from './middleParts';

/** Middles of the plates on its shell. */
const plates = [
  [118, 110],
  [154, 110],
  [82, 110],
  [136, 80],
  [100, 80],
  [136, 140],
  [100, 140],
] as const;

const hexWires = (pen: Enamel, opacity = 0.95) => {
  for (const [x, y] of plates) {
    const ring = new Path2D();
    // Six corners 60 degrees apart on an oval of 20 by 17; the first lineTo only sets the start,
    // and closePath adds the sixth side.
    for (let i = 0; i < 6; i++)
      ring.lineTo(x + Math.cos((i * Math.PI) / 3) * 20, y + Math.sin((i * Math.PI) / 3) * 17);
    ring.closePath();
    pen.wire(ring, opacity, 1.4);
  }
};

export const redTurtle: Creature = turtle(
  '红海龟',
  ['#F7B07A', '#D9603F'],
  ['#F0805A', '#A62F22', '#7F2418'],
  '#8E2A1C',
  (pen) => {
    hexWires(pen);
    for (const [x, y] of plates) pen.dots([[x, y, 7]], '#FFCB55');
  },
);
