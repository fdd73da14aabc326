/*
 * Paints a claim as two pictures, the burst and the word, on squares of the same size, so that
 * they fit when one is centred on the other. The word's letters come from `word`, whose `paint` is
 * called directly on this canvas, after the rays if there are any.
 */
import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { dayHills, drawHills } from '../hills';
import { painted } from '../painted';
import { circle, downward, fill, inside, polygon, radial, stroke } from '../shapes';
import { word } from './words';

const size = 128;
const middle = size / 2;
const rays = 16;

/** The sun over hills that bursts in behind the word of a claim. */
export function claimBurst() {
  return painted(
    'claim burst',
    [size, size],
    (c) => {
      circle(c, middle, middle, 64);
      fill(c, downward(c, 0, size, '#FFEDB6', '#F6B63E'), { colour: 'rgba(0,0,0,.4)', blur: 12, down: 4 });
      inside(c, () =>
        drawHills(
          c,
          134,
          [
            [18, 90, 62, -0.2],
            [112, 96, 76, -0.2],
            [64, 84, 36],
          ],
          dayHills.near,
        ),
      );
      circle(c, middle, middle, 62);
      stroke(c, '#FFF8E2', 4);
    },
    { margin: 16 },
  );
}

/** The word of a claim; it lies on the burst, and rays shine out from under it when the hand is won. */
export function claimWord(text: string, wins = false) {
  const letters = word(text, text.length > 1 ? 'longClaim' : 'claim');
  return painted(
    `claim ${text}${wins ? ' with rays' : ''}`,
    [size, size],
    (c) => {
      if (wins) drawRays(c);
      // One character at size 88 makes a picture of 88 by 106, which starts at (20, 11). Two at
      // size 64 are 128 wide and fill the square from side to side.
      c.translate((size - letters.width) / 2, (size - letters.height) / 2);
      letters.paint(c, letters.width, letters.height);
    },
    { margin: wins ? 46 : 20 },
  );
}

function drawRays(c: Brush) {
  const light = radial(c, 0, 0, 56, 106, alpha(colour.gold200, 0.85), alpha(colour.gold200, 0));
  const halo = radial(
    c,
    0,
    0,
    62,
    92,
    alpha('#FFC85A', 0),
    [0.06, alpha('#FFC85A', 0.8)],
    alpha('#FFC85A', 0),
  );
  c.save();
  c.translate(middle, middle);
  circle(c, 0, 0, 92);
  fill(c, halo);
  for (let ray = 0; ray < rays; ray++) {
    c.rotate((2 * Math.PI) / rays);
    // Rays end 106 from the middle, 42 beyond the square's edge at 64, which is why a winning word
    // needs the wider margin.
    polygon(c, [-8, -64], [-14, -106], [14, -106], [8, -64]);
    fill(c, light);
  }
  c.restore();
}
