/*
 * Runs a frame loop on a fake clock through 1 second in sight, 30 hidden and 5.1 in sight again. A
 * plain event target serves as the document, and the frame callback adds up the seconds and
 * advances the shared scheduler.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Component } from '../Component';
import { stage } from '../Stage';
import { scheduler } from '../scheduler';
import { FrameLoop } from './FrameLoop';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('nothing runs while the page is hidden, and the time away is told and made up for', () => {
  vi.useFakeTimers({ toFake: ['Date', 'performance', 'setTimeout', 'clearTimeout'] });
  vi.stubGlobal('requestAnimationFrame', (run: FrameRequestCallback) =>
    setTimeout(() => run(performance.now()), 16),
  );
  // Read after the fake timers are set, so it cancels what the fake `setTimeout` above started.
  vi.stubGlobal('cancelAnimationFrame', clearTimeout);
  // Must stand before the loop is made, whose constructor listens on `document`.
  const page = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal('document', page);
  const turn = (hidden: boolean) => {
    page.hidden = hidden;
    page.dispatchEvent(new Event('visibilitychange'));
  };
  const told: unknown[] = [];
  const target = {};
  stage.events.on('hide', () => told.push('hide'), target);
  stage.events.on('show', (seconds: number) => told.push(seconds), target);
  let frames = 0;
  let time = 0;
  new FrameLoop((seconds) => {
    frames++;
    time += seconds;
    scheduler.advance(seconds);
  }).start();

  vi.advanceTimersByTime(1000);
  expect(frames).toBeGreaterThan(55);
  turn(true);
  const before = frames;
  vi.advanceTimersByTime(20_000);
  // A message that comes now starts something that takes 15 seconds.
  let isOver = false;
  new Component().after(15, () => (isOver = true));
  vi.advanceTimersByTime(10_000);
  expect(frames).toBe(before);
  turn(false);
  vi.advanceTimersByTime(1000);
  // Of its 15 seconds 10 passed out of sight, so 5 remain: pending after 1, over after 5.1.
  expect(isOver).toBe(false);
  vi.advanceTimersByTime(4100);
  expect(isOver).toBe(true);
  // Without the last 4.1 seconds, 1 + 30 + 1 = 32 remain.
  time -= 4.1;
  expect(told).toEqual(['hide', 30]);
  expect(time).toBeGreaterThan(31.9);
  expect(time).toBeLessThanOrEqual(32);
  stage.events.off('hide', undefined, target);
  stage.events.off('show', undefined, target);
});
