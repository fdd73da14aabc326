/** Random numbers from 0 to 1, the same for the same seed, so that a failure can be repeated. */
export const seededRandom = (seed: number) => () => (seed = (seed * 16807) % 2147483647) / 2147483647;

/** The same as whole numbers below a bound. */
export function dice(seed: number) {
  const random = seededRandom(seed);
  return (bound: number) => Math.floor(random() * bound);
}
