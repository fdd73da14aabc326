/*
 * Checks widgets on a stage made for testing: a test shows a tree of node data, drives it by
 * touches, typed text or stepped time, and reads back positions, pictures and events. `frames`
 * holds that stage and is replaced before every test, so data built while the tests are being
 * collected must not use it. Touches enter through `stage.input` in stage coordinates, whereas `x`
 * and `y` of a child count from its parent. Effects that wait for a frame need a `frames.step`
 * before they are expected.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import {
  AnimationPlayer,
  BlockInput,
  DigitLabel,
  delay,
  EditBox,
  frames as frameByFrame,
  Layout,
  moveTo,
  type NodeData,
  node,
  onPart,
  type Picture,
  ProgressBar,
  part,
  Slider,
  Sprite,
  stage,
  use,
  WebPanel,
} from '..';
import { testStage } from '../testing';

/**
 * Painting does nothing, so tests can tell pictures apart only by name and size. The widths
 * expected of the digit label rest on the default of 20 by 30.
 */
const picture = (name: string, width = 20, height = 30): Picture => ({ name, width, height, paint() {} });

let frames: ReturnType<typeof testStage>;
beforeEach(() => {
  frames = testStage();
});

describe('slider', () => {
  // The track is 400 wide around x 640, so it runs from 440 to 840 on the stage, and one hundredth
  // of progress is 4 units of finger travel.
  const slider: NodeData = {
    name: 'slider',
    pos: [640, 360],
    size: [400, 14],
    sprite: { picture: picture('track') },
    components: [use(Slider, { handle: node('knob'), bar: part(ProgressBar, 'fill') })],
    children: [
      { name: 'fill', size: [400, 14], sprite: { picture: picture('fill') }, components: [use(ProgressBar)] },
      { name: 'knob', size: [40, 40] },
    ],
  };

  // Progress set by code moves the knob but emits no `slide`. The finger lands 10 right of the
  // knob's middle, and that offset is kept: at 750 the knob stands at 740, which is (740 - 440) /
  // 400 = 0.75. At 2000 it is held at the end, 1. The height of 500 does not matter once the
  // handle is held.
  test('handle and filling follow the finger, which alone is told of', () => {
    const made = frames.show(slider);
    const control = made.getComponent(Slider)!;
    const told: number[] = [];
    made.on('slide', () => told.push(control.progress));
    control.progress = 0.5;
    expect([made.child('knob').x, told]).toEqual([0, []]);
    // Taken beside its middle the handle does not jump, and a finger is thicker than the track.
    stage.input.down(1, 650, 378);
    // The touch at y 378 is 18 below the middle, outside a track that reaches 7 down. Nothing is
    // told before the finger moves.
    expect(told).toEqual([]);
    stage.input.move(1, 750, 500);
    stage.input.move(1, 2000, 500);
    expect(told).toEqual([0.75, 1]);
    expect(made.child('fill').getComponent(Sprite)!.shownPart).toEqual({ width: 1, height: 1 });
  });
});

// Values outside 0 to 1 are held at the nearer end. NaN needs a case of its own, since `Math.min`
// and `Math.max` would pass it on.
test.each([
  [0.25, 0.25],
  [7, 1],
  [-1, 0],
  [Number.NaN, 0],
])('a progress of %d fills %d', (given, filled) => {
  const bar = frames.show({ name: 'bar', size: [100, 20], sprite: {}, components: [use(ProgressBar)] });
  bar.getComponent(ProgressBar)!.progress = given;
  expect(bar.getComponent(Sprite)!.shownPart?.width).toBe(filled);
});

describe('edit box', () => {
  const box = (more: Partial<Pick<EditBox, 'kind' | 'maxLength'>> = {}): NodeData => ({
    name: 'phone',
    pos: [640, 360],
    size: [300, 60],
    components: [use(EditBox, { hint: '手机号码', ...more })],
  });

  // Characters are cleaned before the limit counts. For `number`, the full-width 1 becomes a plain
  // one and the letter goes, then six digits stay. For `phone`, the country code must go first:
  // the first eleven digits would otherwise be 86138001380. An empty box shows its hint, and a
  // password shows one dot per character.
  test.each([
    [{ kind: 'number', maxLength: 6 } as const, '１2a34567890', '123456', '123456'],
    [{ kind: 'phone', maxLength: 11 } as const, '+86 138 0013 8000', '13800138000', '13800138000'],
    [{ kind: 'word', maxLength: 5 } as const, ' 1 234Ｘ ', '1234X', '1234X'],
    [{ kind: 'amount' } as const, '－１ 2.5', '-12.5', '-12.5'],
    [{ kind: 'password' } as const, 'secret', 'secret', '●●●●●●'],
    [{ maxLength: 3 }, '清风明月', '清风明', '清风明'],
    [{}, '', '', '手机号码'],
  ])('%o takes %s as %s and shows %s', (kind, typed, text, shown) => {
    const made = frames.show(box(kind));
    frames.write('phone', typed);
    expect([made.getComponent(EditBox)!.text, frames.text('phone')]).toEqual([text, shown]);
  });

  // `type` takes the text before and after the caret. Five characters stand in a box for three;
  // deleting the middle one leaves four, still over the limit, and none of them is cut.
  test('a text from the server that is longer than may be typed loses only what the player deletes', () => {
    const name = frames.show(box({ maxLength: 3 })).getComponent(EditBox)!;
    name.text = '清风与明月';
    name.focus();
    name.type('清风', '明月');
    expect(name.text).toBe('清风明月');
  });

  // Text set by code emits nothing, and writing the same text again is no change. `splice(0)`
  // empties the list, so each expectation sees just the events since the one before. The touch at
  // 10, 10 misses the box, which begins at x 490.
  test('writing begins with a touch, tells each change, and ends with a touch elsewhere or when it is hidden', () => {
    const made = frames.show(box());
    const told: string[] = [];
    for (const event of ['began', 'changed', 'ended']) made.on(event, () => told.push(event));
    made.getComponent(EditBox)!.text = 'by code';
    frames.write('phone', '1');
    frames.write('phone', '1');
    expect(told.splice(0)).toEqual(['began', 'changed']);
    stage.input.down(1, 10, 10);
    expect(told.splice(0)).toEqual(['ended']);
    frames.write('phone', '12');
    made.active = false;
    expect(told).toEqual(['began', 'changed', 'ended']);
  });

  test('writing ends when a panel opens over the box, but not in a box on that panel', () => {
    const size = [1280, 720] as const;
    const panel = { size, anchor: [0, 0] as const, sprite: { picture: picture('veil') } };
    frames.show(box());
    frames.write('phone', '1');
    // The panel gets its name after it is shown, so that the path `panel/code` finds the inner
    // box.
    frames.show({ ...panel, components: [use(BlockInput)], children: [{ ...box(), name: 'code' }] }).name =
      'panel';
    // The covered box loses the keyboard by the next frame, hence the step before looking at
    // `writer`.
    frames.step(0.1);
    expect(stage.input.writer).toBeNull();
    frames.write('panel/code', '2');
    frames.step(0.1);
    expect(stage.input.writer).not.toBeNull();
  });
});

describe('layout', () => {
  // Child 1 is hidden. The others have y 0, 2 and 3, which shows that a horizontal layout leaves
  // their height alone.
  const row = (layout: Partial<Layout>, more: NodeData = {}): NodeData => ({
    name: 'row',
    size: [300, 100],
    components: [use(Layout, layout)],
    children: [0, 1, 2, 3].map((i) => ({ name: `${i}`, size: [100, 50], pos: [0, i], active: i !== 1 })),
    ...more,
  });
  const places = (made: ReturnType<typeof frames.show>) =>
    made.children.filter((child) => child.active).map((child) => [child.x, child.y]);

  // In the row, three widths of 100 and two gaps of 10 make 320, so the first middle is -160 + 50
  // = -110. In the column, three heights of 50 and padding of 5 at both ends make 160, so the top
  // middle is 80 - 5 - 25 = 50. In the grid, two cells and a gap take 210 of 300 and a third would
  // need 320, so it starts a second line.
  test.each<[string, Partial<Layout>, number[][], number[]]>([
    [
      'a row',
      { spacingX: 10 },
      [
        [-110, 0],
        [0, 2],
        [110, 3],
      ],
      [320, 100],
    ],
    [
      'overlapping',
      { spacingX: -40 },
      [
        [-60, 0],
        [0, 2],
        [60, 3],
      ],
      [220, 100],
    ],
    [
      'a column',
      { type: 'vertical', padding: 5 },
      [
        [0, 50],
        [0, 0],
        [0, -50],
      ],
      [300, 160],
    ],
    [
      'a grid',
      { type: 'grid', spacingX: 10 },
      [
        [-100, 25],
        [10, 25],
        [-100, -25],
      ],
      [300, 100],
    ],
    [
      'of fixed size',
      { resize: false },
      [
        [-100, 0],
        [0, 2],
        [100, 3],
      ],
      [300, 100],
    ],
  ])('%s: hidden children take no room', (_, layout, expected, size) => {
    const made = frames.show(row(layout));
    expect(places(made)).toEqual(expected);
    expect([made.width, made.height]).toEqual(size);
  });

  // With the fourth child shown the row is 400 wide and starts at -200 + 50 = -150. A spacing of
  // -50 shrinks it to 250, which puts the first child at -125 + 50 = -75.
  test('it follows changes by the next frame, or at once when asked, and lets children move in between', () => {
    const made = frames.show(row({}));
    made.child('1').active = true;
    frames.step(0.1);
    expect(places(made).map(([x]) => x)).toEqual([-150, -50, 50, 150]);
    made.getComponent(Layout)!.spacingX = -50;
    made.getComponent(Layout)!.updateLayout();
    expect(places(made).map(([x]) => x)).toEqual([-75, -25, 25, 75]);
    // Moving a child is not a change that makes the layout run again, so the place survives the
    // next frame.
    made.child('0').x = 500;
    frames.step(0.1);
    expect(made.child('0').x).toBe(500);
  });
});

describe('animation player', () => {
  const player: NodeData = {
    name: 'player',
    sprite: { picture: picture('rest') },
    components: [
      use(AnimationPlayer, {
        clips: {
          bomb: () => frameByFrame([picture('one'), picture('two')], 1),
          wave: () => onPart('hand', moveTo(1, 10, 0)),
          long: () => delay(60),
        },
      }),
    ],
    children: [{ name: 'hand' }],
  };

  // At half speed the two pictures of length 1 last 4 in all. After 2.1 the clip stands at 1.05,
  // on its second picture; after 4.1 it has ended. The same listener with the same owner is added
  // twice but hears one end, and `stopAllActions` on the node does not reach the clip.
  test('a clip runs at its speed, ends once for each listener, and does not mind other actions', () => {
    const made = frames.show(player);
    const animation = made.getComponent(AnimationPlayer)!;
    const ended: string[] = [];
    const listener = (name: string) => ended.push(name);
    animation.on('finished', listener, made);
    animation.on('finished', listener, made);
    animation.speed = 0.5;
    animation.play('bomb');
    made.stopAllActions();
    frames.step(2.1);
    expect([made.getComponent(Sprite)!.picture!.name, ended]).toEqual(['two', []]);
    frames.step(2);
    expect(ended).toEqual(['bomb']);
    animation.play('wave');
    frames.step(4);
    expect([made.child('hand').x, ended]).toEqual([10, ['bomb', 'wave']]);
  });

  test('a stopped, replaced or unknown clip tells no end', () => {
    const made = frames.show(player);
    const animation = made.getComponent(AnimationPlayer)!;
    const ended: string[] = [];
    animation.on('finished', (name) => ended.push(name));
    animation.play('long');
    // Every plain object inherits `toString`, so looking up the name without asking for an own
    // clip would find a function and play it. The unknown name also ends `long`.
    animation.play('toString');
    expect(animation.isPlaying).toBe(false);
    animation.play('wave');
    animation.stop();
    frames.step(100);
    expect([ended, frames.counts().timers]).toEqual([[], 0]);
  });
});

// Two digits of 20 and a gap of 2 make 42, with middles at -21 + 10 = -11 and at 11.
test('a digit label is as wide as its digits and uses its nodes again', () => {
  const made = frames.show({
    name: 'clock',
    components: [
      use(DigitLabel, { text: '15', spacing: 2, digits: (char) => (char > ' ' ? picture(char) : undefined) }),
    ],
  });
  const label = made.getComponent(DigitLabel)!;
  const seen = () =>
    made.children
      .filter((child) => child.active)
      .map((child) => [child.getComponent(Sprite)!.picture!.name, child.x]);
  expect([made.width, made.height, seen()]).toEqual([
    42,
    30,
    [
      ['1', -11],
      ['5', 11],
    ],
  ]);
  // A number is taken as text. The second digit's node is hidden, not removed, so two children
  // remain.
  label.text = 9;
  expect([made.width, seen(), made.children.length]).toEqual([20, [['9', 0]], 2]);
});

// Addresses with `http` or `https` pass and come back in normal form, with a slash after a bare
// host. An address without a scheme is refused too. A refusal leaves `url` empty and emits
// `failed` once, before the assignment returns.
test.each([
  ['https://example.com/a', 'https://example.com/a'],
  ['http://example.com', 'http://example.com/'],
  ['javascript:alert(1)', ''],
  ['data:text/html,x', ''],
  ['//example.com', ''],
])('a web panel takes %s as "%s"', (given, shown) => {
  const made = frames.show({ name: 'web', size: [100, 100], components: [use(WebPanel)] });
  let failed = 0;
  made.on('failed', () => failed++);
  const panel = made.getComponent(WebPanel)!;
  panel.url = given;
  expect([panel.url, failed]).toEqual([shown, shown ? 0 : 1]);
});
