import { colour } from '../colours';
import { painted } from '../painted';
import { fill, inside, roundBox } from '../shapes';

/** Darkens a card of the hand while none of it may be played. */
export function cardCover() {
  return painted(
    'card cover',
    [120, 163],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, w * 0.075);
      fill(c, 'rgba(10,26,36,.46)');
    },
    { stretches: true },
  );
}

/** Marks the cards of a large hand under a sliding finger. Its golden edge is visible beside the thumb. */
export function slideShade() {
  return painted(
    'slide shade',
    [120, 163],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, w * 0.075);
      inside(c, () => {
        c.fillStyle = 'rgba(10,26,36,.42)';
        c.fillRect(0, 0, w, h);
        c.fillStyle = colour.gold300;
        c.fillRect(0, 0, w, 6);
      });
    },
    { stretches: true },
  );
}
