/*
 * Paints a ball of a chosen colour as layers within one circle. The pale ground comes first, then
 * the coloured cap, the hills, the gold band over the seam, and last the shade and the gloss. The
 * colour table also gives the type of the argument, so a new entry there is enough for a new ball.
 */
import { alpha, blend, colour } from '../../art/colours';
import { drawHills } from '../../art/hills';
import { painted } from '../../art/painted';
import { circle, downward, fill, inside, radial, stroke } from '../../art/shapes';

/** The colours that a ball can have, under the names that code calls them by. */
export const ballColours = {
  blue: colour.blue400,
  green: colour.jade400,
  pink: '#E98BA6',
  red: colour.red400,
  yellow: colour.gold300,
} as const;
export type BallColour = keyof typeof ballColours;

/** A ball that opens in the middle; hills run round its pale half. */
export function prizeBall(kind: BallColour) {
  return painted(
    `prize ball ${kind}`,
    [68, 68],
    (c) => {
      const paint = ballColours[kind];
      circle(c, 34, 34, 33);
      fill(c, '#FFFBEE', { colour: 'rgba(40,24,8,.35)', blur: 5, down: 2 });
      // Everything up to the gloss is cut to the circle, which is why plain rectangles as wide as
      // the picture will do.
      inside(c, () => {
        c.fillStyle = downward(c, 0, 36, blend(paint, '#FFFFFF', 0.28), paint);
        c.fillRect(0, 0, 68, 35);
        // The hills get paler towards the foot, with shares of white of 0.3, 0.55 and 0.75.
        drawHills(
          c,
          70,
          [
            [12, 40, 22, 0.2],
            [52, 46, 28, -0.2],
            [33, 34, 14],
          ],
          {
            top: blend(paint, '#FFFFFF', 0.3),
            middle: blend(paint, '#FFFFFF', 0.55),
            foot: blend(paint, '#FFFFFF', 0.75),
            line: paint,
            lineWidth: 1,
            innerLines: 0.5,
            outline: 0.8,
          },
        );
        // Covers 31 to 38, and with it the lower edge of the cap at 35.
        c.fillStyle = downward(c, 31, 39, colour.gold200, colour.gold500);
        c.fillRect(0, 31, 68, 7);
        c.fillStyle = radial(c, 26, 20, 6, 52, 'rgba(255,255,255,0)', 'rgba(60,30,10,.26)');
        c.fillRect(0, 0, 68, 68);
        c.beginPath();
        c.ellipse(23, 15, 11, 6, -0.5, 0, 2 * Math.PI);
        fill(c, 'rgba(255,255,255,.75)');
      });
      // With half its width of 1.3 the line reaches 32.4 + 0.65 = 33.05, just over the edge of the
      // ball.
      circle(c, 34, 34, 32.4);
      stroke(c, alpha('#6B3A12', 0.5), 1.3);
    },
    { margin: 8 },
  );
}
