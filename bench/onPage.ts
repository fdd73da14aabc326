import { type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { chromiumPath } from '../scripts/lib/chromium.mjs';
import { serve } from '../scripts/lib/serve.mjs';

/** A phone held sideways, with its size and pixel ratio. */
export const phone: BrowserContextOptions = { viewport: { width: 844, height: 390 }, deviceScaleFactor: 2 };

/** Opens the page in a new window, on a processor that is `slower` times slower than this one. */
export type Open = (query: string, options?: BrowserContextOptions, slower?: number) => Promise<Page>;

/** Serves a page and lets `measure` open it. The server ends with the measurement. */
export async function onPage<T>(path: string, measure: (open: Open) => Promise<T>) {
  const server = await serve({ port: 0, quiet: true, pages: [path] });
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  try {
    return await measure(async (query, options, slower = 1) => {
      const page = await browser.newPage(options);
      const session = await page.context().newCDPSession(page);
      await session.send('Emulation.setCPUThrottlingRate', { rate: slower });
      await page.goto(`${server.address}${path}${query}`);
      return page;
    });
  } finally {
    await browser.close();
    await server.close();
  }
}
