import type { Page } from 'playwright-core';
import { median } from '../measure';

/** What the machine takes for new memory, whatever is painted there. Some are ten times slower at it than phones. */
export const freshMegabyte = async (page: Page) =>
  median(
    await page.evaluate(() =>
      Array.from({ length: 21 }, () => {
        const canvas = document.createElement('canvas');
        [canvas.width, canvas.height] = [512, 512];
        const start = performance.now();
        const brush = canvas.getContext('2d', { willReadFrequently: true })!;
        brush.fillRect(0, 0, 512, 512);
        brush.getImageData(0, 0, 1, 1);
        return performance.now() - start;
      }),
    ),
  );
