// Takes a picture of a gallery entry, or of the game itself:
//   node scripts/photo.mjs <entry | /> [width x height] <file.png>
import { chromium } from 'playwright-core';
import { findChromium } from './lib/chromium.mjs';
import { serve } from './lib/serve.mjs';

const [entry, ...rest] = process.argv.slice(2);
const file = rest.pop();
const [width, height] = (rest[0] ?? '1280x720').split('x').map(Number);
if (!entry || !file || !height) {
  console.error('node scripts/photo.mjs <entry | /> [1280x720] <file.png>');
  process.exit(1);
}

const server = await serve({ port: 0, test: true });
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width, height } });
page.on('console', (message) => message.type() !== 'debug' && console.log(message.text()));
page.on('pageerror', (error) => console.log(error.stack));
const path = entry === '/' ? '?' : `gallery.html?entry=${encodeURIComponent(entry)}&`;
await page.goto(`${server.address}${path}renderer=canvas`);
await page.waitForSelector('[data-scene]', { state: 'attached', timeout: 20_000 });
await page.waitForTimeout(300);
await page.screenshot({ path: file });
await browser.close();
await server.close();
