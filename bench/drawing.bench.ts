import { chromium } from 'playwright-core';
import { findChromium } from '../scripts/lib/chromium.mjs';
import { serve } from '../scripts/lib/serve.mjs';

const PAGE = 'bench/drawing/index.html';
/** As the reference beside it, with or without a graphics card. */
const RENDERER = '?renderer=webgl';

/** Less than a thousandth of a frame; a walk over the hidden nodes takes several times as long. */
const UNNOTICED_MS = 0.01;

export default {
  name: 'Drawing a table of 2,000 nodes, 300 of them shown, one moving',
  async run() {
    const server = await serve({ port: 0, quiet: true, pages: [PAGE] });
    const browser = await chromium.launch({ executablePath: findChromium() });
    try {
      const page = await browser.newPage();
      await page.goto(`${server.address}${PAGE}${RENDERER}`);
      await page.waitForFunction(() => 'figures' in window);
      const { reference, table, withHidden } = await page.evaluate(() => window.figures);
      return [
        { label: 'the same 300 sprites by the renderer alone', ms: reference },
        { label: 'the table', ms: table, limit: reference * 1.3 },
        { label: 'with 2,000 more hidden nodes', ms: withHidden, limit: table + UNNOTICED_MS },
      ];
    } finally {
      await browser.close();
      await server.close();
    }
  },
};
