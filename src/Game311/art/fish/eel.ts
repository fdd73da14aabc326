/*
 * Builds a winding eel from two calls to one function, which samples a shared wave and thickness
 * over different x ranges. Because both halves evaluate the same formulas, their shapes and spots
 * agree where they meet.
 */
import type { Creature, Limb } from '../../../art/arcade/creature';
import type { Knot } from '../../../art/arcade/curve';
import { teeth } from './sharkParts';

export const eel: Creature = {
  name: '鳗鱼',
  length: 260,
  field: [440, 180],
  limbs: [eelPart('tail', 20, 232, [226, 96]), eelPart('body', 206, 420)],
};

/** A stretch of an eel that winds through the water; both halves overlap at the joint. */
function eelPart(name: string, from: number, to: number, joint?: readonly [number, number]): Limb {
  const height = (x: number) => 96 + Math.sin((x - 60) / 58) * 30;
  // Half the thickness grows from the tail to 21 near x 127, then narrows past 396; at 420 it is
  // about 13.8.
  const half = (x: number) => Math.min(21, 3 + (x - 14) * 0.16) * (x > 396 ? 1 - (x - 396) / 70 : 1);
  return {
    name,
    joint,
    paint(pen) {
      // The name also picks behaviour: 'body' gets the snout, mouth, teeth and eye.
      const isHead = name === 'body';
      const [upper, lower, ridge]: Knot[][] = [[], [], []];
      // Upper knots run right to left and lower ones left to right, so joining the lists gives a
      // closed loop. Steps of 18 end at 34 for the tail and 222 for the body, which still overlaps
      // the tail's start at 232.
      for (let x = to; x >= from; x -= 18) {
        upper.push([x, height(x) - half(x)]);
        lower.unshift([x, height(x) + half(x)]);
        ridge.push([x, height(x) - half(x) - (x > 350 ? 0 : Math.min(11, (x - 18) * 0.25))]);
      }
      if (isHead) upper.unshift([432, height(424) + 4]);
      // No wire runs across the cut, so that the halves join without a seam.
      const edges = (upperEdge: Knot[], paint: CanvasGradient, inlay: () => void) => {
        pen.flat([...upperEdge, ...lower], paint);
        pen.within([...upperEdge, ...lower], inlay);
        const rim = isHead ? [[...upperEdge].reverse(), lower] : [upperEdge, lower];
        for (const line of rim) pen.wire(line, 1, 1.7);
      };
      // The ridge goes first; the skin then covers it except for the raised fin.
      edges(ridge, pen.between(from, 0, to, 0, '#E88A3B', '#D9603F'), () => {
        for (let x = from; x < 350; x += 9)
          pen.wire(
            [
              [x, height(x) - 34],
              [x + 4, height(x) - 8],
            ],
            0.6,
            1.1,
          );
      });
      edges(upper, pen.shade(50, 150, '#F4C24A', '#D98D2B', '#F7DA8C'), () => {
        // Starting on a multiple of 17 keeps both halves on one spot grid: each draws the spot at
        // x 221 in the same place.
        for (let x = Math.ceil(from / 17) * 17; x < Math.min(to, 384); x += 17) {
          const up = Math.round(x / 17) % 2 ? -8 : 6;
          pen.dots(
            [
              [x, height(x) + up, 6.5],
              [x + 8, height(x) - up * 1.3, 3.4],
            ],
            '#6B3A1E',
          );
        }
        pen.flat(
          [...lower.map(([x, y]) => [x, y - half(x) * 0.4] as const), [to + 20, 200, 1], [from - 20, 200, 1]],
          'rgba(255,246,214,.55)',
        );
      });
      if (!isHead) return;
      pen.wire(
        [
          [430, height(424) + 6],
          [404, height(404) + 10],
          [384, height(384) + 8],
        ],
        1,
        2,
        '#6B3A1E',
      );
      teeth(pen, [424, height(424) + 6], [400, height(400) + 11], 3, -7);
      pen.eye(404, height(404) - 6, 8, { iris: '#7F2418' });
    },
  };
}
