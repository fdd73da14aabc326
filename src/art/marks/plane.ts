/*
 * Builds the plane from three filled facets that share corners, and only the first casts a shadow.
 */
import { colour } from '../colours';
import { painted } from '../painted';
import { downward, fill, polygon, stroke } from '../shapes';

/** Folded from a sheet of silk; it flies to the right. */
export function paperPlane() {
  return painted(
    'paper plane',
    [130, 84],
    (c) => {
      const shadow = { colour: 'rgba(0,0,0,.35)', blur: 10, down: 8 };
      polygon(c, [4, 8], [126, 40], [44, 52]);
      fill(c, downward(c, 8, 52, '#FFFBEE', colour.silk200), shadow);
      polygon(c, [126, 40], [44, 52], [40, 80]);
      fill(c, colour.silk400);
      polygon(c, [126, 40], [40, 80], [62, 50]);
      fill(c, downward(c, 40, 80, '#FFF6DC', colour.silk300));
      // Goes round the outer corners only, leaving out the fold at (62, 50), and comes last so
      // that no facet covers the line.
      polygon(c, [4, 8], [126, 40], [40, 80], [44, 52]);
      c.lineJoin = 'round';
      stroke(c, colour.gold500, 2);
    },
    { margin: 16 },
  );
}
