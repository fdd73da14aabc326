import { alpha, colour } from '../../art/colours';
import { dayHills, drawHills, type Hill } from '../../art/hills';
import { painted } from '../../art/painted';
import { circle, downward, fill, innerLine, inside, roundBox } from '../../art/shapes';
import type { Brush } from '../../engine/picture';

/** The hall in the pavilion's picture: x, y, width, height. */
export const hall = [58, 172, 424, 260] as const;
const hallRadius = 34;

const hallHills: Hill[] = [
  [40, 190, 150, 0.2],
  [180, 170, 96, -0.2],
  [330, 190, 120, 0.2],
  [420, 180, 168, -0.2],
];

/** Behind the balls: hills under a morning sun. */
export function drawHall(c: Brush) {
  const [x, y, w, h] = hall;
  roundBox(c, x - 8, y - 8, w + 16, h + 16, hallRadius + 8);
  fill(c, downward(c, y, y + h, colour.gold200, colour.gold500), {
    colour: 'rgba(30,20,8,.4)',
    blur: 12,
    down: 4,
  });
  roundBox(c, x, y, w, h, hallRadius);
  fill(c, downward(c, y, y + h, '#D9EEF0', '#F3F2DC', '#F6E3BC'));
  inside(c, () => {
    c.translate(x, 0);
    circle(c, 250, y + 74, 40);
    fill(c, alpha('#E8694A', 0.4));
    c.globalAlpha = 0.75;
    drawHills(c, y + h, hallHills, dayHills.far);
    c.globalAlpha = 1;
    c.fillStyle = downward(c, y + h - 70, y + h, 'rgba(120,80,30,0)', 'rgba(120,80,30,.28)');
    c.fillRect(0, y + h - 70, w, 70);
  });
}

/** The glass in front of the balls. It is painted as light only, so it can lie over anything. */
export function hallGlass() {
  const [, , w, h] = hall;
  return painted('hall glass', [w, h], (c) => {
    roundBox(c, 0, 0, w, h, hallRadius);
    inside(c, () => {
      c.save();
      c.translate(70, 0);
      c.transform(1, 0, -0.32, 1, 0, 0);
      c.fillStyle = downward(c, 0, h, 'rgba(255,255,255,.34)', 'rgba(255,255,255,.03)');
      c.fillRect(30, 0, 54, h);
      c.fillRect(98, 0, 16, h);
      c.restore();
    });
    innerLine(c, [0, 0, w, h, hallRadius], 'rgba(255,255,255,.75)', 2.5, 2);
  });
}
