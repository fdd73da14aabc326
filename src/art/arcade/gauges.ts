import { alpha, colour } from '../colours';
import { painted } from '../painted';
import { circle, downward, fill, innerLine, roundBox, stroke } from '../shapes';

/** The ring of a countdown around its seconds. It lies over the button that started it. */
export function aimClock(left: number, size = 72) {
  const part = Math.max(0, Math.round(60 * left) / 60);
  return painted(
    `aim clock ${part.toFixed(2)} ${size}`,
    [size, size],
    (c) => {
      const r = size / 2;
      circle(c, r, r, r);
      fill(c, '#082C35', { colour: 'rgba(4,24,36,.5)', blur: 8, down: 3 });
      circle(c, r, r, r - 5);
      stroke(c, 'rgba(255,240,200,.2)', 6);
      c.beginPath();
      c.arc(r, r, r - 5, -Math.PI / 2, -Math.PI / 2 + part * 2 * Math.PI);
      c.lineCap = 'round';
      stroke(c, colour.gold300, 6);
    },
    { margin: 10 },
  );
}

/** The ground of the number that a shot costs or a hit brings. */
export function stakePlate(own: boolean) {
  return painted(`stake plate ${own}`, [92, 34], (c, w, h) => {
    roundBox(c, 0, 0, w, h, 17);
    fill(c, own ? downward(c, 0, h, colour.gold200, colour.gold400) : '#082C35');
    innerLine(c, [0, 0, w, h, 17], own ? 'rgba(255,255,255,.7)' : alpha(colour.gold300, 0.8), 1.6, 1);
  });
}
