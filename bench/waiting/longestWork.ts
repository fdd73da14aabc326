import type { CDPSession } from 'playwright-core';

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Microseconds by the wall's clock and by the thread's own, which some systems don't have. */
  dur?: number;
  tdur?: number;
  args: { name?: string };
}

export interface LongestWork {
  /** The milliseconds of the longest piece of work since the beginning. */
  end(): Promise<number>;
}

/** Watches for how long the page's thread works in one go. Other work on the machine does not count. */
export async function longestWork(session: CDPSession): Promise<LongestWork> {
  const events: TraceEvent[] = [];
  const collect = ({ value }: { value: object[] }) => events.push(...(value as TraceEvent[]));
  session.on('Tracing.dataCollected', collect);
  await session.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['toplevel'] },
  });
  return {
    async end() {
      const isComplete = new Promise((resolve) => session.once('Tracing.tracingComplete', resolve));
      await session.send('Tracing.end');
      await isComplete;
      session.off('Tracing.dataCollected', collect);
      const threadOf = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
      const pages = new Set(events.filter(({ args }) => args.name === 'CrRendererMain').map(threadOf));
      const tasks = events.filter((one) => one.name.endsWith('::RunTask') && pages.has(threadOf(one)));
      return Math.max(0, ...tasks.map(({ dur = 0, tdur = dur }) => tdur / 1000));
    },
  };
}
