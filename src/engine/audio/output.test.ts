/*
 * Takes the shared output through a pause and a call on a simulated context, whose late state
 * changes make polling necessary.
 */
import { expect, test, vi } from 'vitest';
import { output } from './output';
import { TestContext } from './testing';

test('the sound is back after a short look at another app, and after a call, without a touch', async () => {
  vi.stubGlobal('AudioContext', TestContext);
  output.open();
  const [context] = TestContext.all;
  const isBack = () => expect.poll(() => context.state).toBe('running');
  await isBack();
  output.pause();
  // The state is still 'running' here; the later 'suspended' event makes the output wake it.
  output.resume();
  await isBack();
  await context.become('interrupted');
  await context.become('suspended');
  await isBack();
  output.pause();
  await expect.poll(() => context.state).toBe('suspended');
  vi.unstubAllGlobals();
});
