import type { Combo } from './combo';

/**
 * The longest line after the first, the earliest if there are several; the first line if it is the only one.
 */
export function longestAfterFirst([first, ...others]: readonly Combo[]): Combo | undefined {
  const longest = Math.max(...others.map(({ cards }) => cards.length));
  return others.find(({ cards }) => cards.length === longest) ?? first;
}
