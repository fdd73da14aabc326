import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { dayHills, drawHills } from '../hills';
import { drawIcon } from '../icons';
import { painted } from '../painted';
import { bird, cloud } from '../scenery/details';
import { circle, downward, fill, innerLine, inside, radial, roundBox, stroke } from '../shapes';
import { drawText } from '../type';

export const sunriseSize = [1044, 256] as const;

/** Where the sun of each day stands, from the upper left corner. */
export const suns = [
  [92, 154],
  [238, 124],
  [384, 100],
  [530, 84],
  [676, 76],
] as const;

const radius = 46;

type Place = readonly [x: number, y: number];

/**
 * Signing in: the sun rises by one step a day over the same hills, for five days. So many `taken` suns carry a
 * check; the next one is today's if it can still be had.
 */
export function sunrise(taken: number, isToday: boolean) {
  return painted(
    `sunrise ${taken} ${isToday}`,
    sunriseSize,
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 20);
      fill(c, downward(c, 0, h, '#F4D9A6', '#FDF0D2'), { colour: 'rgba(60,36,8,.3)', blur: 10, down: 4 });
      inside(c, () => {
        drawSky(c, h);
        for (const [day, place] of suns.entries()) {
          if (day < taken) drawTaken(c, place);
          else if (isToday && day === taken) drawToday(c, place);
          else drawComing(c, place, day === suns.length - 1 ? `${day + 1}天起` : `${day + 1}天`);
        }
        drawGround(c, w, h);
      });
      innerLine(c, [0, 0, w, h, 20], alpha(colour.gold400, 0.9), 2.5, 1);
    },
    { margin: 14 },
  );
}

function drawSky(c: Brush, h: number) {
  drawPath(c);
  cloud(c, 300, 36, 0.7, 'rgba(255,252,240,.9)');
  bird(c, 150, 52, 0.8, colour.ink700);
  bird(c, 178, 66, 0.6, colour.ink700);
  drawHills(
    c,
    h * 0.98,
    [
      [40, 230, 92, 0.2],
      [200, 240, 60],
      [380, 250, 86, -0.2],
      [560, 240, 64, 0.2],
      [730, 240, 92],
      [900, 260, 130, -0.2],
      [1040, 240, 160, 0.1],
    ],
    dayHills.far,
  );
}

/** The way that the sun will take. */
function drawPath(c: Brush) {
  c.beginPath();
  c.moveTo(-20, 190);
  for (const [x, y] of suns) c.lineTo(x, y);
  c.lineTo(742, 74);
  c.setLineDash([2, 12]);
  c.lineCap = 'round';
  stroke(c, alpha(colour.gold500, 0.7), 4);
  c.setLineDash([]);
}

function drawGround(c: Brush, w: number, h: number) {
  c.fillStyle = downward(c, h * 0.72, h, alpha('#FBEED0', 0), '#FBEED0');
  c.fillRect(0, h * 0.72, w, h);
  drawHills(
    c,
    h + 8,
    [
      [20, 280, 62, 0.2],
      [220, 260, 34],
      [470, 280, 44, 0.2],
      [700, 260, 34],
      [880, 280, 74, 0.2],
      [1040, 300, 104, -0.2],
    ],
    dayHills.near,
  );
}

function drawDisc(c: Brush, [x, y]: Place, r: number) {
  circle(c, x, y, r);
  const glow = { colour: 'rgba(120,40,10,.3)', blur: 8, down: 3 };
  fill(c, downward(c, y - r, y + r, '#DF5A40', '#F0A066'), glow);
}

function drawTaken(c: Brush, place: Place) {
  drawDisc(c, place, radius);
  drawIcon(c, 'check-bold', ...place, 50, '#FFF6DC');
}

function drawToday(c: Brush, [x, y]: Place) {
  c.fillStyle = radial(c, x, y, radius * 0.8, radius * 2.6, 'rgba(255,214,110,.95)', 'rgba(255,232,170,0)');
  c.fillRect(x - 130, y - 130, 260, 260);
  const r = radius + 8;
  drawDisc(c, [x, y], r);
  circle(c, x, y, r - 2.5);
  stroke(c, colour.gold200, 4);
  drawText(c, '今日', x, y, { size: 32, colour: '#FFF6DC', align: 'center' });
}

function drawComing(c: Brush, [x, y]: Place, words: string) {
  circle(c, x, y, radius);
  fill(c, 'rgba(255,250,234,.92)');
  circle(c, x, y, radius - 2);
  c.setLineDash([7, 6]);
  stroke(c, colour.silk400, 2.5);
  c.setLineDash([]);
  drawText(c, words, x, y, { size: 26, colour: colour.ink500, align: 'center', maxWidth: 76 });
}
