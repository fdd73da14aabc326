/*
 * Describes two sounds of the twist as lists of strikes: the tumbling balls and the drop into the
 * door. The knocks are computed without chance, so they are the same whenever they are played.
 */
import { brush, drum, porcelain, woodblock } from '../art/sounds/bodies';
import { line } from '../art/sounds/notes';
import type { Sound, Strike } from '../engine';

/** Balls that knock against each other and the walls, first quickly and then more and more slowly. */
const knocks = Array.from({ length: 44 }, (_, i): Strike => {
  // The exponent 1.25 below widens the gaps; the last knock, with part at 43/44, falls at about
  // 5.25 s, before Twist's 5.5 s are over.
  const part = i / 44;
  // The factor 97 scatters the pitches between 300 and 559: i = 3 gives 291 % 260 = 31, so 331.
  const hertz = 300 + ((i * 97) % 260);
  return {
    body: woodblock,
    hertz,
    at: 5.4 * part ** 1.25,
    loudness: (0.5 + ((i * 37) % 50) / 100) * (1 - part / 2),
  };
});

export const recipes = {
  rotate_5s: { loudness: 0.3, strikes: [{ body: brush(500, 0.3, 2) }, ...knocks] },
  drop: {
    loudness: 0.45,
    strikes: [
      { body: drum, hertz: 150, at: 0.35 },
      { body: woodblock, hertz: 420, at: 0.35 },
      { body: woodblock, hertz: 440, at: 0.65, loudness: 0.5 },
      ...line('- - - - - - D5 A5 D6', porcelain, 0.1, 0.6),
    ],
  },
} satisfies Record<string, Sound>;
