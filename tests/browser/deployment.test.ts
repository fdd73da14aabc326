import { createReadStream } from 'node:fs';
import { mkdtemp, rm, stat, writeFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { build } from 'vite';
import { expect, inject, onTestFinished, test, vi } from 'vitest';

const types: Record<string, string> = { html: 'text/html', js: 'text/javascript', css: 'text/css' };
const monthAgo = new Date(Date.now() - 30 * 24 * 3600_000).toUTCString();

/** The built client in a folder of a plain web server, which only tells that each file is a month old. */
async function deploy() {
  const outDir = await mkdtemp(join(tmpdir(), 'deployment-'));
  vi.stubEnv('NODE_ENV', 'production');
  await build({ logLevel: 'error', build: { outDir } });
  vi.unstubAllEnvs();
  const asked: string[] = [];
  const server = createServer(async ({ url = '', headers }, response) => {
    const name = url.replace(/^\/games\/|\?.*/g, '') || 'index.html';
    asked.push(name);
    // What a browser has kept is as new.
    if (headers['if-modified-since']) return response.writeHead(304).end();
    const file = join(outDir, name);
    const isThere = await stat(file).then(
      () => true,
      () => false,
    );
    if (!isThere) return response.writeHead(404).end();
    const type = types[name.split('.').pop()!] ?? 'application/octet-stream';
    response.writeHead(200, { 'content-type': type, 'last-modified': monthAgo });
    createReadStream(file).pipe(response);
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
    write: (settings: object) => writeFile(join(outDir, 'settings.json'), JSON.stringify(settings)),
  };
}

const visit = async (page: Page, address: string) => {
  await page.goto(address);
  await page.waitForSelector('html[data-scene]', { state: 'attached' });
  return page.title();
};

test('settings that change between two visits hold at the second one, and each visit asks once', async () => {
  const site = await deploy();
  const browser = await chromium.connect(inject('browser'));
  onTestFinished(() => browser.close());
  const page = await browser.newPage();
  await site.write({ edition: 298 });
  expect(await visit(page, site.address)).toBe('Olbrek');
  await site.write({ edition: 299 });
  await page.goto('about:blank');
  expect(await visit(page, site.address)).toBe('Tarnis');
  expect(site.asked.filter((name) => name === 'settings.json')).toHaveLength(2);
  // The client's own files are kept.
  const files = site.asked.filter((name) => name.endsWith('.js'));
  expect(files).toEqual([...new Set(files)]);
});
