import { onPage, phone } from './onPage';

/** A quarter of a frame at 60 Hz, because phones are up to four times slower than a desktop computer. */
const FRAME_MS = 1000 / 60 / 4;

export default {
  name: 'A finger that slides over a hand of 60 cards',
  run: () =>
    onPage('bench/sliding/index.html', async (open) => {
      const figures = [];
      for (const renderer of ['canvas', 'webgl']) {
        const page = await open(`?try-renderer=${renderer}`, phone);
        await page.waitForFunction(() => 'sliding' in window);
        const { usual, slow } = await page.evaluate(() => window.sliding);
        figures.push({ label: `${renderer}, a frame`, ms: usual, limit: FRAME_MS });
        figures.push({ label: `${renderer}, one frame in twenty`, ms: slow, limit: FRAME_MS });
      }
      return figures;
    }),
};
