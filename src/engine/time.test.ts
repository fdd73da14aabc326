/*
 * Runs timers, actions and events on a stage whose clock moves only when a test steps it, so the
 * expected numbers follow from the lengths of the steps. Before each test the stage is emptied and
 * one node with a bare component is shown, which the tests reach through the variables below. A
 * step throws the first error that was reported up to then.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  type Action,
  BlockInput,
  Component,
  call,
  delay,
  fadeTo,
  jumpBy,
  moveBy,
  moveTo,
  type Node,
  repeat,
  repeatForever,
  reverse,
  rotateBy,
  rotateTo,
  scaleTo,
  sequence,
  spawn,
  use,
} from '.';
import { testStage } from './testing';

class Timed extends Component {
  static override id = 'test/Timed';
}

let frames: ReturnType<typeof testStage>;
let node: Node;
let timed: Timed;
beforeEach(() => {
  frames = testStage();
  node = frames.show({ name: 'timed', components: [use(Timed)] });
  timed = node.getComponent(Timed)!;
});

test('a timer gets the true time since its last call, once a frame', () => {
  const got: number[] = [];
  timed.schedule((dt) => got.push(dt), 0.02);
  frames.step(1 / 30);
  // 3000 intervals fit into this frame, yet the timer is called once and gets the whole 60.
  frames.step(60);
  expect(got).toEqual([1 / 30, 60]);
});

test('scheduling again changes the interval and never doubles; a pending one-shot keeps its time', () => {
  let beats = 0;
  let shots = 0;
  const beat = () => beats++;
  const shot = () => shots++;
  timed.schedule(beat, 10);
  // Moves the waiting call from 10 to 1 instead of adding a second timer.
  timed.schedule(beat, 1);
  timed.scheduleOnce(shot, 1);
  frames.step(0.6);
  // Changes nothing while the first shot still waits: it comes at 1, not at 1.6.
  timed.scheduleOnce(shot, 1);
  frames.step(0.6);
  expect([beats, shots]).toEqual([1, 1]);
});

test('a timer that is scheduled again waits for the new interval, and repeats', () => {
  let beats = 0;
  const beat = () => beats++;
  timed.scheduleOnce(beat, 1);
  // Turns the one-shot into a repeating timer: its remaining 1 grows by 3 - 1, so the beats fall
  // on seconds 3 and 6.
  timed.schedule(beat, 3);
  for (const expected of [0, 0, 1, 1, 1, 2]) {
    frames.step(1);
    expect(beats).toBe(expected);
  }
});

test('timers and actions of a hidden node stand still and go on later, but plain delays run', () => {
  const done: string[] = [];
  timed.scheduleOnce(() => done.push('timer'), 1);
  timed.after(1, () => done.push('delay'));
  node.runAction(
    sequence(
      delay(1),
      call(() => done.push('action')),
    ),
  );
  frames.step(0.5);
  node.active = false;
  frames.step(5);
  expect(done).toEqual(['delay']);
  node.active = true;
  // The 5 hidden seconds do not count: timer and action stand at 0.5 + 0.4 = 0.9 here and pass 1
  // with the next step.
  frames.step(0.4);
  expect(done).toEqual(['delay']);
  frames.step(0.2);
  expect(done).toEqual(['delay', 'timer', 'action']);
});

test('after a long frame delayed steps run in the order of their due times', () => {
  const order: number[] = [];
  // All three are due in the same frame. The one that is latest by then, 59 seconds over, goes
  // first, whatever the order in which they were added.
  for (const seconds of [3, 1, 2]) timed.after(seconds, () => order.push(seconds));
  frames.step(60);
  expect(order).toEqual([1, 2, 3]);
});

test('nothing reaches a destroyed component', () => {
  let calls = 0;
  timed.schedule(() => calls++);
  timed.after(1, () => calls++);
  node.on('ping', () => calls++, timed);
  node.runAction(
    sequence(
      delay(1),
      call(() => calls++),
    ),
  );
  node.destroy();
  // Must not bring the component back to life: the count of timers below has to stay 0.
  timed.schedule(() => calls++);
  node.emit('ping');
  frames.step(5);
  expect(calls).toBe(0);
  expect(frames.counts()).toEqual({ nodes: 1, timers: 0, actions: 0, updates: 0, listeners: 0 });
});

test('steps of a sequence follow each other without losing time', () => {
  node.runAction(sequence(moveTo(1, 100, 0), moveBy(1, 0, 100)));
  // The move takes 1 of the 1.5 seconds, and the half left over already carries the second step to
  // y = 50.
  frames.step(1.5);
  expect([node.x, node.y]).toEqual([100, 50]);
  frames.step(1.5);
  expect([node.x, node.y]).toEqual([100, 100]);
});

/**
 * Listed in the order of the expected values below. Rounding hides what adding up small steps
 * costs in precision.
 */
const place = () => [node.x, node.y, node.scaleX, node.scaleY, node.rotation, node.opacity].map(Math.round);
/**
 * Each action starts at x = 10, y = 20, so a move "by" 30, 40 ends at 40, 60 and a move "to" ends
 * at 30, 40.
 */
const ways: [string, (seconds: number) => Action, number[]][] = [
  ['moveTo', (s) => moveTo(s, 30, 40), [30, 40, 1, 1, 0, 255]],
  ['moveBy', (s) => moveBy(s, 30, 40), [40, 60, 1, 1, 0, 255]],
  ['jumpBy', (s) => jumpBy(s, 30, 40, 99), [40, 60, 1, 1, 0, 255]],
  ['scaleTo', (s) => scaleTo(s, 3, -1), [10, 20, 3, -1, 0, 255]],
  ['rotateTo', (s) => rotateTo(s, 90), [10, 20, 1, 1, 90, 255]],
  ['rotateBy', (s) => repeat(rotateBy(s, 90), 2), [10, 20, 1, 1, 180, 255]],
  ['fadeTo', (s) => fadeTo(s, 0), [10, 20, 1, 1, 0, 0]],
  [
    'there and back',
    (s) => sequence(jumpBy(s, 9, 9, 9), reverse(jumpBy(s, 9, 9, 9))),
    [10, 20, 1, 1, 0, 255],
  ],
];
test.each(ways)('%s ends where it should, in steps, at once and in no time', (_, make, expected) => {
  // Seven steps of 0.3 make 2.1 seconds, enough for the rows that play two actions of one second.
  // A step of 60 swallows everything at once.
  for (const [seconds, step] of [
    [1, 0.3],
    [1, 60],
    [0, 0.01],
  ] as const) {
    // The three rounds share one node, so each has to begin from the same place.
    Object.assign(node, { x: 10, y: 20, scale: 1, rotation: 0, opacity: 255 });
    node.runAction(make(seconds));
    for (let i = 0; i < 7; i++) frames.step(step);
    expect([place(), frames.counts().actions]).toEqual([expected, 0]);
  }
});

test('stopping all actions from inside one drops what comes after it', () => {
  let late = false;
  node.runAction(
    spawn(
      sequence(
        call((on) => on.stopAllActions()),
        call(() => (late = true)),
      ),
      moveTo(0, 9, 9),
    ),
  );
  frames.step(1);
  // An x of 0 shows that the move beside the sequence was dropped too, although it takes no time.
  expect([late, node.x, frames.counts().actions]).toEqual([false, 0, 0]);
});

test('an endless repeat of something that takes no time does not hold the frame', () => {
  let times = 0;
  node.runAction(repeatForever(call(() => times++)));
  frames.step(1);
  frames.step(1);
  expect(times).toBe(2);
});

test('what moves for ever rests while a veil covers the whole screen, and nothing else does', () => {
  const veil = (size: [number, number]) => {
    const sprite = { picture: { name: 'veil', width: 1, height: 1, paint() {} } };
    return frames.show({ pos: [640, 360], size, sprite, components: [use(BlockInput)] });
  };
  node.runAction(repeatForever(moveBy(1, 10, 0)));
  const way = () => {
    const from = node.x;
    frames.step(1);
    return node.x - from;
  };
  veil([600, 400]);
  expect(way()).toBeCloseTo(10);
  const full = veil([1280, 720]);
  // Shown after the veil and so in front of it, which keeps it moving.
  const above = frames.show({});
  above.runAction(repeatForever(moveBy(1, 10, 0)));
  // The list is worked out from left to right: `way()` has to come first, as its frame is what
  // moves `above` to 10.
  expect([way(), above.x]).toEqual([0, 10]);
  full.active = false;
  // Goes on from where it rested: 10 for this second, with nothing made up for the covered one.
  expect(way()).toBeCloseTo(10);
});
