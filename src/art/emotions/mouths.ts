/*
 * Draws mouths around their own middle; the caller moves the field to the mouth's place on the
 * face. Simple ones are a single curved line, while open ones are closed shapes whose layers
 * depend on the order of stroke and fill.
 */
import { colour } from '../colours';
import { fill, inside, roundBox, stroke } from '../shapes';
import { curve, type Draw, ink, spot } from '../strokes';

const throat = '#7F2418';

/** Around their own middle. */
export const mouths = {
  smile: (c) => curve(c, [-9, -2, 0, 9, 9, -2]),
  laugh: (c) => {
    c.beginPath();
    c.moveTo(-13, -5);
    c.lineTo(13, -5);
    c.quadraticCurveTo(12, 12, 0, 12);
    c.quadraticCurveTo(-12, 12, -13, -5);
    c.closePath();
    c.lineJoin = 'round';
    // Stroked before the fill, which then covers the inner half of the line and leaves 2.6 outside
    // the mouth.
    stroke(c, ink, 5.2);
    fill(c, throat);
    // The tongue is centred on the mouth's lower edge, so it has to be cut off by the shape.
    inside(c, () => spot(c, 0, 12, 9, 7, colour.red300));
  },
  open: (c) => {
    spot(c, 0, 2, 6.2, 7.6, ink);
    spot(c, 0, 2, 3.8, 5.2, throat);
  },
  flat: (c) => curve(c, [-8, 2, 0, 2, 8, 2]),
  sad: (c) => curve(c, [-8, 5, 0, -5, 8, 5]),
  wavy: (c) => curve(c, [-11, 2, -7, -4, -3, 2, 1, 8, 5, 2, 8, -3, 11, 1]),
  kiss: (c) => curve(c, [-2, -5, 6, -4, 0, 1, 7, 3, -2, 7], 3.4),
  smirk: (c) => curve(c, [-8, 2, 4, 7, 10, -4]),
  tongue: (c) => {
    roundBox(c, -4, 1, 10, 12, [1, 1, 5, 5]);
    fill(c, colour.red400);
    stroke(c, ink, 2.2);
    // Comes last so that the line of the mouth runs over the top of the tongue.
    curve(c, [-9, -1, 0, 5, 10, -2]);
  },
  teeth: (c) => {
    roundBox(c, -12, -4, 24, 12, 5);
    fill(c, '#FFFFFF');
    stroke(c, ink, 2.8);
    curve(c, [-12, 2, 0, 2, 12, 2], 1.8);
    for (const x of [-5, 0, 5]) curve(c, [x, -3, x, 2, x, 7], 1.6);
  },
  bawl: (c) => {
    c.beginPath();
    // From the left end over the top to the right end; the curve after it closes the mouth with a
    // shallow lower lip that reaches y 8.5.
    c.ellipse(0, 5, 11, 8, 0, Math.PI, 0);
    c.quadraticCurveTo(0, 12, -11, 5);
    c.closePath();
    fill(c, throat);
    stroke(c, ink, 2.6);
  },
} satisfies Record<string, Draw>;
