import { brush, drum, porcelain, woodblock } from '../art/sounds/bodies';
import { line } from '../art/sounds/notes';
import type { Sound } from '../engine';

/** The sounds of the fish table. Shots are soft, because there are many of them. */
export const recipes = {
  fireNormal: {
    loudness: 0.14,
    strikes: [{ body: woodblock, hertz: 420 }, { body: brush(900, 0.01, 0.09) }],
  },
  fireSuper: { loudness: 0.2, strikes: [{ body: drum, hertz: 190 }, { body: brush(700, 0.01, 0.14) }] },
  net: { loudness: 0.08, strikes: [{ body: brush(1600, 0.02, 0.16) }] },
  /** A treasure comes out of the water. */
  lampBegin: { loudness: 0.3, strikes: line('D5 E5 A5 B5 D6', porcelain, 0.07) },
  warming: {
    loudness: 0.6,
    strikes: [0, 0.5, 1, 1.5, 2].map((at) => ({ body: drum, hertz: 74, at, loudness: 0.6 + at / 5 })),
  },
  die1: { loudness: 0.4, strikes: line('E6 D6 B5 A5 E5 D5', porcelain, 0.09) },
  die2: { loudness: 0.4, strikes: line('D5 A5 D6 A6', porcelain, 0.12) },
  die3: { loudness: 0.4, strikes: line('A5 E6 A5 E6 A6', porcelain, 0.1) },
} satisfies Record<string, Sound>;
