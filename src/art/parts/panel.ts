import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { drawHills, type Hill, type HillColours } from '../hills';
import { painted } from '../painted';
import { downward, fill, hollowBox, innerLine, inside, roundBox, shadows, stroke } from '../shapes';

/** Along the foot of all paper. */
export const paleHills: HillColours = {
  top: '#E5D9B0',
  middle: '#EBDDB8',
  foot: '#F3E5C4',
  line: '#DCC38C',
  lineWidth: 1.1,
  innerLines: 0.35,
  outline: 0.55,
};

/** Paper in a jade frame. Lists and settlements leave out the hills along the foot. */
export function panel(ground: 'hills' | 'plain' = 'hills') {
  return painted(
    `panel ${ground}`,
    [560, 312],
    (c, w, h) => {
      drawFrame(c, w, h);
      if (ground === 'hills') inside(c, () => drawHills(c, h - 6, footHills(w, h), paleHills));
    },
    { stretches: true, margin: 46 },
  );
}

/** Leaves the path of the paper, so that more can be drawn inside it. */
function drawFrame(c: Brush, w: number, h: number) {
  drawBoard(c, w, h);
  roundBox(c, 9, 9, w - 18, h - 18, 18);
  fill(c, downward(c, 0, h, '#FFFAEC', '#F8EBCF'));
}

/** The jade that all paper lies on. */
export function drawBoard(c: Brush, w: number, h: number) {
  roundBox(c, 0, 0, w, h, 26);
  fill(c, downward(c, 0, h, colour.jade500, colour.jade700), shadows.popup);
  innerLine(c, [0, 0, w, h, 26], alpha(colour.gold300, 0.9), 2, 2);
}

export function footHills(w: number, h: number): Hill[] {
  const tall = h < 400 ? 0.55 : 0.9;
  return [
    [20, 190, 92 * tall, 0.2],
    [130, 190, 58 * tall, -0.2],
    [w - 40, 220, 112 * tall],
    [w - 170, 200, 64 * tall, 0.2],
    [w - 290, 190, 36 * tall],
  ];
}

/** Carries a panel's title; hangs 22 above its upper edge. */
export function titlePlate() {
  return painted(
    'title plate',
    [220, 60],
    (c, w, h) => {
      hollowBox(c, 0, 0, w, h, 10);
      fill(c, downward(c, 0, h, colour.jade500, colour.jade700), {
        colour: 'rgba(4,20,18,.35)',
        blur: 10,
        down: 4,
      });
      hollowBox(c, 5, 5, w - 10, h - 10, 8);
      stroke(c, colour.gold300, 1.6);
    },
    { stretches: true, margin: 14 },
  );
}

/** A thin line between the groups of a panel. */
export function divider() {
  return painted('divider', [200, 2], (c, w, h) => {
    c.fillStyle = 'rgba(160,118,50,.35)';
    c.fillRect(0, 0, w, h);
  });
}
