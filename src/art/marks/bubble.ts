import { painted } from '../painted';
import { fill, roundBox } from '../shapes';

/** The paper behind what a player says; the tip on its left points at the player's picture. */
export function speechBubble(tip: 'left' | 'right' = 'left') {
  return painted(
    `speech bubble ${tip}`,
    [238, 54],
    (c, w, h) => {
      if (tip === 'right') {
        c.translate(w, 0);
        c.scale(-1, 1);
      }
      roundBox(c, 0, 0, w, h, 18);
      // Runs clockwise like the box, or the two would cut a hole into each other.
      c.moveTo(4, 14);
      c.lineTo(4, 36);
      c.lineTo(-12, 25);
      c.closePath();
      fill(c, '#FFFAEC', { colour: 'rgba(0,0,0,.3)', blur: 8, down: 3 });
    },
    { stretches: true, margin: 20 },
  );
}
