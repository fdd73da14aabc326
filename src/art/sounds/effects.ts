/*
 * Builds the table of short sounds, each a loudness and a list of strikes on the bodies from
 * bodies.ts. The lists come out of three helpers: rattle for ivory hits at uneven times, line for
 * melodies at an even pace, and later for moving a finished list back in time. They are worked out
 * once, when the module loads, and phrases such as run and coins are shared between entries. The
 * index finds an entry by its key, which is also the last part of the sound's path, so renaming a
 * key changes that path.
 */
import type { Sound, Strike } from '../../engine';
import { brush, card, drum, ivory, porcelain, string, wood, woodblock } from './bodies';
import { line } from './notes';

/**
 * Returns copies, because the lists passed in are used by other effects at their own times. A
 * strike without a time counts as starting at 0, so a delay of 0.5 puts it at 0.5.
 */
const later = (seconds: number, strikes: readonly Strike[]): Strike[] =>
  strikes.map((strike) => ({ ...strike, at: (strike.at ?? 0) + seconds }));

/** Tiles that fall one after the other: [seconds, pitch, loudness]. */
const rattle = (...hits: [at: number, hertz: number, loudness: number][]): Strike[] =>
  hits.map(([at, hertz, loudness]) => ({ body: ivory, at, hertz, loudness }));

/**
 * The notes start at 0, 0.13, 0.26, 0.39 and 0.52. In self_drawn they coincide with the same five
 * notes an octave lower; in great_win they move to 0.5, right after five quick notes 0.1 apart.
 */
const run = line('D5 E5 G5 A5 B5', string(0.68), 0.13);
/**
 * Four notes from 0 to 0.225. In great_win they begin at 1.15, one step of 0.13 after the last
 * note of run at 1.02.
 */
const coins = line('A5 B5 D6 E6', porcelain, 0.075);

/** Single sounds, dry and close. The loudness of each is where it stands in the whole picture. */
export const effects = {
  button: { loudness: 0.4, strikes: [{ body: wood, hertz: 700 }] },
  click: { loudness: 0.3, strikes: [{ body: wood, hertz: 980 }] },
  slide_open: { loudness: 0.22, strikes: [{ body: brush(1500, 0.09, 0.12) }] },
  slide_close: { loudness: 0.18, strikes: [{ body: brush(1000, 0.03, 0.16) }] },
  drop_gold: { loudness: 0.35, strikes: coins },
  /** Plays after a press on a button that has no effect now. */
  error: {
    loudness: 0.4,
    strikes: [
      { body: wood, hertz: 330, at: 0.09 },
      { body: wood, hertz: 262, at: 0.2 },
    ],
  },

  tile: { loudness: 0.4, strikes: [{ body: ivory, hertz: 900 }] },
  tile_up: { loudness: 0.16, strikes: [{ body: ivory, hertz: 1050 }] },
  tiles: {
    loudness: 0.35,
    strikes: rattle(
      [0, 940, 0.7],
      [0.05, 870, 0.9],
      [0.1, 980, 0.6],
      [0.16, 900, 1],
      [0.21, 850, 0.7],
      [0.28, 930, 0.9],
    ),
  },
  card: { loudness: 0.3, strikes: [{ body: card }] },
  cards: {
    loudness: 0.25,
    strikes: [0, 0.06, 0.12, 0.18, 0.24, 0.3].map((at) => ({ body: card, at, loudness: 1 - at })),
  },
  /** Passes over the table: it comes near, and is gone. */
  plane: {
    loudness: 0.35,
    strikes: [
      { body: brush(620, 0.3, 0.35) },
      { body: brush(1500, 0.34, 0.3), at: 0.06, loudness: 0.7 },
      { body: card, at: 0.1 },
    ],
  },
  bomb: {
    loudness: 0.68,
    strikes: [
      { body: drum, hertz: 64 },
      { body: drum, hertz: 96, at: 0.05, loudness: 0.8 },
      { body: brush(380, 0.01, 0.55), loudness: 0.9 },
      { body: brush(1700, 0.02, 0.3), at: 0.04, loudness: 0.35 },
    ],
  },
  /** As long as the dice tumble: ever slower, ever softer. */
  dice: {
    loudness: 0.4,
    strikes: rattle(
      [0, 1050, 1],
      [0.07, 1180, 0.7],
      [0.2, 980, 0.9],
      [0.3, 1120, 0.6],
      [0.45, 1010, 0.7],
      [0.55, 1150, 0.45],
      [0.68, 960, 0.5],
      [0.8, 1080, 0.3],
    ),
  },

  claim: { loudness: 0.6, strikes: [{ body: drum, hertz: 118 }] },
  second: { loudness: 0.45, strikes: [{ body: woodblock, hertz: 1040 }] },
  payment: { loudness: 0.35, strikes: line('D6 A5', porcelain, 0.1) },

  win: { loudness: 0.5, strikes: run },
  self_drawn: { loudness: 0.5, strikes: [...line('D4 E4 G4 A4 B4', string(0.68), 0.13, 0.8), ...run] },
  great_win: {
    loudness: 0.55,
    strikes: [
      ...line('D4 E4 G4 A4 B4', string(0.8), 0.1),
      { body: drum, hertz: 118, loudness: 0.8, at: 0.5 },
      ...later(0.5, run),
      ...later(1.15, coins),
    ],
  },
  loss: { loudness: 0.4, strikes: line('A4 E4', string(0.6), 0.32) },
} satisfies Record<string, Sound>;

/**
 * The table uses satisfies instead of a type annotation, so its exact keys survive here; with
 * Record<string, Sound> this would be plain string.
 */
export type EffectName = keyof typeof effects;
