/** Shuffles a list in place. Equal random numbers give an equal order. */
export function random_shuffle<T>(list: T[], random = Math.random) {
  for (let left = list.length; left > 1; left--) {
    const drawn = Math.floor(random() * left);
    [list[drawn], list[left - 1]] = [list[left - 1], list[drawn]];
  }
  return list;
}

/** A shuffled copy of the list. */
export const shuffled = <T>(list: readonly T[], random: () => number) => random_shuffle([...list], random);

/** A number from 0 to n that depends on the clock, so it must not be used for secrets. */
export function rand(n: number) {
  return Math.ceil((((9301 * Date.now() + 49297) % 233280) / 233280) * n);
}
