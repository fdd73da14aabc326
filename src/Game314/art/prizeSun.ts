/*
 * Paints the two pictures behind a prize: a wheel of rays and a sun with hills. They are separate,
 * so that the rays can turn while the sun stands still. The rays begin at a radius of 150, inside
 * the disc of 172, so no gap shows between the two.
 */
import { alpha, colour } from '../../art/colours';
import { dayHills, drawHills } from '../../art/hills';
import { painted } from '../../art/painted';
import { circle, downward, fill, inside, stroke } from '../../art/shapes';

/** Rays that turn slowly behind the sun. */
export function prizeRays() {
  return painted('prize rays', [620, 620], (c) => {
    // The origin must be the middle, because the rotation goes round it.
    c.translate(310, 310);
    for (let i = 0; i < 20; i++) {
      // The turns add up: 20 steps of 18 degrees make the full circle.
      c.rotate(Math.PI / 10);
      c.beginPath();
      c.moveTo(-14, -150);
      c.lineTo(-34, -310);
      c.lineTo(34, -310);
      c.lineTo(14, -150);
      c.closePath();
      fill(c, downward(c, -310, -150, alpha(colour.gold200, 0), alpha(colour.gold200, 0.5)));
    }
  });
}

/** The sun over hills behind a prize. */
export function prizeSun() {
  return painted(
    'prize sun',
    [360, 360],
    (c) => {
      circle(c, 180, 180, 172);
      fill(c, downward(c, 8, 352, '#FFF3CC', '#F9C557'), {
        colour: 'rgba(255,200,90,.8)',
        blur: 46,
        down: 0,
      });
      inside(c, () =>
        drawHills(
          c,
          372,
          [
            [50, 230, 150, -0.2],
            [310, 240, 176, 0.2],
            [180, 220, 96],
          ],
          dayHills.near,
        ),
      );
      // The line covers radii 167 to 173 and so hides the edge of the disc.
      circle(c, 180, 180, 170);
      stroke(c, '#FFF8E2', 6);
    },
    { margin: 60 },
  );
}
