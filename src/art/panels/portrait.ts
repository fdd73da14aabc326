import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { dayHills, drawHills, type Hill } from '../hills';
import { painted } from '../painted';
import { corner } from '../playerPhoto';
import { bird, cloud } from '../scenery/details';
import { addRoundBox, circle, downward, fill, innerLine, inside, radial, roundBox } from '../shapes';

type Sun = readonly [x: number, y: number, radius: number];

/** The landscape on a player's profile or card: the sun stands behind their picture. */
export function portraitGround(sun: Sun) {
  return painted(
    `portrait ground ${sun}`,
    [424, 212],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 18);
      fill(c, downward(c, 0, h, '#F7DFB0', '#FDF1D6'), { colour: 'rgba(60,36,8,.3)', blur: 10, down: 4 });
      inside(c, () => {
        drawSky(c, w, h, sun);
        drawLand(c, w, h);
      });
      innerLine(c, [0, 0, w, h, 18], alpha(colour.gold400, 0.9), 2.5, 1);
    },
    { stretches: true, margin: 14 },
  );
}

function drawSky(c: Brush, w: number, h: number, [x, y, r]: Sun) {
  c.fillStyle = radial(c, x, y, r * 0.6, r * 2.6, 'rgba(255,250,228,.95)', 'rgba(255,250,228,0)');
  c.fillRect(0, 0, w, h);
  circle(c, x, y, r);
  fill(c, downward(c, y - r, y + r, '#DF5A40', '#F0A066'));
  cloud(c, w * 0.9, h * 0.16, 0.5, 'rgba(255,252,240,.95)');
  bird(c, w * 0.76, h * 0.14, 0.6, colour.ink700);
}

/** Hills by their share of the width, and their height on a low picture. */
const far: Hill[] = [
  [0.02, 0.44, 66, 0.2],
  [0.36, 0.4, 44],
  [0.68, 0.42, 54, -0.2],
  [1.02, 0.5, 74],
];
const near: Hill[] = [
  [0.04, 0.56, 62, 0.2],
  [0.36, 0.5, 34],
  [0.66, 0.44, 28, 0.2],
  [0.98, 0.5, 56, -0.2],
];

function drawLand(c: Brush, w: number, h: number) {
  const tall = Math.min(1.7, h / 190);
  const grown = (hills: Hill[]) =>
    hills.map(([x, width, height, lean]): Hill => [x * w, width * w, height * tall, lean]);
  drawHills(c, h * 0.86, grown(far), dayHills.far);
  c.fillStyle = downward(c, h * 0.6, h * 0.88, alpha('#FBEED0', 0), '#FBEED0');
  c.fillRect(0, h * 0.6, w, h);
  drawHills(c, h * 1.02, grown(near), dayHills.near);
}

/**
 * A square window in which a player cuts out their picture: its `edge` hides the corners that will be round.
 */
export function photoWindow(part: 'ground' | 'edge') {
  return painted(
    `photo window ${part}`,
    [320, 320],
    (c, w, h) => {
      if (part === 'ground') {
        c.fillStyle = '#E4D3AC';
        c.fillRect(0, 0, w, h);
        return;
      }
      c.beginPath();
      c.rect(0, 0, w, h);
      addRoundBox(c, 0, 0, w, h, w * corner);
      c.fillStyle = 'rgba(250,241,218,.86)';
      c.fill('evenodd');
      innerLine(c, [0, 0, w, h, w * corner], colour.gold400, 5);
    },
    { stretches: true },
  );
}
