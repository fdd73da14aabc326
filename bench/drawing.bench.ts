import { onPage } from './onPage';

/** Both sides draw with the same renderer, with or without a graphics card. */
const RENDERER = '?try-renderer=webgl';

/** Less than a thousandth of a frame. Visiting the hidden nodes would take several times as long. */
const UNNOTICED_MS = 0.01;

export default {
  name: 'Drawing a table of 2,000 nodes, 300 of them shown, one moving',
  run: () =>
    onPage('bench/drawing/index.html', async (open) => {
      const page = await open(RENDERER);
      await page.waitForFunction(() => 'figures' in window);
      const { reference, table, withHidden } = await page.evaluate(() => window.figures);
      return [
        { label: 'the same 300 sprites by the renderer alone', ms: reference },
        { label: 'the table', ms: table, limit: reference * 1.3 },
        { label: 'with 2,000 more hidden nodes', ms: withHidden, limit: table + UNNOTICED_MS },
      ];
    }),
};
