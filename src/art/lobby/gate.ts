/*
 * Paints the art of the door that leads into an existing room. The parts go from back to front:
 * the wall, the gate with its view, then the pine and the keypad over them. Most measures are
 * fixed units made for a field about 450 wide, while the main places follow the width and height
 * passed in.
 */
import type { Brush } from '../../engine/picture';
import { blend, colour } from '../colours';
import { dayHills, drawHills } from '../hills';
import { circle, downward, fill, inside, roundBox, stroke } from '../shapes';

const radius = 112;

/** A garden wall with a round gate, hills behind it, and the keys for a room number. */
export function drawMoonGate(c: Brush, w: number, h: number) {
  // On a field 318 high the wall starts at 76 and the outer ring of the gate at 53, so the gate
  // rises above the wall.
  drawWall(c, w, h, h * 0.24);
  drawGate(c, w / 2, h * 0.56);
  drawPine(c, 46, h + 6, 1.5);
  drawKeys(c, w - 78, h * 0.78);
}

function drawWall(c: Brush, w: number, h: number, top: number) {
  c.fillStyle = '#FBF3DF';
  c.fillRect(0, top, w, h);
  c.fillStyle = '#EADCBB';
  c.fillRect(0, top + 16, w, 7);
  c.fillStyle = '#35505A';
  c.fillRect(0, top - 2, w, 16);
  // Runs one step past the width so that the last half-round still reaches the right edge: at 452
  // it sits at 454 and covers from 446.
  for (let x = 4; x < w + 18; x += 18) {
    c.beginPath();
    c.arc(x, top + 14, 8, 0, Math.PI);
    fill(c, '#2A424B');
  }
}

function drawGate(c: Brush, x: number, y: number) {
  // The largest circle comes first, and each smaller one leaves a ring of it showing. The opening
  // must stay last, as its outline is the path that `inside` clips the sun and hills to.
  for (const [ring, paint] of [
    [13, '#8B9EA0'],
    [9, '#D9DCCB'],
    [0, downward(c, y - radius, y + radius, '#FBDDA4', '#FDF0D4')],
  ] as const) {
    circle(c, x, y, radius + ring);
    fill(c, paint);
  }
  inside(c, () => {
    circle(c, x + 30, y - 34, 34);
    fill(c, downward(c, y - 80, y, '#DF5A40', '#F0A066'));
    drawHills(
      c,
      y + radius,
      [
        [x - 70, 150, 150, 0.2],
        [x + 80, 160, 116, -0.2],
        [x + 6, 140, 78],
      ],
      dayHills.middle,
    );
    drawHills(
      c,
      y + radius + 16,
      [
        [x - 50, 160, 66],
        [x + 66, 170, 52],
      ],
      dayHills.near,
    );
  });
}

/** A pine with flat crowns; the point is its foot. */
function drawPine(c: Brush, x: number, y: number, scale: number) {
  c.save();
  c.translate(x, y);
  c.scale(scale, scale);
  c.lineCap = 'round';
  c.beginPath();
  c.moveTo(0, 0);
  c.bezierCurveTo(4, -24, -10, -40, 2, -72);
  c.moveTo(-3, -38);
  c.lineTo(22, -50);
  c.moveTo(-3, -30);
  c.lineTo(-24, -40);
  stroke(c, blend(colour.jade600, '#3A2313', 0.6), 5);
  for (const [middle, foot, width, height] of [
    [26, -54, 46, 15],
    [-28, -44, 44, 14],
    [4, -66, 58, 17],
    [2, -82, 40, 14],
  ]) {
    // The upper half of an ellipse, closed by a shallow curve back to the left, gives a crown with
    // a nearly flat underside.
    c.beginPath();
    c.ellipse(middle, foot, width / 2, height / 2, 0, Math.PI, 0);
    c.quadraticCurveTo(middle, foot + 5, middle - width / 2, foot);
    fill(c, colour.jade600);
    stroke(c, colour.gold300, 1);
  }
  c.restore();
}

function drawKeys(c: Brush, x: number, y: number) {
  roundBox(c, x - 42, y - 42, 84, 84, 20);
  fill(c, '#FFF8E2', { colour: 'rgba(60,30,0,.4)', blur: 8, down: 3 });
  roundBox(c, x - 37, y - 37, 74, 74, 16);
  fill(c, downward(c, y - 37, y + 37, colour.gold200, colour.gold400));
  for (let key = 0; key < 9; key++) {
    // Remainder and quotient give column and row: key 5 is column 2, row 1, so it lies at x + 19,
    // y.
    circle(c, x - 19 + (key % 3) * 19, y - 19 + Math.floor(key / 3) * 19, 5.6);
    fill(c, '#5A3406');
  }
}
