import { type CDPSession, chromium, type Page } from 'playwright-core';
import { chromiumPath } from '../../scripts/lib/chromium.mjs';
import { Player } from '../../tests/browser/Player';
import { type LongestWork, longestWork } from './longestWork';

export interface Wait {
  /** Milliseconds from the touch until the page showed what it led to. */
  answer: number;
  /** The most that the page computed in one go until it had come to rest. */
  frame: number;
}

declare global {
  interface Window {
    /** When the page showed what the last touch led to, in milliseconds after it. */
    answer: Promise<number>;
  }
}

/** By then whatever a touch has started is over. */
const REST_MS = 1500;

/** Visitors give up after so long a wait. */
const MOST_MS = 60_000;

/** Bytes a second on a bad day in the country, and the milliseconds there and back. */
const thinLine = { bytes: 1_600_000 / 8, latency: 150 };

/** Files that no phone fetches: it has a graphics card, and no hook for tests. */
const notForPhones = /canvas(Renderer|Utils)|testHook/;

/** A player on a slow phone, who measures how long everything takes. */
export class Visitor extends Player {
  /** What has come over the line so far. */
  bytes = 0;

  private constructor(
    page: Page,
    private readonly session: CDPSession,
  ) {
    super(page);
    page.on('requestfinished', async (request) => {
      if (notForPhones.test(request.url())) return;
      const { responseHeadersSize, responseBodySize } = await request.sizes();
      this.bytes += responseHeadersSize + responseBodySize;
    });
  }

  static async come(slower: number, hasThinLine = false) {
    const browser = await chromium.launch({ executablePath: chromiumPath() });
    const page = await browser.newPage({
      viewport: { width: 844, height: 390 },
      deviceScaleFactor: 2,
      hasTouch: true,
      isMobile: true,
    });
    const session = await page.context().newCDPSession(page);
    await session.send('Network.enable');
    await session.send('Emulation.setCPUThrottlingRate', { rate: slower });
    const { bytes, latency } = thinLine;
    const line = { offline: false, latency, downloadThroughput: bytes, uploadThroughput: bytes };
    if (hasThinLine) await session.send('Network.emulateNetworkConditions', line);
    return new Visitor(page, session);
  }

  leave() {
    return this.page.context().browser()!.close();
  }

  /** Opens the page, or opens it again. */
  async arrive(address: string): Promise<Wait> {
    return this.wait(address, async () => {
      const start = performance.now();
      await this.page.goto(`${address}?try-renderer=canvas`);
      await this.page.waitForSelector('html[data-scene]', { state: 'attached' });
      return performance.now() - start;
    });
  }

  /** Touches a node, or a text, or the key that leads back, and waits for the scene that comes then, if one does. */
  async touch(what: string, scene = ''): Promise<Wait> {
    const find = (what: string) =>
      what.includes('/') ? window.engineHook.placeToTouch(what) : window.engineHook.placeOfText(what);
    const place = what === 'Escape' ? null : await this.until(`${what} to touch`, find, what);
    await this.page.evaluate(awaitAnswer, scene);
    return this.wait(`${what} ${scene}`, async () => {
      // Asked before the touch, because asking takes a slow page its time.
      const answer = this.page.evaluate(() => window.answer);
      if (place) await this.page.touchscreen.tap(place.x, place.y);
      else await this.page.keyboard.press(what);
      return answer;
    });
  }

  private async wait(what: string, act: () => Promise<number>): Promise<Wait> {
    const timer = setTimeout(() => this.giveUp(what), MOST_MS);
    const work: LongestWork = await longestWork(this.session);
    const answer = await act();
    await new Promise((resolve) => setTimeout(resolve, REST_MS));
    const frame = await work.end();
    clearTimeout(timer);
    return { answer, frame };
  }

  /** Ends whatever is still awaited of the page, too. */
  private async giveUp(what: string) {
    console.error(`Waited in vain for an answer to ${what}.`);
    await this.leave();
  }
}

/** Runs on the page, before the touch. */
function awaitAnswer(scene: string) {
  const { stage, engine } = window.engineHook;
  let touched = 0;
  let drawn = 0;
  const note = () => {
    touched = performance.now();
    drawn = engine.view.drawn;
  };
  for (const type of ['pointerup', 'keydown']) addEventListener(type, note, { capture: true, once: true });
  let isThere = scene === '';
  const arrive = (name: string) => {
    if (name !== scene) return;
    isThere = true;
    // It is to be drawn, too.
    drawn = engine.view.drawn;
  };
  if (scene) stage.events.on('scene', arrive, arrive);
  window.answer = new Promise((resolve) => {
    const look = () => {
      if (!touched || !isThere || engine.view.drawn === drawn) return requestAnimationFrame(look);
      stage.events.off('scene', arrive, arrive);
      // As soon as this frame is on the screen. The next one may come before a timer's turn.
      const end = () => resolve(performance.now() - touched);
      setTimeout(end);
      requestAnimationFrame(end);
    };
    look();
  });
}
