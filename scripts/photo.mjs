// Takes a picture of a gallery entry, one second after it was opened:
//   node scripts/photo.mjs <entry> [<width>x<height>[@<pixel ratio>]] <file.png>
import { chromium } from 'playwright-core';
import { chromiumPath } from './lib/chromium.mjs';
import { serve } from './lib/serve.mjs';

const [entry, ...rest] = process.argv.slice(2);
/**
 * The file is taken off the end first, so what remains is the optional size.
 */
const file = rest.pop();
/**
 * `1280x720@2` gives 1280, 720 and 2; without `@` the ratio is 1.
 */
const [width, height, deviceScaleFactor = 1] = (rest[0] ?? '1280x720').split(/[x@]/).map(Number);
// A size without a readable height ends up here as well.
if (!entry || !file || !height) {
  console.error('node scripts/photo.mjs <entry> [1280x720[@2]] <file.png>');
  process.exit(1);
}

/**
 * Port 0 lets the system choose a free one, and only the gallery is built.
 */
const server = await serve({ port: 0, quiet: true, pages: ['gallery.html'] });
const browser = await chromium.launch({ executablePath: chromiumPath() });
const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor });
page.on('console', (message) => message.type() !== 'debug' && console.log(message.text()));
/**
 * Set up before the page opens, so that an error while it loads ends the wait below at once
 * instead of at its timeout.
 */
const broken = new Promise((_, reject) => page.on('pageerror', reject));
await page.goto(`${server.address}gallery.html?entry=${encodeURIComponent(entry)}&try-renderer=canvas`);
await Promise.race([page.waitForSelector('[data-scene]', { state: 'attached' }), broken]);
await page.evaluate(() => window.engineHook.step(1, 30));
await page.screenshot({ path: file });
await browser.close();
await server.close();
