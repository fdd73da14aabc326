/*
 * Paints the backdrop from far to near: sky, sun, two rows of hills, six terraces and the tufts.
 * The order matters because each terrace is filled down to the foot of the field and so covers the
 * lower part of what was painted before it. The wave that shapes a terrace depends only on x and
 * its index, so its edge can be laid again exactly.
 */
import { alpha, blend, colour } from '../../art/colours';
import { dayHills, drawHills, type Hill } from '../../art/hills';
import { drawBlossom } from '../../art/plants';
import { edge, fillField, scene } from '../../art/scenery/field';
import { circle, downward, fill, radial, stroke } from '../../art/shapes';
import type { Brush } from '../../engine/picture';

/** Upper edge of each terrace and its colour, from the far one to the near one. */
const terraces = [
  [190, '#C8D79C'],
  [250, '#A5C98E'],
  [330, '#80B887'],
  [420, '#5DA680'],
  [520, '#3F9375'],
  [630, '#2B8069'],
] as const;

const farHills: Hill[] = [
  [-110, 260, 130, 0.1],
  [30, 240, 170, 0.2],
  [150, 220, 110, -0.2],
  [420, 230, 84, 0.2],
  [540, 210, 60],
  [800, 220, 70, 0.2],
  [930, 240, 120, -0.2],
  [1060, 240, 92, 0.2],
  [1230, 270, 170, -0.1],
  [1370, 250, 120, 0.2],
];
const nearHills: Hill[] = [
  [-60, 250, 96, 0.2],
  [90, 230, 70, -0.2],
  [1150, 240, 84, 0.2],
  [1290, 260, 116, -0.2],
  [1420, 240, 80],
];

/** Terraced fields before hills and sun; the holes are dug into them. */
export function terraceScene() {
  return scene('terraces', (c) => {
    fillField(c, downward(c, edge.top, 230, '#F3DAAA', '#FCEFD2', '#F8E7C4'));
    // The glow comes before the disc, which then covers its bright middle.
    c.fillStyle = radial(c, 300, 92, 30, 260, alpha('#FFF8E0', 0.95), alpha('#FFF8E0', 0));
    c.fillRect(40, -170, 520, 520);
    circle(c, 300, 92, 58);
    fill(c, downward(c, 34, 150, '#DF5A40', '#F0A066'));
    drawHills(c, 216, farHills, dayHills.far);
    drawHills(c, 222, nearHills, dayHills.middle);
    // Each terrace darkens towards the colour of the next: the first goes from '#C8D79C' towards
    // '#A5C98E'. The last has no successor and takes the fixed dark green.
    for (const [i, [top, paint]] of terraces.entries())
      drawTerrace(c, top, paint, terraces[i + 1]?.[1] ?? '#1B6455', i);
    drawTufts(c);
  });
}

/**
 * Two sines, together at most 18 units up or down. The index shifts them, so neighbouring edges do
 * not run parallel.
 */
const wave = (x: number, i: number) => Math.sin(x / 210 + i * 1.9) * 13 + Math.sin(x / 93 + i * 0.7) * 5;

function drawTerrace(c: Brush, top: number, light: string, dark: string, i: number) {
  const line = (down: number) => {
    c.beginPath();
    // The wave flattens further down: at 46 below the edge about 71 percent of it is left.
    for (let x = edge.left; x <= edge.right; x += 20) c.lineTo(x, top + down + wave(x, i) * (1 - down / 160));
  };
  line(0);
  c.lineTo(edge.right, edge.foot);
  c.lineTo(edge.left, edge.foot);
  c.closePath();
  // The negative offset throws the shadow upwards, on the terrace behind.
  fill(c, downward(c, top - 14, top + 120, blend(light, '#FFFFFF', 0.12), light, blend(light, dark, 0.7)), {
    colour: 'rgba(20,60,44,.3)',
    blur: 12,
    down: -3,
  });
  // Inside this loop light is an opacity and hides the colour of the same name.
  for (const [down, light] of [
    [13, 0.4],
    [28, 0.28],
    [46, 0.18],
  ] as const) {
    line(down);
    stroke(c, alpha('#FFF3C4', light), 1.3);
  }
  // The edge is laid anew because the loop left another path behind.
  line(0);
  stroke(c, alpha(colour.gold200, 0.9), 2);
}

function drawTufts(c: Brush) {
  for (const [x, y, petals] of [
    [176, 300, 0],
    [214, 470, 1],
    [1118, 290, 1],
    [1076, 476, 0],
    [150, 566, 1],
    [1142, 572, 0],
    [300, 248, 0],
    [990, 244, 1],
    [-60, 420, 1],
    [1340, 430, 0],
  ] as const) {
    c.beginPath();
    // The more a blade leans, the lower its tip: 7.5 above y for -9, but 11 for 2.
    for (const lean of [-9, -4, 2, 8]) {
      c.moveTo(x, y + 10);
      c.quadraticCurveTo(x + lean * 0.4, y - 2, x + lean, y - 12 + Math.abs(lean) * 0.5);
    }
    c.lineCap = 'round';
    stroke(c, alpha('#1B6455', 0.7), 2.4);
    const heart = petals ? colour.gold300 : '#FFF6DC';
    drawBlossom(c, x + 6, y - 10, {
      count: 5,
      reach: 4.4,
      length: 4.4,
      width: 3.2,
      colour: petals ? '#F7A58C' : '#FFFDF3',
      heart,
    });
  }
}
