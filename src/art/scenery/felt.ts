/*
 * Paints the table backgrounds, one set of four colours for each kind of table. A light in the
 * middle darkens towards the corners; over it come a fade to the darkest colour and two rows of
 * hills in the table's own colours, which keeps them faint.
 */
import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { drawHills, type Hill } from '../hills';
import { downward, radial } from '../shapes';
import { fillField, scene } from './field';

/** From the light in the middle out to the dark corners. */
const felts = {
  mahjong: ['#2A917A', '#1B6F5E', '#10514A', '#0A3835'],
  cards: ['#2F7A98', '#1F5A78', '#123D56', '#0C2C40'],
} as const;

/**
 * Nothing stands between 380 and 900, so the middle stays calm.
 */
const hills: Hill[] = [
  [-150, 330, 170, 0.1],
  [20, 360, 250, 0.2],
  [200, 320, 150, -0.2],
  [380, 260, 70],
  [900, 280, 80],
  [1080, 320, 140, 0.2],
  [1250, 380, 260, -0.2],
  [1430, 330, 170, 0.1],
];

/** Only tall screens show them. */
const below: Hill[] = [
  [-90, 420, 118, 0.2],
  [190, 440, 120],
  [440, 400, 86, -0.2],
  [700, 420, 68],
  [950, 400, 90, 0.2],
  [1150, 440, 120, -0.1],
  [1390, 420, 112],
];

export function felt(table: keyof typeof felts) {
  return scene(`felt ${table}`, (c) => {
    const [light, next, dark, corner] = felts[table];
    // From 640, 317 the design's lower corners are about 756 away, so the darkest colour, at 794,
    // is reached just beyond them.
    fillField(c, radial(c, 640, 317, 40, 794, [0, light], [0.45, next], [0.85, dark], [1, corner]));
    drawGround(c, next, dark, corner);
  });
}

/** Hills that are hardly seen. */
function drawGround(c: Brush, top: string, middle: string, foot: string) {
  const lines = { line: colour.gold300, lineWidth: 1.2, innerLines: 0.16, outline: 0.3 };
  // Clear at 650 and solid from 730 on, the height given to the first hills; it must come before
  // them.
  fillField(c, downward(c, 650, 730, alpha(foot, 0), foot), 650);
  drawHills(c, 730, hills, { top, middle, foot, ...lines });
  drawHills(c, 850, below, { top, middle, foot, ...lines });
}
