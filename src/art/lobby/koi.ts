/*
 * Paints one fish from fixed outlines, in layers: fins, body, patches and scales, then the contour
 * and the eye. The body covers the roots of the fins, and callers choose only the two colours of
 * skin and patches.
 */
import type { Brush } from '../../engine/picture';
import { colour } from '../colours';
import { circle, downward, fill, stroke } from '../shapes';
import { outline } from '../vectors';

const body = 'M3 49C8 30 42 16 78 46L78 56C50 74 12 74 3 49Z';
/** Tail, back fin and belly fin. */
const fins = [
  'M74 47Q84 28 100 22 92 40 92 52 96 70 98 84 82 76 76 56Z',
  'M34 32Q42 10 62 16 62 28 62 38Z',
  'M32 62Q34 84 50 88 50 74 48 62Z',
];
/**
 * Centre and two radii of each patch. They may reach past the body, because they are painted while
 * its outline clips.
 */
const spots = [
  [16, 36, 12, 14],
  [44, 40, 14, 13],
  [68, 52, 12, 9],
];

/** A koi that swims to the left, in a field of 100 × 100. */
export function drawKoi(c: Brush, skin = '#FFF6E2', patches = '#D8472F') {
  c.lineJoin = 'round';
  for (const fin of fins) {
    c.fillStyle = downward(c, 20, 90, colour.gold200, colour.gold400);
    c.fill(outline(fin));
    c.strokeStyle = colour.gold600;
    c.lineWidth = 1.4;
    c.stroke(outline(fin));
  }
  c.fillStyle = skin;
  c.fill(outline(body));
  c.save();
  c.clip(outline(body));
  for (const [x, y, across, along] of spots) {
    c.beginPath();
    c.ellipse(x, y, across, along, 0.3, 0, 2 * Math.PI);
    fill(c, patches);
  }
  drawScales(c);
  c.restore();
  // Drawn after the clip is lifted; inside it, the outer half of this line would be cut away.
  c.strokeStyle = '#A9571E';
  c.lineWidth = 1.6;
  c.stroke(outline(body));
  circle(c, 15, 45, 4.6);
  fill(c, '#FFFFFF');
  circle(c, 14.4, 45.2, 2.8);
  fill(c, colour.ink900);
}

function drawScales(c: Brush) {
  for (let column = 0; column < 5; column++) {
    for (let row = 0; row < 4; row++) {
      c.beginPath();
      // Odd rows move by 4.5, half of the column distance of 9, so the scales interlock.
      c.arc(34 + column * 9 + (row % 2) * 4.5, 36 + row * 8.5, 5.4, -1.2, 1.2);
      stroke(c, 'rgba(140,60,20,.35)', 1.3);
    }
  }
}
