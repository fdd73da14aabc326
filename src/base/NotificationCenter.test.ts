/*
 * Checks that the center tells a target once however often it registered the same handler, lets
 * observers leave or post during a call, passes over destroyed ones and carries on after one
 * throws. The tests share the one center, so what a test adds it also removes, or leaves to the
 * center to drop. `told` starts empty each time.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component, onError } from '../engine';
import { MSG_EFFECT_VOLUME_UPDATE, MSG_MUSIC_VOLUME_UPDATE, NotifyType } from './globalData/notifications';
import { NotificationCenter } from './NotificationCenter';

let told: unknown[];
beforeEach(() => (told = []));

/** An observer that keeps the arguments of each call. */
class Listener extends Component {
  /**
   * Keeps the argument list as one entry, so an event without arguments still leaves an empty
   * array to count.
   */
  hear(...args: unknown[]) {
    told.push(args);
  }
}

test('a target that registers twice is told once, and not at all after one removal', () => {
  const screen = new Listener();
  NotificationCenter.addObserver('A', screen, screen.hear);
  NotificationCenter.addObserver('A', screen, screen.hear);
  NotificationCenter.postNotification('A', 7, '/face/7.png');
  expect(told).toEqual([[7, '/face/7.png']]);
  NotificationCenter.removeObserver('A', screen);
  NotificationCenter.postNotification('A', 8);
  expect(told).toHaveLength(1);
});

test('observers may leave and post while they are told; the inner event comes first', () => {
  const screen = {
    outer() {
      // Leaving in the middle of the call must not make the center skip `last`, which comes next.
      NotificationCenter.removeObserver('outer', this);
      NotificationCenter.postNotification('inner');
      told.push('outer');
    },
    inner: () => told.push('inner'),
  };
  const last = new Listener();
  NotificationCenter.addObserver('outer', screen, screen.outer);
  NotificationCenter.addObserver('outer', last, last.hear);
  NotificationCenter.addObserver('inner', screen, screen.inner);
  // The first post gives 'inner', 'outer' and an empty list from `last`; the second reaches `last`
  // alone, as `outer` has left.
  NotificationCenter.postNotification('outer');
  NotificationCenter.postNotification('outer');
  expect(told).toEqual(['inner', 'outer', [], []]);
  NotificationCenter.removeObserver('outer', last);
  NotificationCenter.removeObserver('inner', screen);
});

test('a destroyed screen hears nothing and is forgotten', () => {
  const before = NotificationCenter.observerCount;
  const screen = new Listener();
  NotificationCenter.addObserver('A', screen, screen.hear);
  // No removeObserver follows, so the count returns to `before` only if the center drops the
  // registration itself.
  screen.isValid = false;
  NotificationCenter.postNotification('A');
  expect(told).toEqual([]);
  expect(NotificationCenter.observerCount).toBe(before);
});

test("one observer's mistake keeps nothing from the others", () => {
  const errors: unknown[] = [];
  const previous = onError((error) => errors.push(error));
  const broken = { fail: () => JSON.parse('{') };
  const screen = new Listener();
  // Registered first, so that its exception comes before the turn of `screen`.
  NotificationCenter.addObserver('A', broken, broken.fail);
  NotificationCenter.addObserver('A', screen, screen.hear);
  NotificationCenter.postNotification('A');
  // Put back before the checks, so that a failing one cannot leave the collecting handler in place
  // for later tests.
  onError(previous);
  expect([errors.length, told.length]).toEqual([1, 1]);
  NotificationCenter.removeObserver('A', broken);
  NotificationCenter.removeObserver('A', screen);
});

test('names and ids that scripts and pages rely on', () => {
  // Both names are one event: a post under either reaches the observers of both.
  expect(MSG_EFFECT_VOLUME_UPDATE).toBe(MSG_MUSIC_VOLUME_UPDATE);
  expect(NotifyType.DIALOGLAYERONBTNYES).toBe(26);
  expect(NotifyType.JSCALLBACKGASHAPON).toBe(37);
});
