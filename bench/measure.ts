/** The middle of many runs in milliseconds: one pause of the collector does not count. */
export function medianMs(run: () => unknown, runs = 101): number {
  return median(
    Array.from({ length: runs }, () => {
      const start = performance.now();
      run();
      return performance.now() - start;
    }),
  );
}

export const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1];
