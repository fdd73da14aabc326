/*
 * Checks the page's first load in a Chromium that is connected to, not launched, here. The first
 * test makes a production build in a temporary directory, serves it and adds up the gzipped size
 * of the files fetched up to the first scene. The others load an address handed in from outside
 * and hold back or abort files by URL pattern. In each test the attribute data-scene on the html
 * element is the sign that a scene stands.
 */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Response } from 'playwright-core';
import { build, preview } from 'vite';
import { expect, inject, onTestFinished, test, vi } from 'vitest';

test('page, engine and first screen are a small download', async () => {
  const outDir = await mkdtemp(join(tmpdir(), 'first-download-'));
  // Has to come before the build: Vitest sets NODE_ENV to test by default, and Vite would carry
  // that value into the bundle.
  vi.stubEnv('NODE_ENV', 'production');
  await build({ logLevel: 'error', build: { outDir } });
  const server = await preview({
    logLevel: 'error',
    build: { outDir },
    preview: { port: 0, host: '127.0.0.1' },
  });
  const browser = await chromium.connect(inject('browser'));
  onTestFinished(async () => {
    vi.unstubAllEnvs();
    await browser.close();
    await server.close();
    await rm(outDir, { recursive: true });
  });

  const page = await browser.newPage();
  const responses: Response[] = [];
  // Must be attached before goto, because the page's own document has to be responses[0], which is
  // read below.
  page.on('response', (response) => responses.push(response));
  await page.goto(server.resolvedUrls!.local[0]);
  await page.waitForSelector('html[data-scene]', { state: 'attached' });
  const sizes: Record<string, number> = {};
  // The lobby's files, which are fetched when the first screen stands.
  const later = /<template id="ahead">.*<\/template>/s.exec(await responses[0].text())![0];
  // Loops over a copy, as the listener can still push into the array while a body is awaited.
  for (const response of [...responses]) {
    const { pathname } = new URL(response.url());
    if (!later.includes(pathname)) sizes[pathname] = gzipSync(await response.body()).length / 1000;
  }
  const total = Object.values(sizes).reduce((sum, size) => sum + size, 0);
  // Without this, a run that measured nothing would total 0 and pass the limit.
  expect(Object.keys(sizes).length).toBeGreaterThan(2);
  expect(Object.keys(sizes).filter((path) => path.includes('testHook'))).toEqual([]);
  expect(total, JSON.stringify(sizes, null, 2)).toBeLessThan(300);
});

test('a ring turns until the first scene is there', async () => {
  const browser = await chromium.connect(inject('browser'));
  onTestFinished(() => browser.close());
  const page = await browser.newPage();
  let send = () => {};
  // The executor runs at once, so send is the real resolver before the route can ask for it.
  const isDue = new Promise<void>((resolve) => (send = resolve));
  await page.route('**/assets/render-*.js', async (route) => {
    await isDue;
    await route.continue();
  });
  // By default goto waits for the load event, which the held file can delay, while send() is only
  // called further down.
  await page.goto(inject('address'), { waitUntil: 'commit' });
  const ring = page.locator('body > i');
  await ring.waitFor();
  send();
  await page.waitForSelector('html[data-scene]', { state: 'attached' });
  expect(await ring.isVisible()).toBe(false);
});

test.each(['index-*.js', 'render-*.js', 'canvasRenderer-*.js', '*'])(
  'without its files "%s" the page says so, and tries again at a touch anywhere',
  async (name) => {
    const browser = await chromium.connect(inject('browser'));
    onTestFinished(() => browser.close());
    const page = await browser.newPage();
    const file = `**/assets/${name}`;
    await page.route(file, (route) => route.abort());
    await page.goto(inject('address'));
    await page.getByText('加载失败').waitFor();
    // The block has to go before the click, or the new attempt would fail like the first.
    await page.unroute(file);
    await page.mouse.click(400, 400);
    await page.waitForSelector('html[data-scene]', { state: 'attached' });
  },
);

test('without its stylesheet the page shows the same', async () => {
  const browser = await chromium.connect(inject('browser'));
  onTestFinished(() => browser.close());
  const page = await browser.newPage();
  await page.route('**/*.css', (route) => route.abort());
  await page.goto(inject('address'));
  await page.waitForSelector('html[data-scene]', { state: 'attached' });
  const { width, height } = page.viewportSize()!;
  expect(await page.locator('canvas').boundingBox()).toEqual({ x: 0, y: 0, width, height });
});
