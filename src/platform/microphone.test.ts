/*
 * Follows the state of the one sound context that `microphone` keeps between recordings. `record`
 * opens and listens, and gives back a function that ends the recording and then lets the context
 * rest.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TestContext } from '../engine/audio/testing';
import { microphone } from './microphone';

/** Connects to anything. */
const part = () => ({ connect: (next: unknown) => next, disconnect() {} });
const stream = { getTracks: () => [], getAudioTracks: () => [] } as unknown as MediaStream;

beforeEach(() => {
  vi.stubGlobal(
    'AudioContext',
    class extends TestContext {
      /**
       * `listen` takes the context from the source to make its processor, so the source has to
       * carry it.
       */
      createMediaStreamSource = () => ({ ...part(), context: this });
      createScriptProcessor = part;
    },
  );
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia: async () => stream } });
});
afterEach(() => vi.unstubAllGlobals());

async function record() {
  const { end } = microphone.listen(await microphone.open(), { hear() {}, lose() {} });
  return () => {
    end();
    microphone.rest();
  };
}
/**
 * Polls, because waking and resting finish later. The list must have exactly one entry, so a
 * second context would fail too.
 */
const becomes = (state: string) =>
  expect.poll(() => TestContext.all.map(({ state }) => state)).toEqual([state]);

test('the microphone’s sound context runs for recordings alone, also for one right after another', async () => {
  const end = await record();
  await becomes('running');
  end();
  await becomes('suspended');
  const endAgain = await record();
  endAgain();
  const endLast = await record();
  await becomes('running');
  endLast();
  await becomes('suspended');
});

test('it rests after a question that the user refuses, and after a call', async () => {
  (await record())();
  void microphone.open();
  await becomes('running');
  microphone.rest();
  await becomes('suspended');
  const [context] = TestContext.all;
  // A phone call ends with the context running again, though nobody records; its state change has
  // to send it back to rest.
  await context.become('interrupted');
  await context.become('running');
  await becomes('suspended');
});
