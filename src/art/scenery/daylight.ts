/*
 * Paints the daylight landscape behind the lobby and the log-on screen. Both scenes share one
 * routine and differ in the place and size of the sun; log-on then adds birds, clouds and a boat
 * on top. The routine works from far to near, and each row of hills is followed by a mist that
 * hides its feet and forms the ground for the next. Points count from the design's upper left
 * corner, so negative ones lie beyond it.
 */
import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { dayHills, drawHills, type Hill } from '../hills';
import { circle, downward, fill, radial, stroke } from '../shapes';
import { bird, boat, cloud } from './details';
import { edge, fillField, scene } from './field';

/**
 * In design units; `radius` is that of the disc, while its light reaches 3.2 times as far.
 */
interface Sun {
  x: number;
  y: number;
  radius: number;
}

// The middle stays free: hills stand at the sides, and some beyond the design for wide screens.
const far: Hill[] = [
  [-180, 250, 210, 0.1],
  [-70, 230, 130, -0.2],
  [40, 240, 160, 0.3],
  [150, 240, 220, -0.2],
  [260, 210, 130, 0.2],
  [350, 190, 80],
  [560, 220, 110, 0.3],
  [660, 250, 180, 0.2],
  [760, 260, 240, -0.2],
  [860, 230, 170, 0.3],
  [960, 250, 210, 0.1],
  [1060, 240, 290, -0.1],
  [1170, 270, 230, -0.3],
  [1280, 240, 270, 0.2],
  [1390, 250, 180, -0.2],
  [1490, 240, 230, 0.1],
];
/**
 * The gap in the middle widens towards the viewer: from 350 to 560 in `far`, 268 to 860 here, 190
 * to 1010 in `near`.
 */
const middle: Hill[] = [
  [-130, 250, 190, 0.1],
  [-20, 260, 260, 0.2],
  [80, 230, 190, -0.3],
  [176, 210, 130, 0.2],
  [268, 190, 70],
  [860, 230, 90, 0.2],
  [950, 250, 160, 0.3],
  [1050, 240, 230, -0.3],
  [1150, 260, 310, 0.1],
  [1260, 270, 260, -0.2],
  [1380, 260, 200, 0.2],
  [1480, 230, 270, -0.1],
];
const near: Hill[] = [
  [-170, 300, 180, -0.2],
  [-50, 330, 230, 0.1],
  [70, 270, 150, 0.3],
  [190, 250, 84, -0.2],
  [1010, 260, 70, 0.2],
  [1100, 280, 140, -0.2],
  [1210, 300, 220, 0.2],
  [1320, 260, 270],
  [1440, 280, 200, -0.2],
];
/** Seen only where the screen is taller than the design. */
const below: Hill[] = [
  [-60, 320, 110, 0.1],
  [90, 300, 74, -0.2],
  [250, 260, 40],
  [1040, 280, 44],
  [1190, 300, 90, 0.2],
  [1350, 330, 116, -0.1],
];

export function lobbyScene() {
  return scene('lobby scene', (c) => drawDaylight(c, { x: 852, y: 62, radius: 54 }));
}

export function logonScene() {
  return scene('log-on scene', (c) => {
    drawDaylight(c, { x: 404, y: 226, radius: 128 });
    bird(c, 610, 120, 1, colour.ink700);
    bird(c, 652, 96, 0.8, colour.ink700);
    bird(c, 640, 142, 0.6, colour.ink700);
    cloud(c, 180, 196, 1, 'rgba(255,249,234,.9)');
    // Must follow the sun: its left end, 640 - 115 × 1.1 = 513.5, lies over the disc, which
    // reaches to 532.
    cloud(c, 640, 250, 1.1, 'rgba(255,249,234,.85)');
    boat(c, 700, 566, 1.1, colour.ink700);
  });
}

function drawDaylight(c: Brush, sun: Sun) {
  // The field goes on above 0 and below 720; there the gradient keeps its end colours.
  fillField(c, downward(c, 0, 720, [0, '#F5DFB4'], [0.55, '#FCEFD2'], [1, '#F6E3BC']));
  drawSun(c, sun);
  drawHills(c, 440, far, dayHills.far);
  // Full at 430, just above the 440 that the hills are given.
  mist(c, 330, 430, '#FBEED0');
  drawHills(c, 548, middle, dayHills.middle);
  mist(c, 452, 540, '#FAEBCB');
  // Between the mist that is full at 540 and the near hills, which may cover its ends.
  drawRiver(c);
  drawHills(c, 668, near, dayHills.near);
  mist(c, 588, 656, '#F8E7C4');
  drawHills(c, 850, below, dayHills.near);
  mist(c, 780, 836, '#F8E7C4');
}

function drawSun(c: Brush, { x, y, radius }: Sun) {
  const light = radius * 3.2;
  c.fillStyle = radial(c, x, y, radius * 0.5, light, alpha('#FFF8E0', 0.95), alpha('#FFF8E0', 0));
  // The light has faded to nothing at the edge of this square, so its corners do not show.
  c.fillRect(x - light, y - light, 2 * light, 2 * light);
  circle(c, x, y, radius);
  fill(c, downward(c, y - radius, y + radius, '#DF5A40', '#F0A066'));
}

/** Covers everything from `full` down, and fades in above it. */
function mist(c: Brush, start: number, full: number, paint: string) {
  // Halfway down, at 380 for the first mist, it is 55 % opaque. Nothing is painted above `start`.
  fillField(c, downward(c, start, full, alpha(paint, 0), alpha(paint, 0.55), paint), start);
}

/** Long, fine waves, strewn evenly by the golden section. */
function drawRiver(c: Brush) {
  c.beginPath();
  for (let i = 0; i < 42; i++) {
    // The fraction of each product spreads the waves without chance, so every painting is the
    // same. For i = 1: x = -160 + 0.618 × 1600 = 828.8, y = 556 + 0.674 × 80 ≈ 610.
    const x = edge.left + ((i * 0.618) % 1) * 1600;
    const y = 556 + ((i * 0.382 * 7) % 1) * 80;
    const length = 40 + ((i * 0.237 * 3) % 1) * 120;
    c.moveTo(x, y);
    c.quadraticCurveTo(x + length / 2, y - 4, x + length, y);
  }
  c.lineCap = 'round';
  stroke(c, alpha('#C9A565', 0.35), 1.6);
}
