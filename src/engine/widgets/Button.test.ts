/*
 * Builds a small screen with one button, drives it with taps or raw finger events, and checks
 * clicks, looks and errors. Clicks are seen in two ways: through the `click` receiver, which
 * Screen writes down, and through the node's own 'click' event.
 */
import { beforeEach, expect, test } from 'vitest';
import { Button, type ButtonData, Component, type NodeData, type Picture, Sprite, stage, to, use } from '..';
import { testStage } from '../testing';

class Screen extends Component {
  static override id = 'test/Screen';
  clicks: string[] = [];
  OnClick(button: Button, data: string) {
    this.clicks.push(`${button.node.name} ${data}`);
  }
}

const picture = (name: string): Picture => ({ name, width: 200, height: 72, paint() {} });
const faces = { normal: picture('normal'), pressed: picture('pressed'), off: picture('off') };

/**
 * The button has no `pos`, so it lies at the Canvas's 640, 360, where the raw touches below aim.
 * `button` is spread last: `looks` or `click` given there replaces the whole default, not parts of
 * it.
 */
const screen = (button: ButtonData = {}, more: NodeData[] = []): NodeData => ({
  name: 'Canvas',
  pos: [640, 360],
  components: [use(Screen)],
  children: [
    {
      name: 'ButtonReady',
      sprite: { picture: faces.normal },
      button: {
        click: to(Screen, 'OnClick', '准备'),
        looks: { pressed: { picture: faces.pressed, sink: 4 }, off: { picture: faces.off, text: 0x857860 } },
        ...button,
      },
      children: [{ name: 'words', label: { text: '准备', color: 0x4a2a05 } }],
    },
    ...more,
  ],
});

let frames: ReturnType<typeof testStage>;
beforeEach(() => {
  frames = testStage();
});

test('a tap calls the named method of the screen above, inside the event', () => {
  const root = frames.show(screen());
  frames.tap('Canvas/ButtonReady');
  expect(root.getComponent(Screen)!.clicks).toEqual(['ButtonReady 准备']);
});

test('a finger lifted elsewhere, a disabled button and a covered one click nothing', () => {
  const root = frames.show(screen({}, [{ name: 'over', pos: [500, 0], size: [50, 50], button: {} }]));
  const { clicks } = root.getComponent(Screen)!;
  // 100 is more than half of the picture's height of 72, so the finger is off the button when it
  // lifts.
  frames.drag('Canvas/ButtonReady', 0, 100);
  const button = root.child('ButtonReady').getComponent(Button)!;
  button.interactable = false;
  frames.tap('Canvas/ButtonReady');
  button.interactable = true;
  root.child('over').x = 0;
  expect(() => frames.tap('Canvas/ButtonReady')).toThrow('covered by Canvas/over');
  expect(clicks).toEqual([]);
});

test('a test cannot press what is hidden on a popup', () => {
  const hidden = { name: 'hidden', active: false, size: [50, 50], button: {} } as const;
  frames.show({ name: 'popup', pos: [640, 360], size: [400, 300], button: {}, children: [hidden] });
  expect(() => frames.tap('popup/hidden')).toThrow('popup/hidden cannot be seen');
});

test('it looks pressed only while a finger is on it, and gives back what it changed', () => {
  const node = frames.show(screen()).child('ButtonReady');
  const sprite = node.getComponent(Sprite)!;
  // `sink: 4` shows as -4 on the words, since y grows upwards.
  const seen = () => [sprite.picture?.name, node.child('words').y];
  stage.input.down(1, 640, 360);
  expect(seen()).toEqual(['pressed', -4]);
  stage.input.move(1, 640, 500);
  expect(seen()).toEqual(['normal', 0]);
  // The button keeps its finger while that is elsewhere, so coming back presses it again without a
  // new touchstart.
  stage.input.move(1, 640, 360);
  expect(seen()).toEqual(['pressed', -4]);
  // No touchend comes here: onDisable itself drops the finger and takes the pressed look off.
  node.active = false;
  expect(seen()).toEqual(['normal', 0]);
  node.getComponent(Button)!.interactable = false;
  node.active = true;
  expect(seen()).toEqual(['off', 0]);
});

test('a handler may hide the button by its scale', () => {
  const node = frames.show(screen({ looks: { pressed: { scale: 0.9 } } })).child('ButtonReady');
  node.on('touchstart', () => (node.scale = 0));
  stage.input.down(1, 640, 360);
  // The release takes off the pressed look, and this must not put the scale from before the press
  // over the handler's 0.
  stage.input.up(1, 640, 360);
  expect(node.scale).toBe(0);
});

test('a handler that no node above has is told with the place', () => {
  class Elsewhere extends Component {
    static override id = 'test/Elsewhere';
    OnClick() {}
  }
  frames.show(screen({ click: to(Elsewhere, 'OnClick') }));
  expect(() => frames.tap('Canvas/ButtonReady')).toThrow('Canvas/ButtonReady has no test/Elsewhere above it');
});

test('a press on one button inside another clicks only that one', () => {
  const root = frames.show(screen());
  const row = root.child('ButtonReady');
  const clicked: string[] = [];
  row.on('click', () => clicked.push('row'));
  // The words lie inside the row, so the touch would go on to the row's button if the inner one
  // did not set `stopped`.
  const inner = row.child('words').addComponent(Button);
  inner.node.on('click', () => clicked.push('inner'));
  frames.tap('Canvas/ButtonReady/words');
  expect(clicked).toEqual(['inner']);
});

// After the title come `early`, the lead, whether finger 1's touchend unlocks the button, and the
// clicks expected. Finger 2 lands on the locked button at 0.1; in the first row it is 0.15 s old
// at the unlock, less than 0.2, so the setter takes it as the pressing finger and its lifting
// clicks. At 0.25 it is too old, and with `early` at 0 no age is small enough.
test.each([
  ['0.15 s before another finger makes it pressable', 0.2, 0.15, true, 1],
  ['0.25 s before that', 0.2, 0.25, true, 0],
  ['before something else does', 0.2, 0.15, false, 0],
  ['before a button that forgives nothing', 0, 0, true, 0],
])('a touch that comes too early: %s', (_, early, lead, byFinger, clicks) => {
  const other: NodeData = { name: 'card', pos: [500, 0], size: [50, 50] };
  const root = frames.show(screen({ interactable: false, early }, [other]));
  const unlock = () => {
    root.child('ButtonReady').getComponent(Button)!.interactable = true;
  };
  root.child('card').on('touchend', () => byFinger && unlock());
  const { input } = stage;
  input.down(1, 1140, 360, 0);
  input.down(2, 640, 360, 0.1);
  input.up(1, 1140, 360, 0.1 + lead);
  // For the third row this is the unlock, outside any touch; in the others the button is already
  // pressable and the setter returns at once.
  unlock();
  input.up(2, 640, 360, 0.5);
  expect(root.getComponent(Screen)!.clicks).toHaveLength(clicks);
});
