import type { Brush } from '../../engine/picture';
import { colour } from '../colours';
import { painted } from '../painted';
import { downward, fill, polygon, type Shadow, stroke, withShadow } from '../shapes';

const shadow: Shadow = { colour: 'rgba(0,0,0,.4)', blur: 5, down: 2 };
const turns = { up: 0, right: 1, down: 2, left: 3 } as const;

/** A golden arrow: from the giver of a tile, or down to a discard that leaves a winning hand. */
export function arrow(towards: keyof typeof turns, size = 26) {
  return painted(
    `arrow ${towards} ${size}`,
    [size, size],
    (c) => {
      c.translate(size / 2, size / 2);
      c.scale(size / 26, size / 26);
      c.rotate((turns[towards] * Math.PI) / 2);
      drawSoft(c, 4, colour.gold300, colour.gold300, shadow, [-11, 8], [0, -8], [11, 8]);
    },
    { margin: 8 },
  );
}

/** Hops above or below the tile that was discarded last. */
export function lastDiscardMark() {
  return painted(
    'last discard mark',
    [24, 30],
    (c) => {
      c.translate(12, 15);
      const red = downward(c, -13, 13, colour.red400, colour.red600);
      const points = [
        [0, -13],
        [10, 0],
        [0, 13],
        [-10, 0],
      ] as const;
      drawSoft(c, 3, '#FFF6DC', red, { colour: 'rgba(0,0,0,.45)', blur: 6, down: 3 }, ...points);
    },
    { margin: 8 },
  );
}

/** A shape whose outline rounds its corners. */
function drawSoft(
  c: Brush,
  width: number,
  line: string,
  paint: string | CanvasGradient,
  shadow: Shadow,
  ...points: (readonly [number, number])[]
) {
  polygon(c, ...points);
  c.lineJoin = 'round';
  withShadow(c, shadow, () => stroke(c, line, width));
  fill(c, paint);
}
