/*
 * Checks the game's sounds in a real browser, by their samples and by when they start. The first
 * test has the engine render each recipe to a buffer, from which measure takes peak and length and
 * strongestTones the pitch. The second test records what is really started, and shows that sounds
 * asked for before the first touch are treated differently: music waits, an old effect is dropped.
 */
import { expect, test } from 'vitest';
import { effects } from '../../src/art/sounds/effects';
import { music } from '../../src/art/sounds/music';
import type { Button, Sound } from '../../src/engine';
import { recipes as thrown } from '../../src/table/props/propSounds';
import { openEntry } from './driver';

declare global {
  interface Window {
    /** Length in seconds of each sound that was started. */
    begun: number[];
  }
}

/**
 * On equal names the later spread wins, so names must differ between the three sets for each sound
 * to be tested.
 */
const recipes: Record<string, Sound> = { ...effects, ...music, ...thrown };

/** What identifies a sound: its length in seconds, and its strongest tones in hertz. Noise has no tones. */
const character: Record<string, [seconds: number, ...hertz: number[]]> = {
  button: [0.05, 700],
  tile: [0.06, 1800, 900],
  card: [0.08],
  second: [0.11, 1040],
  claim: [0.4, 130],
  drop_gold: [0.65, 1319, 1175],
  win: [1.2, 587, 659, 784],
  loss: [0.92, 440, 330],
};

test('every sound can be heard, none is too loud, and each has its character', async () => {
  const { page } = await openEntry('');
  for (const [name, sound] of Object.entries(recipes)) {
    const { peak } = await page.evaluate(measure, sound);
    // Without a number of digits, toBeCloseTo allows a difference below 0.005.
    expect(peak, name).toBeCloseTo(sound.loudness);
    expect(peak, name).toBeLessThan(0.7);
  }
  for (const [name, [seconds, ...hertz]] of Object.entries(character)) {
    const { duration } = await page.evaluate(measure, recipes[name]);
    const tones = await page.evaluate(strongestTones, recipes[name]);
    // One digit allows a difference below 0.05 seconds, so this says little about the shortest
    // sounds: 0.05 would pass with 0.09.
    expect(duration, name).toBeCloseTo(seconds, 1);
    // A tone counts as heard within 5 percent: for 700 hertz, anything between 665 and 735.
    const missing = hertz.filter((tone) => !tones.some((heard) => Math.abs(heard / tone - 1) < 0.05));
    expect(missing, `${name} has ${tones}`).toEqual([]);
  }
});

test('the first touch opens the sound and is heard itself, with music that waited, but no late effects', async () => {
  const player = await openEntry('sounds');
  await player.page.evaluate(() => {
    const begun: number[] = [];
    const { start } = AudioBufferSourceNode.prototype;
    AudioBufferSourceNode.prototype.start = function (...when) {
      // An OfflineAudioContext is no AudioContext, so sounds that are merely rendered are not
      // counted.
      if (this.context instanceof AudioContext) begun.push(this.buffer!.duration);
      start.apply(this, when);
    };
    // These presses are calls from a script, not touches, so they ask for an effect and for music
    // while the browser still holds the sound back.
    for (const name of ['win', 'playing']) {
      const button = window.engineHook.nodeAt(`Canvas/panel/${name}`).getComponent('Button') as Button;
      button.press();
    }
    // The clock stands still from here on, so that a busy machine does not delay a sound.
    const later = performance.now() + 1000;
    // The jump of one second makes the effect asked for above a late one by the time of the touch.
    performance.now = () => later;
    Object.assign(window, { begun });
  });
  await player.tap('Canvas/panel/tile');
  await player.page.waitForFunction(() => window.begun.length === 2);
  const begun = await player.page.evaluate(() => window.begun.sort((a, b) => a - b).map(Math.round));
  // The tile's 0.06 seconds round to 0, and the music has the length of its loop. The win, at 1.2
  // seconds, would have added a 1.
  expect(begun).toEqual([0, Math.round(music.playing.loop!)]);
});

// The functions below run on the page.

async function measure(sound: Sound) {
  const buffer = await window.engineHook.strike(sound);
  const peak = buffer.getChannelData(0).reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  return { peak, duration: buffer.duration };
}

async function strongestTones(sound: Sound) {
  const buffer = await window.engineHook.strike(sound);
  const samples = buffer.getChannelData(0).slice(0, buffer.sampleRate / 2);
  // Compares the samples with a cosine and a sine of this pitch. The length of the two sums
  // together does not depend on where in its wave the tone begins.
  const strength = (hertz: number) => {
    const turn = (2 * Math.PI * hertz) / buffer.sampleRate;
    let [x, y] = [0, 0];
    samples.forEach((sample, i) => {
      x += sample * Math.cos(turn * i);
      y += sample * Math.sin(turn * i);
    });
    return Math.hypot(x, y);
  };
  // Runs from 60 to about 2530 hertz in steps of 2 percent, finer than the 5 percent by which a
  // tone may miss.
  const scale = Array.from({ length: 190 }, (_, i) => 60 * 1.02 ** i);
  const all = scale.map(strength);
  const peaks = scale.map((hertz, i) => ({ hertz: Math.round(hertz), strength: all[i], i }));
  // Keeps pitches stronger than both neighbours, so that one broad tone does not fill several
  // places. Four remain at most, which also limits the tones a character can list.
  return peaks
    .filter(({ strength, i }) => strength > (all[i - 1] ?? 0) && strength > (all[i + 1] ?? 0))
    .sort((a, b) => b.strength - a.strength)
    .slice(0, 4)
    .map(({ hertz }) => hertz);
}
