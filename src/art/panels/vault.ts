/*
 * Paints a jade box whose dark hollow holds a heap of coins, with its door beside it. Feet, box
 * and door go down in that order, and each covers part of what came before: the box reaches x 176,
 * but the door starts at 150 and hides its right edge.
 */
import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { coinHeap } from '../lobby/goods';
import { painted } from '../painted';
import { circle, downward, fill, innerLine, inside, linear, radial, roundBox, stroke } from '../shapes';

const shadow = { colour: 'rgba(40,24,8,.4)', blur: 10, down: 5 };
const edge = alpha(colour.gold300, 0.9);

/** The safe box, a little open, with the gold that lies in it. */
export function vault() {
  return painted(
    'vault',
    [200, 160],
    (c) => {
      for (const x of [46, 130]) {
        roundBox(c, x, 142, 26, 16, 5);
        fill(c, colour.gold600);
      }
      drawBox(c);
      drawDoor(c);
    },
    { margin: 14 },
  );
}

function drawBox(c: Brush) {
  roundBox(c, 24, 6, 152, 142, 18);
  fill(c, downward(c, 6, 148, colour.jade400, colour.jade700), shadow);
  innerLine(c, [24, 6, 152, 142, 18], edge, 3, 2);
  roundBox(c, 38, 20, 124, 114, 10);
  fill(c, radial(c, 100, 90, 10, 90, '#3B2A12', '#0D2723'));
  // Keeps the coins to the hollow, whose path is still the current one. The heap gets 150 × 110
  // from (24, 32), while the hollow runs only from x 38 to 162, so anything beyond is cut off.
  inside(c, () => {
    c.translate(24, 32);
    coinHeap(8).paint(c, 150, 110);
  });
}

/** It stands open to the right. */
function drawDoor(c: Brush) {
  roundBox(c, 150, 14, 46, 126, 12);
  fill(c, linear(c, 150, 0, 196, 0, colour.jade600, colour.jade400, colour.jade600), shadow);
  innerLine(c, [150, 14, 46, 126, 12], edge, 2.5, 2);
  c.beginPath();
  c.ellipse(173, 77, 11, 21, 0, 0, 2 * Math.PI);
  stroke(c, colour.gold400, 6);
  c.beginPath();
  c.ellipse(173, 77, 4.5, 8, 0, 0, 2 * Math.PI);
  fill(c, colour.gold200);
  for (const y of [32, 122]) {
    circle(c, 173, y, 3.4);
    fill(c, colour.gold300);
  }
}
