import { brush, drum, ivory, porcelain, string, wood } from '../../art/sounds/bodies';
import { line } from '../../art/sounds/notes';
import type { PropClip } from '../../base/facts/props';
import type { Body, Sound, Strike } from '../../engine';

/** Repeats strikes in the rhythm of the animation. */
const again = (times: number, seconds: number, ...strikes: Strike[]): Strike[] =>
  Array.from({ length: times }, (_, i) =>
    strikes.map((strike) => ({ ...strike, at: i * seconds + (strike.at ?? 0) })),
  ).flat();

/** A drop that falls into water, with a rising tone. */
const droplet: Body = { modes: [[1, 1, 0.07]], strain: 0.55 };
/** A hen's cluck. */
const cluck: Body = {
  modes: [
    [1, 1, 0.08],
    [2.02, 0.7, 0.06],
    [3.05, 0.35, 0.04],
  ],
  touch: { hertz: 1500, sharpness: 1.2, loudness: 0.2, seconds: 0.02 },
  strain: 1.5,
};

/** The sound of each thing when it hits. */
export const recipes: Record<PropClip, Sound> = {
  qiubite: {
    loudness: 0.4,
    strikes: [
      { body: string(0.3), hertz: 220 },
      { body: brush(1900, 0.04, 0.1) },
      ...line('- A5 D6', porcelain, 0.14),
    ],
  },
  qian: { loudness: 0.4, strikes: again(3, 0.34, ...line('B5 E6 D6', porcelain, 0.05)) },
  hua: { loudness: 0.35, strikes: line('G4 B4 D5 G5', string(0.7), 0.11) },
  dian: {
    loudness: 0.55,
    strikes: [
      { body: brush(3200, 0.002, 0.12) },
      { body: drum, hertz: 58, at: 0.06 },
      { body: brush(420, 0.03, 0.8), at: 0.06, loudness: 0.7 },
    ],
  },
  jiqiang: {
    loudness: 0.45,
    strikes: again(8, 0.12, { body: wood, hertz: 380 }, { body: brush(1700, 0.002, 0.05), loudness: 0.7 }),
  },
  poshui: {
    loudness: 0.42,
    strikes: [
      { body: brush(850, 0.05, 0.4) },
      { body: brush(2500, 0.09, 0.3), at: 0.05, loudness: 0.8 },
      ...[780, 1150, 930].map((hertz, i) => ({ body: droplet, hertz, at: 0.5 + 0.13 * i, loudness: 0.5 })),
    ],
  },
  tuoxie: {
    loudness: 0.5,
    strikes: again(
      3,
      0.32,
      { body: ivory, hertz: 340, at: 0.07 },
      { body: brush(1300, 0.002, 0.06), at: 0.07 },
    ),
  },
  ji: {
    loudness: 0.42,
    strikes: [...again(3, 0.32, { body: cluck, hertz: 560 }), { body: cluck, hertz: 840, at: 0.8 }],
  },
};
