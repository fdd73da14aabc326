import { chromium } from 'playwright-core';
import { findChromium } from '../scripts/lib/chromium.mjs';
import { serve } from '../scripts/lib/serve.mjs';

const PAGE = 'bench/sliding/index.html';

/** A quarter of a frame at 60 Hz: phones are up to four times as slow as a desk's computer. */
const FRAME_MS = 1000 / 60 / 4;

export default {
  name: 'A finger that slides over a hand of 60 cards',
  async run() {
    const server = await serve({ port: 0, quiet: true, pages: [PAGE] });
    const browser = await chromium.launch({ executablePath: findChromium() });
    try {
      const figures = [];
      for (const renderer of ['canvas', 'webgl']) {
        const page = await browser.newPage({ viewport: { width: 844, height: 390 }, deviceScaleFactor: 2 });
        await page.goto(`${server.address}${PAGE}?renderer=${renderer}`);
        await page.waitForFunction(() => 'sliding' in window);
        const { usual, slow } = await page.evaluate(() => window.sliding);
        figures.push({ label: `${renderer}, a frame`, ms: usual, limit: FRAME_MS });
        figures.push({ label: `${renderer}, one frame in twenty`, ms: slow, limit: FRAME_MS });
      }
      return figures;
    } finally {
      await browser.close();
      await server.close();
    }
  },
};
