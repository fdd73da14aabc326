/*
 * Draws single eyes around the point (0, 0), with y growing downward; the caller moves the field
 * to where the eye belongs. `satisfies` checks each drawing yet keeps the exact key names, from
 * which the table of emotions takes its type.
 */
import { drawSuit, hearts } from '../cards/suits';
import { colour } from '../colours';
import { drawCoin } from '../parts/money';
import { circle, stroke } from '../shapes';
import { curve, type Draw, ink, spot } from '../strokes';

/** Around their own middle. What slants is drawn for the left one, and mirrored for the right. */
export const eyes = {
  open: (c) => {
    spot(c, 0, 0, 5.2, 6.6, ink);
    spot(c, 1.6, -2.4, 1.9, 2.2, '#FFFFFF');
  },
  happy: (c) => curve(c, [-7, 3, 0, -8, 7, 3]),
  shut: (c) => curve(c, [-7, -2, 0, 6, 7, -2]),
  wide: (c) => {
    spot(c, 0, -1, 8, 9, '#FFFFFF');
    circle(c, 0, -1, 8.4);
    stroke(c, ink, 2.6);
    spot(c, 0, -1, 3.4, 4, ink);
  },
  // A bent line with its tip at x 5, which points to the nose in the left eye.
  squeezed: (c) => curve(c, [-5, -5, 0, -1, 5, 0, 0, 1, -5, 5]),
  flat: (c) => curve(c, [-7, 0, 0, 0, 7, 0], 4.4),
  /** Looks sideways from below its lid. */
  side: (c) => {
    // The white is 2.4 smaller both ways than the ink below it, which leaves an even rim; the
    // pupil sits 3 off the middle.
    spot(c, 0, 0, 8.6, 7.6, ink);
    spot(c, 0, 0, 6.2, 5.2, '#FFFFFF');
    spot(c, 3, 0, 3, 3.6, ink);
    curve(c, [-8, -6, 0, -8, 8, -5], 3.4);
  },
  loving: (c) => drawSuit(c, hearts, 0, 0, 21, colour.red500),
  rich: (c) => drawCoin(c, 0, 0, 20),
  dizzy: (c) => {
    c.beginPath();
    // A spiral of about two and a half turns, from radius 1 out to 8.5. The first `lineTo` on an
    // empty path only sets the starting point.
    for (let i = 0; i < 26; i++) {
      const reach = 1 + i * 0.3;
      c.lineTo(Math.cos(i * 0.62) * reach, Math.sin(i * 0.62) * reach);
    }
    c.lineJoin = 'round';
    stroke(c, ink, 2.6);
  },
  angry: (c) => {
    spot(c, 0, 2, 5, 5.6, ink);
    spot(c, 1.6, 0, 1.8, 2, '#FFFFFF');
    // The brow falls towards the nose; the one of the moist eye rises towards it.
    curve(c, [-8, -10, -2, -8, 6, -4], 4);
  },
  moist: (c) => {
    spot(c, 0, 0, 7.4, 8.6, ink);
    spot(c, 2.2, -3, 3, 3.2, '#FFFFFF');
    spot(c, -2, 3.4, 1.8, 1.8, '#FFFFFF');
    curve(c, [-7, -13, -1, -14, 5, -17], 3);
  },
} satisfies Record<string, Draw>;
