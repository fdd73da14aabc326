import { expect, test } from 'vitest';
import { allEntries } from '../../gallery/entries';
import { open } from './driver';

const names = (await allEntries()).map((entry) => entry.name);

test('every entry can be opened and closed again and again, and leaves nothing behind', async () => {
  const player = await open('gallery.html?entry=&renderer=canvas');
  const show = async (name: string) => {
    await player.page.evaluate((name) => window.engineHook.stage.loadScene(name), name);
    await player.step(0.1);
    await player.step(1, 10);
  };
  const left = async () => {
    const { painted, paintings, ...alive } = await player.census();
    return alive;
  };
  for (const name of names) {
    await show('');
    const before = await left();
    for (let time = 0; time < 3; time++) {
      await show(name);
      await show('');
    }
    expect(await left(), name).toEqual(before);
  }
}, 300_000);
