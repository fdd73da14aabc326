/** The median of many runs in milliseconds, which a single pause for garbage collection does not change. */
export function medianMs(run: () => unknown, runs = 101) {
  return median(
    Array.from({ length: runs }, () => {
      const start = performance.now();
      run();
      return performance.now() - start;
    }),
  );
}

export const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1];
