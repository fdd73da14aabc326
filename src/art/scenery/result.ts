import { dayHills, drawHills, type Hill, type HillColours } from '../hills';
import { painted } from '../painted';
import { circle, downward, fill } from '../shapes';

const nightHills: HillColours = {
  top: '#3C6478',
  middle: '#4F7A84',
  foot: '#7FA3A6',
  line: '#E6EFEC',
  lineWidth: 1.4,
  innerLines: 0.4,
  outline: 0.8,
};

const hills: Hill[] = [
  [140, 220, 96, 0.2],
  [250, 230, 150, -0.2],
  [344, 190, 84],
  [540, 190, 78],
  [636, 240, 166, 0.2],
  [756, 210, 92, -0.2],
];

/**
 * Sun or moon over hills, with room for the result word. It stands behind the
 * settlement's panel, whose upper edge cuts it 50 above its foot.
 */
export function resultHills(result: 'won' | 'lost') {
  const won = result === 'won';
  return painted(
    `result hills ${result}`,
    [880, 212],
    (c) => {
      circle(c, 440, 104, 104);
      fill(c, won ? downward(c, 2, 202, '#FFE9A8', '#F6B63E') : downward(c, 2, 202, '#F1F5EF', '#A9C4CC'), {
        colour: won ? 'rgba(255,200,90,.75)' : 'rgba(190,220,230,.5)',
        blur: 50,
        down: 0,
      });
      drawHills(c, 212, hills, won ? dayHills.near : nightHills);
    },
    { margin: 54 },
  );
}
