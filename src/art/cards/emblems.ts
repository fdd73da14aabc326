import type { Brush } from '../../engine/picture';
import { blend, colour } from '../colours';
import { drawBlossom } from '../plants';
import { circle, downward, fill, linear, polygon, roundBox, stroke } from '../shapes';

/**
 * The things that stand for J, Q and K, each in a field of 100 × 100. They also
 * mark the landlord and adorn the lobby. `main` is the colour beside the gold.
 */
type Emblem = (c: Brush, main: string) => void;

const gold = (c: Brush) => downward(c, 0, 100, colour.gold300, colour.gold500);

export const drawCrown: Emblem = (c, main) => {
  polygon(c, [10, 78], [4, 30], [28, 50], [50, 14], [72, 50], [96, 30], [90, 78]);
  fill(c, gold(c));
  roundBox(c, 10, 80, 80, 12, 3);
  fill(c, main);
  for (const [x, y, r] of [
    [4, 26, 6],
    [50, 10, 7],
    [96, 26, 6],
  ]) {
    circle(c, x, y, r);
    fill(c, main);
  }
  for (const x of [30, 50, 70]) {
    polygon(c, [x, 56], [x + 7, 65], [x, 74], [x - 7, 65]);
    fill(c, main);
  }
};

const ribs = 9;
const spread = Math.PI * 0.84;
const ribAngle = (rib: number) => -Math.PI * 0.92 + (rib * spread) / ribs;

export const drawFan: Emblem = (c, main) => {
  c.save();
  c.translate(50, 80);
  c.scale(0.74, 0.74);
  c.lineCap = 'round';
  for (let rib = 0; rib < ribs; rib++) {
    c.beginPath();
    c.arc(0, 0, 74, ribAngle(rib), ribAngle(rib + 1));
    c.arc(0, 0, 30, ribAngle(rib + 1), ribAngle(rib), true);
    c.closePath();
    fill(c, rib % 2 ? main : blend(main, '#FFFFFF', 0.16));
  }
  c.beginPath();
  c.arc(0, 0, 74, ribAngle(0), ribAngle(ribs));
  stroke(c, gold(c), 5);
  for (let rib = 0; rib <= ribs; rib++) {
    c.beginPath();
    c.moveTo(0, 0);
    c.lineTo(Math.cos(ribAngle(rib)) * 30, Math.sin(ribAngle(rib)) * 30);
    stroke(c, gold(c), 3.4);
  }
  circle(c, 0, 0, 7);
  fill(c, colour.gold500);
  c.restore();
  drawBlossom(c, 50, 43, {
    count: 5,
    reach: 5.4,
    length: 5,
    width: 4,
    colour: colour.gold200,
    heart: colour.gold500,
  });
};

export const drawSword: Emblem = (c, main) => {
  c.save();
  c.translate(50, 50);
  c.rotate(0.62);
  c.lineCap = 'round';
  // The blade has a light and a dark half that meet in a hard edge.
  polygon(c, [0, -58], [7, -38], [7, 18], [-7, 18], [-7, -38]);
  fill(c, linear(c, -8, 0, 8, 0, [0, '#C9D6DA'], [0.5, '#F5FAFA'], [0.5, '#A9BBC2'], [1, '#8FA4AD']));
  c.beginPath();
  c.moveTo(-24, 14);
  c.quadraticCurveTo(0, 24, 24, 14);
  c.lineTo(20, 27);
  c.quadraticCurveTo(0, 30, -20, 27);
  c.closePath();
  fill(c, gold(c));
  roundBox(c, -5.5, 27, 11, 20, 3);
  fill(c, main);
  circle(c, 0, 51, 7);
  fill(c, colour.gold500);
  c.beginPath();
  c.moveTo(0, 57);
  c.quadraticCurveTo(-8, 64, -3, 72);
  stroke(c, main, 3.6);
  c.restore();
};
