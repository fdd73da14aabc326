import type { Picture } from '../../engine/picture';
import { painted } from '../painted';
import { fill, roundBox } from '../shapes';

/** Darkens a card of the hand while none of it may be played. */
export function cardCover(): Picture {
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
