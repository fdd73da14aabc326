/*
 * Supplies the parts that sharks are put together from: teeth, gill slits, a tail limb and a
 * common hull outline. The first two paint straight away with the pen they are given, whereas
 * sharkTail returns a limb that paints later.
 */
import type { Limb } from '../../../art/arcade/creature';
import { type Knot, knots } from '../../../art/arcade/curve';
import type { Enamel } from '../../../art/arcade/enamel';
import { cream } from './smallParts';

/** Pointed teeth along a line; they grow to its left side as seen from its start. */
export function teeth(
  pen: Enamel,
  from: readonly [number, number],
  to: readonly [number, number],
  count: number,
  height: number,
  paint = cream,
) {
  // One tooth's share of the line. The count must be above zero and the two ends must differ, or
  // the divisions give no usable numbers.
  const [dx, dy] = [(to[0] - from[0]) / count, (to[1] - from[1]) / count];
  const length = Math.hypot(dx, dy);
  // The step turned by a quarter and stretched to the height. From [0, 0] to [50, 0] with count 5
  // and height 20, the first tip is at [5, -20], so swapping the ends flips the teeth over.
  const [nx, ny] = [(dy / length) * height, (-dx / length) * height];
  for (let i = 0; i < count; i++) {
    const [x, y] = [from[0] + dx * i, from[1] + dy * i];
    pen.flat(
      [
        [x, y, 1],
        [x + dx / 2 + nx, y + dy / 2 + ny, 1],
        [x + dx, y + dy, 1],
      ],
      paint,
    );
  }
}

/**
 * The slits are set from x leftwards, one step apart, and bulge 6 to the left at half height.
 */
export const gills = (pen: Enamel, x: number, y: number, height: number, count = 4, step = 11) => {
  for (let i = 0; i < count; i++)
    pen.wire(
      [
        [x - i * step, y - height / 2],
        [x - i * step - 6, y],
        [x - i * step, y + height / 2],
      ],
      0.85,
      1.6,
    );
};

export const sharkTail = (joint: readonly [number, number], size: number, ...paints: string[]): Limb => ({
  name: 'tail',
  joint,
  paint(pen) {
    const [x, y] = joint;
    // The upper lobe rises by the full size and the lower one drops by 0.74 of it: joint [60, 110]
    // with size 92 puts the tips at about [3, 18] and [19.5, 178]. The root reaches 16 past the
    // joint, to lie under the body.
    pen.cell(
      [
        [x + 16, y - 10],
        [x - 14, y - size * 0.42],
        [x - size * 0.62, y - size, 1],
        [x - size * 0.44, y - size * 0.4],
        [x - size * 0.22, y - 2],
        [x - size * 0.34, y + size * 0.34],
        [x - size * 0.44, y + size * 0.74, 1],
        [x - 8, y + size * 0.34],
        [x + 16, y + 8],
      ],
      pen.between(x - size * 0.6, y - size, x + 10, y, ...paints),
      () =>
        pen.rays(
          [
            [x, y - 4],
            [x, y + 4],
          ],
          [
            [x - size * 0.7, y - size],
            [x - size * 0.4, y + size],
          ],
          7,
          0.4,
        ),
    );
  },
});

/** The long hull that sharks share: back and belly between nose and tail. */
export const hull: Knot[] = knots(
  '430,106 392,76 320,54 236,50 150,72 84,98 54,104 54,116 92,122 160,140 244,150 326,144 392,128',
);
