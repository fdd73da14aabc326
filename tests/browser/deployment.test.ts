/*
 * Builds the client and serves it from a small web server of its own, to see how it fares with a
 * browser's cache, with damaged files and under a strict content policy. `deploy` returns the
 * address together with the live records `asked` and `broken`, through which a test sees the
 * requests and decides which files come short. The tests open their pages through `newPage`;
 * browser and server are closed when the test finishes.
 */
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { build } from 'vite';
import { expect, inject, onTestFinished, test, vi } from 'vitest';
import { Player } from './driver';
import { agree, byAccount, serverOfItsOwn } from './visits';

const types: Record<string, string> = {
  html: 'text/html',
  js: 'text/javascript',
  css: 'text/css',
  json: 'application/json',
  png: 'image/png',
};
const monthAgo = new Date(Date.now() - 30 * 24 * 3600_000).toUTCString();

/** What careful sites allow their pages. */
const policy =
  "default-src 'self'; img-src 'self' data: blob:; connect-src 'self' ws: wss:; frame-src 'self' ccjs: weixin:";

/** The built client in a folder of a plain web server, which only tells that each file is a month old. */
async function deploy(rules = {}, mode = 'production') {
  const outDir = await mkdtemp(join(tmpdir(), 'deployment-'));
  // The variable is set just for the build that follows, and put back before the server starts.
  vi.stubEnv('NODE_ENV', mode);
  await build({ logLevel: 'error', build: { outDir } });
  vi.unstubAllEnvs();
  const asked: string[] = [];
  /** The beginning of a file's name, and how much of that file is sent, to be kept for a year. */
  const broken = new Map<string, number>();
  const server = createServer(async ({ url = '', headers }, response) => {
    // `/games/settings.json?1` becomes `settings.json`, and the bare `/games/` becomes
    // `index.html`.
    const name = url.replace(/^\/games\/|\?.*/g, '') || 'index.html';
    asked.push(name);
    // What a browser has kept is as new.
    if (headers['if-modified-since']) return response.writeHead(304).end();
    const content = await readFile(join(outDir, name)).catch(() => null);
    if (!content) return response.writeHead(404).end();
    // Only scripts with a dash in their name can be cut short: `assets/render-x1.js` is looked up
    // as `render`.
    const share = broken.get(/(\w+)-[^/]*\.js$/.exec(name)?.[1] ?? '');
    const keeping =
      share === undefined ? { 'last-modified': monthAgo, ...rules } : { 'cache-control': 'max-age=31536000' };
    response.writeHead(200, { 'content-type': types[name.split('.').pop()!], ...keeping });
    // With `??` a share of 0 stays 0 and sends an empty file; 0.5 sends the first half, and no
    // entry sends the whole.
    response.end(content.subarray(0, (share ?? 1) * content.length));
  });
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  onTestFinished(async () => {
    server.closeAllConnections();
    server.close();
    await rm(outDir, { recursive: true });
  });
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/games/`,
    asked,
    broken,
    write: (settings: object) => writeFile(join(outDir, 'settings.json'), JSON.stringify(settings)),
  };
}

async function newPage(options = {}) {
  const browser = await chromium.connect(inject('browser'));
  onTestFinished(() => browser.close());
  return browser.newPage(options);
}

const visit = async (page: Page, address: string) => {
  await page.goto(address);
  await page.waitForSelector('html[data-scene]', { state: 'attached' });
};

test('settings that change between two visits hold at the second one, and each visit asks once', async () => {
  const site = await deploy();
  const page = await newPage();
  // The scene sets it a frame after it has come.
  const hasTitle = (name: string) => expect.poll(() => page.title()).toBe(name);
  await site.write({ edition: 298 });
  await visit(page, site.address);
  await hasTitle('Olbrek');
  await site.write({ edition: 299 });
  // Leaves the client but keeps the browser and its cache, so the second visit is a real new load.
  await page.goto('about:blank');
  await visit(page, site.address);
  await hasTitle('Tarnis');
  expect(site.asked.filter((name) => name === 'settings.json')).toHaveLength(2);
  // The client's own files are kept.
  const files = site.asked.filter((name) => name.endsWith('.js'));
  // No script may be asked for twice over the two visits.
  expect(files).toEqual([...new Set(files)]);
});

test.each([
  ['index', 0.5],
  ['index', 0],
  ['render', 0.5],
  ['render', 0],
  ['canvasRenderer', 0.5],
])(
  '%s: a file of which only %f has come is had anew at a touch, though the browser keeps it',
  async (name, share) => {
    const site = await deploy();
    const page = await newPage();
    site.broken.set(name, share);
    await page.goto(site.address);
    const text = page.getByText('加载失败');
    await text.waitFor();
    // The site is mended before the touch, but the browser may still keep the short file for a
    // year, so the touch must get past its cache.
    site.broken.clear();
    await text.click();
    await page.waitForSelector('html[data-scene]', { state: 'attached' });
  },
);

test.each(['webgl', 'canvas'])('%s: a site may forbid all code but its own files', async (renderer) => {
  const site = await deploy({ 'content-security-policy': policy });
  const page = await newPage();
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  await visit(page, `${site.address}?try-renderer=${renderer}`);
  expect(errors).toEqual([]);
});

test('an empty file of the lobby is told, and had anew, too', async () => {
  const site = await deploy({}, 'development');
  const { settings } = await serverOfItsOwn();
  // The site gets the settings of a running test server, so that the built client can sign in
  // there.
  await site.write(settings);
  site.broken.set('afterLogon', 0);
  const page = await newPage({ hasTouch: true });
  const player = new Player(page);
  await visit(page, site.address);
  await agree(player);
  await byAccount(player, '123456');
  await player.sees('加载失败');
  site.broken.clear();
  // The wait for `load` starts before the press, or a quick reload could be missed.
  await Promise.all([page.waitForEvent('load'), player.press('确定')]);
  await player.isIn('LobbyScene');
});
