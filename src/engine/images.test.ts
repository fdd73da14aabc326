/*
 * Checks how loadImage caches, retries and refuses addresses. FakeImage takes the place of the
 * global Image, its handlers are fired by hand, and the length of FakeImage.all tells how many
 * requests were made.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { loadImage } from '.';

/** Stands for the browser's images: a test says when each arrives. */
class FakeImage {
  static all: FakeImage[] = [];
  naturalWidth = 96;
  naturalHeight = 96;
  src = '';
  onload: (() => void) | null = null;
  onerror: (() => void) | null = null;
  constructor() {
    FakeImage.all.push(this);
  }
}

afterEach(() => {
  vi.unstubAllGlobals();
  FakeImage.all = [];
});

test('an address is loaded once, a failed one again, and nothing but the web is asked', async () => {
  vi.stubGlobal('Image', FakeImage);
  const both = [loadImage('https://b/1.png'), loadImage('https://b/1.png')];
  FakeImage.all[0].onerror!();
  expect(await Promise.all(both)).toEqual([null, null]);
  // The failure removed the address from the cache before the awaited results came, so this call
  // makes a second image.
  loadImage('https://b/1.png');
  expect(FakeImage.all).toHaveLength(2);
  expect(await loadImage('javascript:alert(1)')).toBeNull();
  expect(FakeImage.all).toHaveLength(2);
});

test('a picture that has come keeps nobody who waited for it in memory', async () => {
  vi.stubGlobal('Image', FakeImage);
  // The cache is not emptied between tests, so this needs an address that was not used above.
  const coming = loadImage('https://b/2.png');
  const [image] = FakeImage.all;
  image.onload!();
  expect(await coming).toMatchObject({ name: 'https://b/2.png', width: 96 });
  expect([image.onload, image.onerror]).toEqual([null, null]);
});
