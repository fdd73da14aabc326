import { type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { expect, inject, onTestFinished } from 'vitest';
import type { TestHook } from '../../src/engine/render/testHook';

declare global {
  interface Window {
    engineHook: TestHook;
  }
}

/** A phone that lies on its side. */
const phone = { viewport: { width: 844, height: 390 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true };

interface Surroundings {
  /** In place of the deployment's own. */
  settings?: object;
  /** An error that the test causes. */
  expected?: RegExp;
}

/** Opens a page of the project and gives the hands and eyes of its player. An error on the page fails the test. */
export async function open(
  path: string,
  options: BrowserContextOptions = phone,
  { settings, expected }: Surroundings = {},
) {
  const browser = await chromium.connect(inject('browser'));
  const page = await browser.newPage(options);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error.stack)));
  page.on('console', (message) => {
    if (message.type() === 'error' && !expected?.test(message.text())) errors.push(message.text());
  });
  if (settings) await page.route('**/settings.json', (route) => route.fulfill({ json: settings }));
  onTestFinished(async () => {
    await browser.close();
    expect(errors).toEqual([]);
  });
  await page.goto(inject('address') + path);
  await page.waitForSelector('html[data-scene]', { state: 'attached' });
  return new Player(page);
}

/** Opens an entry of the gallery. Drawing without the graphics card is faster where there is none. */
export const openEntry = (name: string, options?: BrowserContextOptions, renderer = 'canvas') =>
  open(`gallery.html?entry=${encodeURIComponent(name)}&renderer=${renderer}`, options);

export class Player {
  constructor(readonly page: Page) {}

  async tap(path: string): Promise<void> {
    const { x, y } = await this.placeOf(path);
    await this.page.touchscreen.tap(x, y);
  }

  /** Taps what bears that text, as soon as it is wholly there. */
  async press(text: string, path = ''): Promise<void> {
    const place = await this.page.waitForFunction(
      ([text, path]) => window.engineHook.placeOfText(text, path),
      [text, path] as const,
    );
    const { x, y } = (await place.jsonValue())!;
    await this.page.touchscreen.tap(x, y);
  }

  /** Writes in place of what a box holds. */
  async write(path: string, text: string): Promise<void> {
    await this.tap(path);
    await this.page.keyboard.press('ControlOrMeta+A');
    await this.page.keyboard.type(text);
  }

  isShown(path: string): Promise<boolean> {
    return this.page.evaluate((path) => window.engineHook.stage.find(path)?.activeInHierarchy === true, path);
  }

  texts(path = ''): Promise<string[]> {
    return this.page.evaluate((path) => window.engineHook.texts(path), path);
  }

  /** Lets time pass on the stage, which stands still from then on. */
  step(seconds: number, frames = 1): Promise<void> {
    return this.page.evaluate(
      ([seconds, frames]) => window.engineHook.step(seconds!, frames),
      [seconds, frames],
    );
  }

  census(): Promise<ReturnType<TestHook['census']>> {
    return this.page.evaluate(() => window.engineHook.census());
  }

  /** Colours as `#rrggbb`: each in the middle of a node, `dx` and `dy` CSS pixels beside it. */
  async colours(points: readonly (readonly [path: string, dx: number, dy: number])[]): Promise<string[]> {
    const places = [];
    for (const [path, dx, dy] of points) {
      const { x, y } = await this.placeOf(path);
      places.push([x + dx, y + dy] as const);
    }
    const photo = await this.page.screenshot({ scale: 'css' });
    return this.page.evaluate(
      async ([png, places]) => {
        const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${png}`)).blob());
        const brush = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
        brush.drawImage(image, 0, 0);
        return places.map(([x, y]) => {
          const [r, g, b] = brush.getImageData(x, y, 1, 1).data;
          return `#${((r! << 16) | (g! << 8) | b!).toString(16).padStart(6, '0')}`;
        });
      },
      [photo.toString('base64'), places] as const,
    );
  }

  async colourAt(path: string, dx = 0, dy = 0): Promise<string> {
    const [colour] = await this.colours([[path, dx, dy]]);
    return colour!;
  }

  private placeOf(path: string): Promise<{ x: number; y: number }> {
    return this.page.evaluate((path) => window.engineHook.place(path), path);
  }
}
