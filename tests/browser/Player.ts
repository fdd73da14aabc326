import type { Page } from 'playwright-core';
import type { TestHook } from '../../src/engine/render/testHook';

declare global {
  interface Window {
    engineHook: TestHook;
    cutLine(): void;
    linesAreOpen(): Promise<void>;
  }
}

/** The least looks and the least time before a player gives up waiting; a busy machine needs more time. */
const patience = { looks: 200, milliseconds: 20_000 };

/** A player before a page, who touches and reads it. */
export class Player {
  /** Lets a moment pass between two looks. Tests with a server of their own also let its time pass. */
  pass = (): Promise<unknown> => this.page.evaluate(() => new Promise(requestAnimationFrame));

  constructor(readonly page: Page) {}

  /** Taps a node as soon as it can be touched and stands still. */
  async tap(path: string) {
    const find = (path: string) => window.engineHook.placeToTouch(path);
    const { x, y } = await this.until(`${path} to touch`, find, path);
    await this.page.touchscreen.tap(x, y);
  }

  /** Taps the node with that text as soon as it is fully shown. */
  async press(text: string, path = '') {
    const find = ([text, path]: [string, string]) => window.engineHook.placeOfText(text, path);
    const { x, y } = await this.until(`"${text}" to press`, find, [text, path]);
    await this.page.touchscreen.tap(x, y);
  }

  /** Waits until the text is shown, maybe as a part of another one. */
  async sees(text: string | RegExp) {
    const read = (text: string | RegExp) =>
      window.engineHook
        .texts()
        .some((one) => (typeof text === 'string' ? one.includes(text) : text.test(one)));
    await this.until(`"${text}"`, read, text);
  }

  /** Waits for a scene. */
  async isIn(scene: string) {
    await this.until(scene, (scene) => window.engineHook.stage.sceneName === scene, scene);
  }

  /** Waits until a node is shown, or hidden if `wanted` is false. */
  async shows(path: string, wanted = true) {
    const isSo = ([path, wanted]: [string, boolean]) =>
      (window.engineHook.stage.find(path)?.activeInHierarchy === true) === wanted;
    await this.until(`${path} to be ${wanted ? 'shown' : 'gone'}`, isSo, [path, wanted]);
  }

  /** Looks at the page while time passes, until `look` finds something. */
  async until<A, T>(what: string, look: (arg: A) => T, arg: A) {
    let obstacle: unknown = '';
    const end = Date.now() + patience.milliseconds;
    for (let looks = 0; looks < patience.looks || Date.now() < end; looks++, await this.pass()) {
      try {
        const found = await this.page.evaluate(look as never, arg);
        if (found) return found as NonNullable<T>;
      } catch (error) {
        obstacle = error;
      }
    }
    throw new Error(`Waited in vain for ${what}. ${obstacle} There is: ${(await this.texts()).join(' | ')}`);
  }

  /**
   * Plays on until the node `end` is shown. `choose` runs on the page and names the nodes to touch now; none
   * in another player's turn.
   */
  async play(choose: () => string[], end: string) {
    for (;;) {
      const touches = await this.page.evaluate(choose);
      // The end may have come after the choice; then nothing more is touched.
      if (await this.isShown(end)) return;
      for (const path of touches) {
        const { x, y } = await this.page.evaluate((path) => {
          // Two of these touches follow each other faster than a person's.
          window.engineHook.stage.input.rest();
          return window.engineHook.place(path);
        }, path);
        await this.page.touchscreen.tap(x, y);
      }
      await this.pass();
    }
  }

  /** Closes the newest connection to the server, like a network that fails for a moment. */
  cutLine() {
    return this.page.evaluate(() => window.cutLine());
  }

  async reload() {
    await this.page.reload();
    await this.page.waitForSelector('html[data-scene]', { state: 'attached' });
  }

  /** Replaces the text in a box. */
  async write(path: string, text: string) {
    await this.tap(path);
    await this.page.keyboard.press('ControlOrMeta+A');
    await this.page.keyboard.type(text);
  }

  isShown(path: string) {
    return this.page.evaluate((path) => window.engineHook.stage.find(path)?.activeInHierarchy === true, path);
  }

  texts(path = ''): Promise<string[]> {
    return this.page.evaluate((path) => window.engineHook.texts(path), path);
  }

  /** Lets time pass on the stage, which from then on moves only by `step`. */
  step(seconds: number, frames = 1) {
    return this.page.evaluate(
      ([seconds, frames]) => window.engineHook.step(seconds, frames),
      [seconds, frames],
    );
  }

  census() {
    return this.page.evaluate(() => window.engineHook.census());
  }

  /** The colours on the screen as `#rrggbb`, each `dx` and `dy` CSS pixels beside the middle of a node. */
  async colours(points: readonly (readonly [path: string, dx: number, dy: number])[]) {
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
          return `#${((r << 16) | (g << 8) | b).toString(16).padStart(6, '0')}`;
        });
      },
      [photo.toString('base64'), places] as const,
    );
  }

  async colourAt(path: string, dx = 0, dy = 0) {
    const [colour] = await this.colours([[path, dx, dy]]);
    return colour;
  }

  private placeOf(path: string): Promise<{ x: number; y: number }> {
    return this.page.evaluate((path) => window.engineHook.place(path), path);
  }
}
