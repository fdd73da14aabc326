/*
 * Passes awkward hosts through `meetHost` and checks what the client gets from `hosts` afterwards:
 * silence, a status as text, and methods that throw.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { onError } from '../engine';
import { hosts, type MiniGame } from './hosts';
import { runOn } from './profile';
import { meetHost } from './start';

/**
 * A copy, because `hosts` is one shared object that is changed in place; the values are put back
 * after each test.
 */
const before = { ...hosts };

afterEach(() => {
  vi.useRealTimers();
  Object.assign(hosts, before);
  runOn('browser');
});

/** Meets a messenger with only these methods. */
function meet(miniGame: object) {
  // Frozen, so that an attempt to wrap the methods on the messenger's own object would fail.
  meetHost({ platform: 'minigame', miniGame: Object.freeze(miniGame) as MiniGame });
  return hosts.miniGame;
}

test('a silent messenger does not hold up a log-on; one that waits for the user may take any time', async () => {
  vi.useFakeTimers();
  const silence = () => new Promise<never>(() => {});
  const host = { logonCode: silence, requestPayment: silence, showFilm: silence };
  const { logonCode, requestPayment, showFilm } = meet(host);
  const ended: string[] = [];
  logonCode().catch(() => ended.push('code'));
  requestPayment({} as never).catch(() => ended.push('payment'));
  showFilm('').catch(() => ended.push('film'));
  // Ten minutes are far beyond the 10 seconds that `logonCode` gets, while the other two have no
  // timer at all.
  await vi.advanceTimersByTimeAsync(600_000);
  expect(ended).toEqual(['code']);
});

test("the status of a host's web answer may come as a text", async () => {
  const request = async () => ({ status: '404' as never, text: '' });
  meetHost({ platform: 'minigame', request });
  expect(await hosts.request('settings.json')).toEqual({ status: 404, text: '' });
});

test('what a messenger throws ends only what was asked, and a promise fails with it', async () => {
  const errors: unknown[] = [];
  const former = onError((error) => errors.push(error));
  const broken = () => {
    throw new Error('not on this phone');
  };
  const messenger = meet({ launchQuery: broken, saveScreen: broken, openSupport: () => undefined });
  expect(messenger.launchQuery()).toEqual({});
  await expect(messenger.saveScreen({ left: 0, top: 0, width: 1, height: 1 })).rejects.toThrow('not on');
  expect(await messenger.openSupport()).toBeUndefined();
  onError(former);
  // Just `launchQuery` is reported, since the spare answers in its place. The error of
  // `saveScreen` reaches the caller through the rejected promise.
  expect(errors).toHaveLength(1);
});
