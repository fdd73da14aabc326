/*
 * Paints a crown and a straw hat as separate pictures. The crown takes its shape from `drawCrown`
 * and is turned as a whole, while the hat is layered: first the brim, then the cone over it, then
 * the straws.
 */
import { drawCrown } from '../cards/emblems';
import { colour } from '../colours';
import { painted } from '../painted';
import { downward, fill, inField, stroke, withShadow } from '../shapes';

/** Sits on the landlord's picture, a little aslant. */
export function landlordCrown() {
  return painted(
    'landlord crown',
    [52, 52],
    (c, w, h) =>
      withShadow(c, { colour: 'rgba(0,0,0,.45)', blur: 5, down: 2 }, () =>
        inField(c, w / 2, h / 2, w, () => drawCrown(c, colour.red500), -0.24),
      ),
    { margin: 8 },
  );
}

/** The straw hat of the farmers who play against the landlord. */
export function farmerHat() {
  return painted('farmer hat', [76, 48], (c) => {
    // From this origin the brim's 38 units to either side fill the width of 76 exactly, and the
    // tip at −26 lies one unit below the upper edge.
    c.translate(38, 27);
    c.beginPath();
    c.ellipse(0, 10, 38, 10, 0, 0, 2 * Math.PI);
    fill(c, '#C98A3A');
    c.beginPath();
    c.moveTo(-38, 10);
    c.quadraticCurveTo(-12, -6, 0, -26);
    c.quadraticCurveTo(12, -6, 38, 10);
    c.quadraticCurveTo(0, 20, -38, 10);
    fill(c, downward(c, -24, 14, '#F5D48C', '#D39A45'));
    for (const straw of [-20, -7, 7, 20]) {
      c.beginPath();
      c.moveTo(0, -25);
      c.quadraticCurveTo(straw / 2, -6, straw, 14);
      stroke(c, 'rgba(120,70,20,.5)', 1.4);
    }
  });
}
