import { expect, test } from 'vitest';
import { allEntries } from '../../gallery/entries';
import { open } from './driver';

const names = (await allEntries()).map((entry) => entry.name);

test('every entry can be opened and closed again and again, and leaves nothing behind', async () => {
  const player = await open('gallery.html?entry=&try-renderer=canvas');
  /**
   * Opens an entry, draws it once, and lets its timers and actions run on. Returns the number of colours on
   * the screen.
   */
  const show = (name: string) =>
    player.page.evaluate((name) => {
      const { stage, step, texts } = window.engineHook;
      stage.loadScene(name);
      step(0.1);
      const small = new OffscreenCanvas(32, 18).getContext('2d')!;
      small.drawImage(document.querySelector('canvas')!, 0, 0, 32, 18);
      for (let frame = 0; frame < 10; frame++) stage.step(0.1);
      // Reading the texts also creates the hidden nodes.
      texts();
      return new Set(new Uint32Array(small.getImageData(0, 0, 32, 18).data.buffer)).size;
    }, name);
  const left = async () => {
    const { painted, paintings, drawn, ...alive } = await player.census();
    return alive;
  };
  for (const name of names) {
    await show('');
    const before = await left();
    for (let time = 0; time < 3; time++) {
      expect(await show(name), name).toBeGreaterThan(1);
      await show('');
    }
    expect(await left(), name).toEqual(before);
  }
});
