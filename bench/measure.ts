/** The middle of many runs in milliseconds: one pause of the collector does not count. */
export function medianMs(run: () => unknown, runs = 101): number {
  const times = Array.from({ length: runs }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return times.sort((a, b) => a - b)[runs >> 1];
}
