import type { CDPSession } from 'playwright-core';
import type { Game } from './arcade/page';
import { type Open, onPage, phone } from './onPage';

const MOST_MS = 8;
/** Time for a frame at 60 Hz, which a phone four times slower than this machine has to keep, too. */
const FRAME_MS = 1000 / 60;

const games: [Game, label: string][] = [
  ['fish', 'a hundred fish and four cannons'],
  ['hammer', 'three mallets'],
  ['capsules', 'fifteen balls'],
];

/** Seconds for which the page's thread has run scripts. Other work on the machine is not counted. */
async function scriptSeconds(session: CDPSession) {
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const { metrics } = await session.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'ScriptDuration')!.value;
}

/** Measures a game on a phone that is `slower` times slower than this machine. */
async function measure(open: Open, game: Game, renderer: string, slower: number) {
  const page = await open(`?game=${game}&try-renderer=${renderer}`, phone, slower);
  const session = await page.context().newCDPSession(page);
  const isWarm = () => performance.getEntriesByName('warm').length > 0;
  await page.waitForFunction(isWarm, null, { timeout: 0 });
  const before = await scriptSeconds(session);
  const { frames, usual, slow } = await page.evaluate(() => window.rush);
  const mean = (1000 * ((await scriptSeconds(session)) - before)) / frames;
  await page.close();
  const limit = slower === 1 ? MOST_MS : FRAME_MS;
  return [
    { label: 'a frame', ms: usual, limit },
    { label: 'one frame in twenty', ms: slow, limit },
    ...(slower === 1 ? [{ label: 'processor time', ms: mean, limit }] : []),
  ];
}

export default {
  name: 'Arcade games in a rush',
  run: () =>
    onPage('bench/arcade/index.html', async (open) => {
      const figures = [];
      for (const [game, label] of games) {
        for (const renderer of ['canvas', 'webgl']) {
          for (const slower of [1, 4]) {
            const name = `${label}, ${renderer}${slower === 1 ? '' : `, ${slower} times slower`}`;
            for (const figure of await measure(open, game, renderer, slower))
              figures.push({ ...figure, label: `${name}, ${figure.label}` });
          }
        }
      }
      return figures;
    }),
};
