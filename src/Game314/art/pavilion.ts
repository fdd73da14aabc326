/*
 * Paints the body of the twist machine in canvas coordinates, with y growing downwards, on a
 * picture of 540 by 628. Base, columns and hall share one origin, while the roof is painted last
 * and shifted, so that its eaves cover the upper ends of the columns. The order of the calls is
 * the order of the layers.
 */
import { alpha, colour } from '../../art/colours';
import { drawHills } from '../../art/hills';
import { painted } from '../../art/painted';
import { downward, fill, innerLine, inside, linear, roundBox, stroke } from '../../art/shapes';
import type { Brush } from '../../engine/picture';
import { drawHall } from './hall';
import { drawRoof } from './roof';

/** A pavilion whose hall is the box of balls. */
export const machineSize = [540, 628] as const;
/** The board under the eaves, where news run by. */
export const signboard = [58, 113, 424, 46] as const;
const red = { light: colour.red400, deep: colour.red600, dark: colour.red700 };

export function prizePavilion() {
  return painted(
    'prize pavilion',
    machineSize,
    (c) => {
      c.lineJoin = 'round';
      drawBase(c);
      drawColumns(c);
      drawHall(c);
      // Comes after the hall, which must stay unshifted. The pearl of the roof reaches up to y =
      // -17, so the shift of 16 brings it to -1.
      c.translate(0, 16);
      drawRoof(c);
    },
    { margin: 26 },
  );
}

function drawColumns(c: Brush) {
  c.fillStyle = downward(c, 96, 200, '#5A180F', colour.red700);
  c.fillRect(46, 90, 448, 350);
  // The columns span 34 to 58 and 482 to 506, which leaves exactly the 424 of the signboard
  // between them. Their feet end at 448, on the rim of the base.
  for (const x of [34, 482]) {
    roundBox(c, x, 108, 24, 340, 6);
    fill(c, linear(c, x, 0, x + 24, 0, red.deep, red.light, red.dark));
    stroke(c, alpha(colour.gold300, 0.8), 1.6);
  }
}

function drawBase(c: Brush) {
  const top = 442;
  roundBox(c, 14, top, 512, 186, [18, 18, 30, 30]);
  fill(c, downward(c, top, 628, red.light, red.deep, red.dark), {
    colour: 'rgba(30,20,8,.45)',
    blur: 20,
    down: 8,
  });
  // The path of the box is still the current one here, so the hills keep to its rounded corners.
  inside(c, () =>
    drawHills(
      c,
      634,
      [
        [60, 220, 116, 0.2],
        [200, 200, 70, -0.2],
        [350, 200, 70, 0.2],
        [480, 220, 116, -0.2],
      ],
      {
        top: '#C43C2A',
        middle: '#A93020',
        foot: '#8A2417',
        line: colour.gold200,
        lineWidth: 1.2,
        innerLines: 0.3,
        outline: 0.5,
      },
    ),
  );
  innerLine(c, [14, top, 512, 186, 20], alpha(colour.gold300, 0.9), 2.4, 3);
  // The rim spans 434 to 456 and hides the upper edge of the box at 442.
  roundBox(c, 2, top - 8, 536, 22, 11);
  fill(c, downward(c, top - 8, top + 14, colour.gold200, colour.gold500), {
    colour: 'rgba(30,20,8,.35)',
    blur: 6,
    down: 3,
  });
  stroke(c, colour.gold600, 1.2);
}
