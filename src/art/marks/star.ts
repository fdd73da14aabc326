import { colour } from '../colours';
import { painted } from '../painted';
import { downward, fill, polygon, stroke } from '../shapes';

/**
 * Even points are tips at radius 27, odd ones notches at 12; the first, at −90°, is the upper tip
 * (30, 4).
 */
const points = Array.from({ length: 10 }, (_, i): [number, number] => {
  const [angle, radius] = [((i * 36 - 90) * Math.PI) / 180, i % 2 ? 12 : 27];
  return [30 + radius * Math.cos(angle), 31 + radius * Math.sin(angle)];
});

/** How well a hand was won. */
export function resultStar() {
  return painted(
    'result star',
    [60, 60],
    (c) => {
      polygon(c, ...points);
      c.lineJoin = 'round';
      // Comes before the fill, which hides the inner half and leaves a pale rim 4.5 wide.
      stroke(c, '#FFFBEE', 9);
      fill(c, downward(c, 4, 58, colour.gold200, colour.gold500), {
        colour: 'rgba(90,50,0,.35)',
        blur: 6,
        down: 3,
      });
      stroke(c, colour.gold600, 2);
    },
    { margin: 10 },
  );
}
