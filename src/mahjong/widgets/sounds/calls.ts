import { anyOf, type Speaker, type Word } from './voices';

/** The word that is called for an action, and the number of its recording. */
export type Call = (who: Speaker, tile: number) => [word: Word, recording: number];

const chow: Call = (who) => ['chi', who === 'male' ? 0 : anyOf(2)];

/** Chows, the pung, and kongs: claimed, from the hand, added. These bits are the same in all games. */
export const usualCalls: Readonly<Partial<Record<number, Call>>> = {
  1: chow,
  2: chow,
  4: chow,
  8: () => ['peng', anyOf(3)],
  16: () => ['gang', 2],
  32: () => ['gang', 0],
  64: () => ['gang', 1],
};
