import { colour } from '../../art/colours';
import { painted } from '../../art/painted';
import { downward, fill, linear, radial, roundBox, stroke } from '../../art/shapes';

/** A warning at the edges of the whole screen: red water, clear in the middle. */
export function redTide() {
  return painted('red tide', [1600, 960], (c, w, h) => {
    c.fillStyle = radial(
      c,
      w / 2,
      h / 2,
      300,
      900,
      [0, 'rgba(120,16,12,0)'],
      [0.5, 'rgba(140,20,14,.34)'],
      [1, 'rgba(150,20,14,.8)'],
    );
    c.fillRect(0, 0, w, h);
  });
}

/** The band that names a boss across the pond. */
export function bossBand() {
  return painted(
    'boss band',
    [1280, 190],
    (c, w, h) => {
      c.fillStyle = linear(
        c,
        0,
        0,
        w,
        0,
        [0, 'rgba(127,36,24,0)'],
        [0.2, colour.red600],
        [0.5, colour.red500],
        [0.8, colour.red600],
        [1, 'rgba(127,36,24,0)'],
      );
      c.fillRect(0, 0, w, h);
      for (const y of [0, 10, h - 14, h - 4]) {
        c.fillStyle = linear(c, 0, 0, w, 0, 'rgba(255,203,85,0)', colour.gold300, 'rgba(255,203,85,0)');
        c.fillRect(0, y, w, y === 0 || y === h - 4 ? 4 : 1.5);
      }
    },
    { stretches: true },
  );
}

/** The bar under a boss that shows how much of it is left. */
export function bloodBar(part: number) {
  return painted(`blood bar ${part}`, [180, 20], (c, w, h) => {
    roundBox(c, 0, 0, w, h, 10);
    fill(c, 'rgba(6,36,33,.8)');
    stroke(c, colour.gold300, 2);
    roundBox(c, 4, 4, (w - 8) * part, h - 8, 6);
    fill(c, downward(c, 4, h - 4, colour.red300, colour.red500));
  });
}

/** The glow in the dark out of which a boss comes. */
export function emberEye() {
  return painted(
    'ember eye',
    [24, 18],
    (c) => {
      c.beginPath();
      c.ellipse(12, 9, 12, 8, 0, 0, 2 * Math.PI);
      fill(c, radial(c, 12, 9, 1, 12, '#FFF6C8', '#FFC24A', '#F0562E'), {
        colour: '#FF7A3C',
        blur: 18,
        down: 0,
      });
    },
    { margin: 22 },
  );
}
