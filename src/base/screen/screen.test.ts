/*
 * Runs the shared screen helpers under a pretended platform and compares what they return, what a
 * sprite or button shows, and which host calls were recorded. The picture test reuses one sprite,
 * so each of its steps starts from the picture that the step before left.
 */
import { afterEach, expect, test } from 'vitest';
import { fill } from '../record';
import '../../art/playerPictures';
import { Button, Label, Node, Sprite, use } from '../../engine';
import { testStage } from '../../engine/testing';
import { hosts } from '../../platform/hosts';
import { pretend } from '../../platform/testing';
import { CopyAndOpenWX, capture, filpYImage, getLableRealSize, loadTexture, rankWinLose } from '.';

// The pretended platform outlasts a test, so the next one would otherwise start on it.
afterEach(() => void pretend('browser'));

// With the values 5, 5, 9 the first pass swaps seats 0 and 2 and then leaves the equal pair alone.
// Seat 1 therefore comes before seat 0 although they tie.
test.each<[number[], boolean[], number[]]>([
  [
    [10, 30, 20],
    [true, true, true],
    [1, 2, 0],
  ],
  [
    [5, 5, 9],
    [true, true, true],
    [2, 1, 0],
  ],
  [
    [30, 20, 10],
    [false, true, true],
    [1, 2, 0],
  ],
  [
    [1, 2],
    [false, false],
    [1, 0],
  ],
  [[], [], []],
])('results %j with winners %j: seats %j', (values, winners, seats) => {
  expect(rankWinLose(values, winners)).toEqual(seats);
});

test('a ground fits its text: on one line, or wrapped at the widest', () => {
  const label = testStage()
    .show({ label: { text: '你好你好', fontSize: 20 } })
    .getComponent(Label)!;
  expect(getLableRealSize(label, 180)).toEqual({ width: 95, height: 40 });
  // The text alone is 80 wide. With 45 as the limit it wraps into two lines of 30: 45 + 15 wide
  // and 60 + 10 high.
  expect(getLableRealSize(label, 45)).toEqual({ width: 60, height: 70 });
  label.text = '好';
  expect(getLableRealSize(label, 45)).toEqual({ width: 35, height: 40 });
});

test('a sprite shows what it was asked for last, whichever picture comes first', async () => {
  const host = pretend('android');
  const arrive: Record<string, () => void> = {};
  hosts.native.loadPicture = (path) =>
    new Promise((done) => {
      arrive[path] = () =>
        done(host.files.has(path) ? { name: path, width: 1, height: 1, image: null! } : null);
    });
  for (const path of ['/a', '/b', '/c']) host.files.set(path, new Uint8Array());
  const sprite = testStage()
    .show({ components: [use(Sprite)] })
    .getComponent(Sprite)!;
  const come = async (...paths: string[]) => {
    for (const path of paths) {
      arrive[path]();
      // A timer fires after the pending promise callbacks, so the picture has been shown or
      // dropped before its name is read.
      await new Promise((done) => setTimeout(done));
    }
    return sprite.picture?.name;
  };

  for (const path of ['/a', '/b', '/c']) loadTexture(sprite, false, path);
  expect(await come('/a')).toBeUndefined();
  // Showing `/c` clears the sprite's requests, so `/b` no longer matches the latest one and is
  // dropped.
  expect(await come('/c', '/b')).toBe('/c');
  loadTexture(sprite, false, '/missing');
  expect(await come('/missing')).toBe('/c');

  loadTexture(sprite, false, '/a');
  // A packaged path is looked up at once, so the unknown one empties the sprite before `/a`
  // arrives.
  loadTexture(sprite, true, 'textures/nothing');
  expect(sprite.picture).toBeNull();
  expect(await come('/a')).toBeUndefined();
  loadTexture(sprite, false, '/b');
  sprite.node.destroy();
  expect(await come('/b')).toBeUndefined();
});

test('a button takes its pictures up to the first that is missing', () => {
  const face = (n: number) => `textures/lobby/userinfo/user2_0${n}`;
  const button = testStage()
    .show({ components: [use(Sprite), use(Button)] })
    .getComponent(Button)!;
  // The empty third path ends the list: the first picture goes to the sprite, the second to
  // `looks`, and the fourth path is not looked up.
  loadTexture(button, true, face(1), face(2), '', face(3));
  expect(button.node.getComponent(Sprite)!.picture).toBeTruthy();
  expect(Object.keys(button.looks)).toEqual(['pressed']);
});

test('texts and invitations leave by the way of the platform', () => {
  const android = pretend('android');
  const heard: string[] = [];
  CopyAndOpenWX('text', { ShowMsg: (text) => heard.push(text) });
  CopyAndOpenWX('', { ShowMsg: (text) => heard.push(text) });
  expect(heard).toEqual(['复制成功', '复制失败']);
  CopyAndOpenWX('text', null, 'title', 'about', 'a.png');
  expect(android.calls).toEqual([
    ['copyStringToClipboard', 'text'],
    ['wxInvite', 'title', 'about', 'http://127.0.0.1/kindid', 'a.png'],
  ]);
  const messenger = pretend('minigame');
  // In the mini game the text becomes the title and the third argument the image. An `extra` that
  // is not a text gives an empty query.
  CopyAndOpenWX('text', 'type=1', 'a.png');
  CopyAndOpenWX('text', { ShowMsg() {} });
  expect(messenger.calls).toEqual([
    ['shareMessage', { title: 'text', query: 'type=1', imageUrl: 'a.png' }],
    ['shareMessage', { title: 'text', query: '', imageUrl: '' }],
  ]);
});

test('a captured part of the screen is saved upright', () => {
  const host = pretend('android');
  const node = fill(Node, { width: 1, height: 2 });
  capture('/app/', 'a.jpg', node);
  capture('/app/', 'b.jpg', null, 0);
  // A pixel takes four bytes, so the two rows of this 1 × 2 box have changed places.
  expect([...host.files.get('/app/a.jpg')!]).toEqual([4, 5, 6, 7, 0, 1, 2, 3]);
  expect(host.calls).toEqual([['capture', '/app/b.jpg', 0]]);
  expect(filpYImage(new Uint8Array(), 0, 0)).toHaveLength(0);
});
