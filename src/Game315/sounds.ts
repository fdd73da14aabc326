import { brush, drum, porcelain, woodblock } from '../art/sounds/bodies';
import { line } from '../art/sounds/notes';
import type { Sound } from '../engine';

/** The sound of a hit. The more the mallet costs, the fuller it is. */
const blow = (hertz: number, ring?: string): Sound => ({
  loudness: 0.3,
  strikes: [
    { body: drum, hertz: hertz / 3 },
    { body: woodblock, hertz },
    { body: brush(900, 0.01, 0.07) },
    ...(ring ? line(ring, porcelain, 0.05) : []),
  ],
});

export const recipes = {
  fire1: blow(520),
  fire2: blow(470),
  fire3: blow(430, 'A5'),
  fire4: blow(390, 'D6'),
  fire5: blow(350, 'D6 A6'),
} satisfies Record<string, Sound>;
