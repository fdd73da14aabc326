// The water scene: sun and hills as they look from below.

import { curve } from '../../art/arcade/curve';
import { alpha, colour } from '../../art/colours';
import { drawHills, type Hill, type HillColours } from '../../art/hills';
import { edge, fillField, scene } from '../../art/scenery/field';
import { circle, downward, fill, radial, stroke } from '../../art/shapes';
import type { Brush } from '../../engine/picture';

const far: HillColours = {
  top: '#5FB3C4',
  middle: '#4BA0B6',
  foot: '#3A8FA9',
  line: '#EAF6DC',
  lineWidth: 1,
  innerLines: 0.22,
  outline: 0.4,
};
const middle: HillColours = {
  top: '#2F88A2',
  middle: '#26789A',
  foot: '#1B6286',
  line: '#FFE9B4',
  lineWidth: 1.2,
  innerLines: 0.26,
  outline: 0.5,
};
const near: HillColours = {
  top: '#1C6680',
  middle: '#14506E',
  foot: '#0C3A56',
  line: '#FFDF94',
  lineWidth: 1.4,
  innerLines: 0.34,
  outline: 0.7,
};

const farRocks: Hill[] = [
  [-110, 260, 260, 0.1],
  [40, 250, 330, 0.2],
  [170, 230, 220, -0.2],
  [290, 210, 130, 0.2],
  [420, 220, 70],
  [860, 220, 80],
  [980, 230, 150, 0.2],
  [1100, 240, 240, -0.1],
  [1230, 260, 350, -0.2],
  [1370, 260, 260, 0.1],
];
const middleRocks: Hill[] = [
  [-130, 300, 250, 0.1],
  [10, 290, 230, 0.2],
  [150, 250, 130, -0.2],
  [280, 220, 64],
  [1010, 230, 70, 0.2],
  [1130, 260, 150, 0.2],
  [1270, 290, 250, -0.1],
  [1400, 290, 210, 0.2],
];
const nearRocks: Hill[] = [
  [-90, 320, 190, 0.1],
  [70, 300, 120, 0.2],
  [240, 260, 56],
  [1050, 270, 60],
  [1200, 300, 130, -0.2],
  [1370, 320, 200, -0.1],
];

/** The arcade's pond: the sun stands over the water, and the hills go on below it as rocks. */
export function seaScene() {
  return scene('sea', (c) => {
    fillField(
      c,
      downward(
        c,
        edge.top,
        edge.foot,
        [0, '#8FD0CF'],
        [0.2, '#62B6C6'],
        [0.5, '#3C92B2'],
        [0.8, '#1F6A90'],
        [1, '#124868'],
      ),
    );
    drawSun(c);
    drawRays(c);
    drawHills(c, 600, farRocks, far);
    haze(c, 430, 600, '#3487A6');
    drawHills(c, 690, middleRocks, middle);
    haze(c, 560, 690, '#226F92');
    drawWeeds(c, weedsBehind, ['#2B8570', '#1E6F6A']);
    drawHills(c, 780, nearRocks, near);
    drawWeeds(c, weeds, ['#43A086', '#196A59']);
    fillField(c, downward(c, 640, 840, alpha('#0A3350', 0), alpha('#0A3350', 0.85)), 640);
    drawBubbles(c);
  });
}

function drawSun(c: Brush) {
  c.fillStyle = radial(
    c,
    640,
    -20,
    40,
    560,
    [0, 'rgba(255,244,206,.85)'],
    [0.3, 'rgba(255,240,200,.4)'],
    [1, 'rgba(255,240,200,0)'],
  );
  c.fillRect(edge.left, edge.top, 1600, 700);
  circle(c, 640, -14, 136);
  fill(c, downward(c, -150, 122, 'rgba(232,110,80,.75)', 'rgba(250,190,130,.6)'));
  c.beginPath();
  for (let i = 0; i < 5; i++) {
    const y = 90 + i * 8;
    const half = 84 - i * 12;
    c.moveTo(640 - half, y);
    c.quadraticCurveTo(640 - half / 2, y - 4, 640, y);
    c.quadraticCurveTo(640 + half / 2, y + 4, 640 + half, y);
  }
  stroke(c, 'rgba(255,246,220,.5)', 2);
}

function drawRays(c: Brush) {
  for (const [from, to, width, light] of [
    [560, 180, 130, 0.08],
    [610, 440, 100, 0.06],
    [664, 820, 110, 0.07],
    [710, 1090, 150, 0.08],
  ] as const) {
    c.beginPath();
    c.moveTo(from - 16, edge.top);
    c.lineTo(from + 16, edge.top);
    c.lineTo(to + width, 620);
    c.lineTo(to - width, 620);
    c.closePath();
    fill(c, downward(c, edge.top, 620, `rgba(255,246,214,${light * 1.6})`, 'rgba(255,246,214,0)'));
  }
}

function haze(c: Brush, start: number, full: number, paint: string) {
  fillField(c, downward(c, start, full, alpha(paint, 0), alpha(paint, 0.8), paint), start);
}

type Weed = readonly [x: number, foot: number, height: number, blades: number];
const weedsBehind: Weed[] = [
  [150, 700, 150, 4],
  [1150, 700, 170, 4],
  [330, 720, 90, 3],
  [960, 720, 80, 3],
];
const weeds: Weed[] = [
  [-60, 800, 260, 5],
  [30, 810, 190, 5],
  [204, 800, 110, 4],
  [1090, 800, 120, 4],
  [1262, 810, 220, 5],
  [1350, 800, 280, 5],
];

function drawWeeds(c: Brush, weeds: readonly Weed[], [light, dark]: readonly [string, string]) {
  for (const [x, foot, height, blades] of weeds)
    for (let i = 0; i < blades; i++) {
      const side = i - (blades - 1) / 2;
      const tall = height * (1 - Math.abs(side) * 0.16 + (i % 2) * 0.08);
      const sway = (part: number) => x + side * (10 + 9 * part) + Math.sin(part * 5 + i * 1.7) * 9 * part;
      const blade = curve([
        [sway(0) - 6, foot],
        [sway(0.35) - 8, foot - tall * 0.35],
        [sway(0.7) - 6, foot - tall * 0.7],
        [sway(1), foot - tall, 1],
        [sway(0.7) + 6, foot - tall * 0.7],
        [sway(0.35) + 8, foot - tall * 0.35],
        [sway(0) + 6, foot],
      ]);
      c.fillStyle = downward(c, foot - tall, foot, light, dark);
      c.fill(blade);
      c.strokeStyle = alpha(colour.gold200, 0.45);
      c.lineWidth = 1.1;
      c.stroke(blade);
    }
}

function drawBubbles(c: Brush) {
  for (const [x, y, r] of [
    [120, 300, 7],
    [134, 270, 4],
    [112, 244, 5],
    [1170, 330, 6],
    [1184, 296, 4],
    [1160, 268, 8],
    [520, 560, 5],
    [530, 530, 3],
    [800, 590, 6],
    [812, 560, 4],
  ] as const) {
    circle(c, x, y, r);
    fill(c, 'rgba(255,255,255,.14)');
    stroke(c, 'rgba(255,255,255,.4)', 1.2);
    circle(c, x - r * 0.3, y - r * 0.35, r * 0.25);
    fill(c, 'rgba(255,255,255,.7)');
  }
}
