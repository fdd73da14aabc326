/*
 * Applies one deployment with valid, mistyped and unknown entries to the shared `settings` and
 * compares the result with a clone taken before. The settings are changed in place, so the same
 * clone restores them at the end.
 */
import { expect, test, vi } from 'vitest';
import { applySettings, settings, socketAddress } from './settings';

test('a deployment changes what it names, and slips are told', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const before = structuredClone(settings);
  applySettings({
    edition: '298',
    secondsHidden: 'long',
    hosts: { config: 'https://config.example', match: 7 },
    editions: { 205: { server: 'ws://127.0.0.1:8080', sharePictures: { 205: 'https://a/b.png' } }, 999: {} },
    addressListKey: [1, 2, 3, 4, 5],
    __proto__: { testServer: 'x' },
    toString: 'x',
  });
  expect(settings.hosts).toEqual({ ...before.hosts, config: 'https://config.example' });
  expect(settings.editions[205]).toMatchObject({
    server: 'ws://127.0.0.1:8080',
    signingKey: before.editions[205].signingKey,
  });
  // In an object literal `__proto__` sets the prototype, so its `testServer` is merely inherited
  // and must not be taken.
  expect([settings.editions[298], settings.testServer]).toEqual([before.editions[298], '']);
  expect([settings.edition, settings.secondsHidden]).toEqual([298, before.secondsHidden]);
  expect(settings.addressListKey).toEqual([1, 2, 3, 4, 5]);
  // The second word of each warning is the path of the refused entry.
  expect(warn.mock.calls.map(([text]) => text.split(' ')[1])).toEqual([
    'secondsHidden',
    'hosts.match',
    'editions.999',
    'toString',
  ]);
  expect(socketAddress(settings.editions[205].server)).toBe('ws://127.0.0.1:8080/');
  applySettings(before);
  expect(settings).toEqual(before);
  warn.mockRestore();
});
