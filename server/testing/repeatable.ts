/** Random numbers from 0 to 1, the same ones for the same seed. */
export const repeatable = (seed: number) => () => (seed = (seed * 16807) % 2147483647) / 2147483647;
