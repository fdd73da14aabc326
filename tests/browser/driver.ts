import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { expect, inject, onTestFinished } from 'vitest';
import { Player } from './Player';

export { Player };

/** A phone held sideways. */
const phone = { viewport: { width: 844, height: 390 }, deviceScaleFactor: 1, hasTouch: true, isMobile: true };

interface Surroundings {
  /** One of the test's own. The others share theirs. */
  browser?: Browser;
  /** Another page of the browser, which this one shares its store with. */
  beside?: Page;
  /** Replaces the settings of the deployment. */
  settings?: object;
  /** An error that the test causes on purpose. */
  expected?: RegExp;
  /** Changes the page before it is opened. */
  prepare?(page: Page): Promise<unknown>;
}

/** Opens a page of the project for a player. Any error on the page fails the test. */
export async function open(
  path: string,
  options: BrowserContextOptions = phone,
  { browser, beside, settings, expected, prepare }: Surroundings = {},
) {
  browser ??= await chromium.connect(inject('browser'));
  const context = beside?.context() ?? (await browser.newContext(options));
  const page = await context.newPage();
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error.stack)));
  page.on('console', (message) => {
    if (message.type() === 'error' && !expected?.test(message.text())) errors.push(message.text());
  });
  await page.addInitScript(holdLines);
  await prepare?.(page);
  if (settings) await page.route('**/settings.json', (route) => route.fulfill({ json: settings }));
  onTestFinished(async () => {
    await browser.close();
    expect(errors).toEqual([]);
  });
  await page.goto(inject('address') + path);
  await page.waitForSelector('html[data-scene]', { state: 'attached' });
  return new Player(page);
}

/** Opens an entry of the gallery. The canvas renderer is faster on machines without a graphics card. */
export const openEntry = (name: string, options?: BrowserContextOptions, renderer = 'canvas') =>
  open(`gallery.html?entry=${encodeURIComponent(name)}&try-renderer=${renderer}`, options);

/**
 * Runs on the page before its own code, and keeps its connections: tests can cut the newest open one, and
 * wait for new ones.
 */
function holdLines() {
  const lines: WebSocket[] = [];
  window.WebSocket = class extends WebSocket {
    constructor(url: string | URL, protocols?: string | string[]) {
      super(url, protocols);
      lines.push(this);
    }
  };
  window.cutLine = () => lines.findLast(({ readyState }) => readyState === WebSocket.OPEN)!.close();
  window.linesAreOpen = async () => {
    const isOpening = () => lines.some(({ readyState }) => readyState === WebSocket.CONNECTING);
    for (const end = Date.now() + 2000; isOpening() && Date.now() < end; ) {
      await new Promise((resolve) => setTimeout(resolve, 5));
    }
  };
}
