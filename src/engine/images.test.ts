import { afterEach, expect, test, vi } from 'vitest';
import { loadImage, Sprite, showImage, use } from '.';
import { testStage } from './testing';

/** Stands for the browser's images: a test says when each arrives. */
class FakeImage {
  static all: FakeImage[] = [];
  naturalWidth = 96;
  naturalHeight = 96;
  src = '';
  onload = () => {};
  onerror = () => {};
  constructor() {
    FakeImage.all.push(this);
  }
}
const arrive = (url: string) => FakeImage.all.find((image) => image.src === url)!.onload();

afterEach(() => {
  vi.unstubAllGlobals();
  FakeImage.all = [];
});

const sprite = () =>
  testStage()
    .show({ components: [use(Sprite)] })
    .getComponent(Sprite)!;

test('a picture from an address is shown once it is there, unless it comes too late', async () => {
  vi.stubGlobal('Image', FakeImage);
  const face = sprite();
  const shown = showImage(face, 'https://a/1.png');
  expect(face.picture).toBeNull();
  arrive('https://a/1.png');
  expect(await shown).toBe(true);
  expect(face.picture?.name).toBe('https://a/1.png');

  const other = [showImage(face, 'https://a/old.png'), showImage(face, 'https://a/new.png')];
  arrive('https://a/old.png');
  arrive('https://a/new.png');
  expect(await Promise.all(other)).toEqual([false, true]);
  expect(face.picture?.name).toBe('https://a/new.png');

  const late = showImage(face, 'https://a/2.png');
  face.picture = null;
  arrive('https://a/2.png');
  expect(await late).toBe(false);

  const dead = showImage(face, 'https://a/3.png');
  face.node.destroy();
  arrive('https://a/3.png');
  expect(await dead).toBe(false);
});

test('an address is loaded once, a failed one again, and nothing but the web is asked', async () => {
  vi.stubGlobal('Image', FakeImage);
  const both = [loadImage('https://b/1.png'), loadImage('https://b/1.png')];
  FakeImage.all[0]!.onerror();
  expect(await Promise.all(both)).toEqual([null, null]);
  loadImage('https://b/1.png');
  expect(FakeImage.all).toHaveLength(2);
  expect(await loadImage('javascript:alert(1)')).toBeNull();
  expect(FakeImage.all).toHaveLength(2);
});
