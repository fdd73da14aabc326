import type { Combo } from './combo';

/** Of several lines the longest after the first, and of equal ones the earliest. */
export function longestAfterFirst([first, ...others]: readonly Combo[]): Combo | undefined {
  const longest = Math.max(...others.map(({ cards }) => cards.length));
  return others.find(({ cards }) => cards.length === longest) ?? first;
}
