/*
 * Measures the pond page in Chromium with both renderers, at full speed and four times slower.
 * Each of the four combinations gets a page of its own, which is closed before the next one opens,
 * so that they don't compete for the processor. The page measures itself and leaves its figures on
 * `window.rush`; here they are only collected and given their limits.
 */
import { chromium } from 'playwright-core';
import { findChromium } from '../scripts/lib/chromium.mjs';
import { serve } from '../scripts/lib/serve.mjs';

const PAGE = 'bench/fish/index.html';
const MOST_MS = 8;
/** On a phone that is four times slower the pond still moves at full speed. */
const FRAME_MS = 1000 / 60;

export default {
  name: 'A pond with a hundred fish, and four cannons that fire four times a second',
  async run() {
    // Port 0 lets the system choose a free port, which `server.address` then contains.
    const server = await serve({ port: 0, quiet: true, pages: [PAGE] });
    const browser = await chromium.launch({ executablePath: findChromium() });
    try {
      const figures = [];
      for (const renderer of ['canvas', 'webgl']) {
        for (const slower of [1, 4]) {
          const page = await browser.newPage({ viewport: { width: 844, height: 390 }, deviceScaleFactor: 2 });
          const session = await page.context().newCDPSession(page);
          // Set before the page is opened, so that loading and warming up are slowed as well. A
          // rate of 1 changes nothing.
          await session.send('Emulation.setCPUThrottlingRate', { rate: slower });
          await page.goto(`${server.address}${PAGE}?renderer=${renderer}`);
          await page.waitForFunction(() => 'rush' in window);
          // `evaluate` also waits if the value is a promise, so the figures are complete before
          // the page closes.
          const { usual, slow } = await page.evaluate(() => window.rush);
          await page.close();
          const label = slower === 1 ? renderer : `${renderer}, ${slower} times slower`;
          const limit = slower === 1 ? MOST_MS : FRAME_MS;
          figures.push({ label: `${label}, a frame`, ms: usual, limit });
          figures.push({ label: `${label}, one frame in twenty`, ms: slow, limit });
        }
      }
      return figures;
    } finally {
      // Runs after a failed page too; otherwise the browser and the server would outlive the
      // benchmark.
      await browser.close();
      await server.close();
    }
  },
};
