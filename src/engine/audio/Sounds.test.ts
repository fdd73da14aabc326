/*
 * Plays an effect every second for twenty seconds on an output that exists but is never opened,
 * expecting the looped music and only the last effect to remain.
 */
import { expect, test, vi } from 'vitest';
import { Sounds } from './Sounds';

vi.mock('./strike', () => ({ strike: async () => ({}) }));

test('until something can be heard music waits, and effects do not pile up', async () => {
  vi.stubGlobal('AudioContext', class {});
  const clock = vi.spyOn(performance, 'now');
  const sounds = new Sounds();
  sounds.source = async () => ({ loudness: 1, strikes: [] });
  sounds.playMusic('music', true);
  for (let second = 1; second <= 20; second++) {
    clock.mockReturnValue(second * 1000);
    sounds.play('card');
    // Lets loading finish, which drops the previous effect: begun at 1000, its limit was 1400.
    await new Promise((goOn) => setTimeout(goOn));
  }
  expect(sounds.playing).toEqual(['music', 'card']);
  clock.mockRestore();
  vi.unstubAllGlobals();
});
