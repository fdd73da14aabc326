import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { drawHills, type HillColours } from '../hills';
import { circle, downward, fill, hollowBox, inside, stroke } from '../shapes';

const hills: HillColours = {
  top: '#2F7F96',
  middle: '#2B8B74',
  foot: '#135548',
  line: '#F3CB7A',
  lineWidth: 1.3,
  innerLines: 0.6,
  outline: 0.95,
};

/** Jade hills and the sun in a gold frame, in a card 120 wide; a small card has no room for the sun. */
export function drawBack(c: Brush, height: number, small: boolean) {
  const field = () => hollowBox(c, 7, 7, 106, height - 14, 8);
  field();
  fill(c, downward(c, 0, height, colour.jade500, colour.jade700));
  inside(c, () => {
    if (!small) {
      circle(c, 60, 62, 19);
      fill(c, '#E4694C');
    }
    drawHills(
      c,
      height - 4,
      [
        [16, 64, 70, 0.2],
        [102, 70, 82, -0.2],
        [60, 74, 56],
        [30, 60, 34, 0.2],
        [88, 64, 38, -0.2],
      ],
      hills,
    );
  });
  field();
  stroke(c, colour.gold500, 1.4);
  hollowBox(c, 12, 12, 96, height - 24, 7);
  stroke(c, alpha(colour.gold300, 0.7), 1);
}
