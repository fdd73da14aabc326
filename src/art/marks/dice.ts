import { colour } from '../colours';
import { painted } from '../painted';
import { circle, downward, fill, roundBox } from '../shapes';
import { ivory } from '../tiles/colours';

/** Where the points of each number lie: −1, 0 and 1 are the rows and columns. */
const spots = [
  [[0, 0]],
  [
    [-1, -1],
    [1, 1],
  ],
  [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 0],
    [1, 0],
    [-1, 1],
    [1, 1],
  ],
];

/** One and four are red, as on every die in the country. */
const isRed = (number: number) => number === 1 || number === 4;

export function die(number: number) {
  return painted(
    `die ${number}`,
    [50, 50],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, w * 0.2);
      fill(c, ivory.foot, { colour: 'rgba(4,26,24,.45)', blur: 6, down: 3 });
      roundBox(c, 0, 0, w, h * 0.93, w * 0.2);
      fill(c, downward(c, 0, h, ivory.light, ivory.dark));
      for (const [column, row] of spots[number - 1]) {
        circle(c, w * (0.5 + column * 0.24), h * (0.465 + row * 0.24), w * (number === 1 ? 0.17 : 0.085));
        fill(c, isRed(number) ? colour.red500 : colour.blue700);
      }
    },
    { margin: 8 },
  );
}
