import { expect, test, vi } from 'vitest';
import { output } from './output';

/** Changes its state a moment after it was asked to, as browsers do, and not at all during a phone call. */
class Context extends EventTarget {
  state = 'suspended';
  suspend = async () => this.become('suspended');
  resume = async () => {
    if (this.state === 'interrupted') throw new Error('a call');
    await this.become('running');
  };

  async become(state: string) {
    await null;
    this.state = state;
    this.dispatchEvent(new Event('statechange'));
  }
}

test('the sound is back after a short look at another app, and after a call, without a touch', async () => {
  const contexts: Context[] = [];
  vi.stubGlobal(
    'AudioContext',
    class extends Context {
      constructor() {
        super();
        contexts.push(this);
      }
    },
  );
  output.open();
  const context = contexts[0];
  const isBack = () => expect.poll(() => context.state).toBe('running');
  await isBack();
  output.pause();
  output.resume();
  await isBack();
  await context.become('interrupted');
  await context.become('suspended');
  await isBack();
  output.pause();
  await expect.poll(() => context.state).toBe('suspended');
  vi.unstubAllGlobals();
});
