/*
 * Checks how a Popup comes and goes over time, how it waits before it shows, and which of several
 * open panels gets touches and the back key. The stage's clock moves only through run(), so the
 * moments within a movement can be hit exactly.
 */
import { beforeEach, expect, test } from 'vitest';
import { backKey } from '../base/screen/backKey';
import { testStage } from '../engine/testing';
import { Z_ORDER } from './overlays/zOrders';
import { Popup } from './Popup';
import { popup } from './popupNodes';

const panel = {
  name: 'panel',
  pos: [10, 20],
  size: [400, 300],
  children: [{ name: 'close', size: [54, 54], button: {} }],
} as const;

let stage: ReturnType<typeof testStage>;
beforeEach(() => {
  stage = testStage();
});

/**
 * At rest an open panel gives [true, 255, 10, 20, 1]: active, opaque, at the place set above and
 * in full size.
 */
const shown = ({ node, panel: { x, y, scale } }: Popup) => [node.active, node.opacity, x, y, scale];

test.each(['place', 'right', 'top'] as const)(
  'a panel comes from its %s, leaves, and is turned back on the way',
  (from) => {
    const one = stage.show(popup('one', panel, [])).getComponent(Popup)!;
    one.from = from;
    one.open();
    expect(shown(one)).not.toEqual([true, 255, 10, 20, 1]);
    stage.run(0.2);
    expect(shown(one)).toEqual([true, 255, 10, 20, 1]);
    one.close();
    stage.run(0.1);
    // isOpen changes at once, while the node stays active until the panel has left. Opening it now
    // must still end at rest.
    expect([one.isOpen, one.node.active]).toEqual([false, true]);
    one.open();
    stage.run(0.2);
    expect(shown(one)).toEqual([true, 255, 10, 20, 1]);
    one.close();
    stage.run(0.21);
    expect(one.node.active).toBe(false);
  },
);

test('hidden and shown within a frame, it does not blink; switched off, it is gone at once', () => {
  const one = stage.show(popup('one', panel, [])).getComponent(Popup)!;
  one.node.active = true;
  stage.run(1);
  one.node.active = false;
  one.node.active = true;
  expect(one.node.opacity).toBe(255);
  one.node.active = false;
  stage.run(1);
  one.node.active = true;
  // After a second out of sight it fades in anew, unlike the quick change above, which kept it
  // opaque.
  expect(one.node.opacity).toBeLessThan(10);
});

test.each([
  ['its time', () => stage.run(0.9)],
  ['a touch', () => stage.tap('one')],
  ['the back key', () => backKey.press()],
])('a panel that waits comes after %s, with nothing pressed', (_, end) => {
  const one = stage.show(popup('one', panel, [])).getComponent(Popup)!;
  one.node.child('panel/close').on('click', () => one.close());
  one.open(1);
  stage.run(0.1);
  // While it waits, the panel counts as open but can hardly be seen.
  expect([one.isOpen, one.node.opacity < 10]).toEqual([true, true]);
  end();
  stage.run(0.21);
  // Had the touch or the back key reached the close button, the panel would be closing here.
  expect(shown(one)).toEqual([true, 255, 10, 20, 1]);
  stage.tap('one/panel/close');
  expect(one.isOpen).toBe(false);
});

test('what opens later lies above, with what holds it; touches and the back key go to the topmost', () => {
  const panels = ['shop', 'profile'].map((name) => popup(name, panel, []));
  const centre = { name: 'centre', z: Z_ORDER.panel, children: [popup('card', panel, [])] };
  const vote = popup('vote', panel, [], { z: Z_ORDER.question });
  const scene = stage.show({ name: 'scene', children: [vote, centre, ...panels] });
  const pressed: string[] = [];
  for (const { node } of scene.getComponentsBelow(Popup)) {
    node.child('panel/close').on('click', () => pressed.push(node.name));
  }
  // 'shop' is opened twice and comes to the top again. 'profile' opens last but stays below
  // 'vote', whose z is higher, so the back key presses 'vote' a second time.
  for (const path of ['shop', 'profile', 'centre/card', 'shop', 'vote', 'profile']) {
    scene.child(path).getComponent(Popup)!.open();
    stage.run(0.3);
    backKey.press();
  }
  expect(pressed).toEqual(['shop', 'profile', 'card', 'shop', 'vote', 'vote']);
  stage.tap('scene/vote/panel/close');
  scene.child('vote').destroy();
  stage.tap('scene/profile/panel/close');
  // The clicks merely note names and close nothing, so 'profile' still lies over 'shop' once
  // 'vote' is destroyed.
  expect(() => stage.tap('scene/shop/panel/close')).toThrow('covered');
});
