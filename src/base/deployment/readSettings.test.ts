/*
 * Checks how a settings file and addresses written by hand become the values that the client uses.
 * `readSettings` changes the shared `settings` object in place, so the first test puts the old
 * values back at its end; the refusals after it count on edition 205 standing there again. The
 * address tests need no settings: they call `serverAddress` and `hostName` directly.
 */
import { expect, test, vi } from 'vitest';
import { settings, socketAddress, webAddress } from '../settings';
import { readSettings, SettingsError } from './readSettings';
import { hostName, serverAddress } from './writtenAddress';

test('a deployment changes what it names, and slips are told', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // A deep copy, since reading writes into the nested objects, too.
  const before = structuredClone(settings);
  // The text starts with a byte order mark, which `JSON.parse` would refuse if it weren't trimmed
  // off first.
  readSettings(`\uFEFF{
    "edition": "298",
    "secondsHidden": "long",
    "hosts": { "config": "https://config.example/", "match": 7 },
    "editions": { "205": { "server": "ws://127.0.0.1:8080/", "sharePictures": { "205": "https://a/b.png" } } },
    "addressListKey": [1, 2, 3, 4, 5],
    "__proto__": { "testServer": "x" },
    "toString": "x"
  }`);
  expect(settings.hosts).toEqual({ ...before.hosts, config: 'https://config.example' });
  expect(settings.editions[205]).toMatchObject({
    server: 'ws://127.0.0.1:8080',
    signingKey: before.editions[205].signingKey,
  });
  // `JSON.parse` makes `__proto__` an ordinary field, and `settings` has no such field of its own,
  // so it is reported as unknown and `testServer` stays empty.
  expect([settings.editions[298], settings.testServer]).toEqual([before.editions[298], '']);
  expect([settings.edition, settings.secondsHidden]).toEqual([298, before.secondsHidden]);
  expect(settings.addressListKey).toEqual([1, 2, 3, 4, 5]);
  // A warning reads "settings.json: toString is unknown, and left out", so its second word is the
  // field, with its path.
  expect(warn.mock.calls.map(([text]) => text.split(' ')[1])).toEqual([
    'secondsHidden',
    'hosts.match',
    '__proto__',
    'toString',
  ]);
  expect(socketAddress(settings.editions[205].server)).toBe('ws://127.0.0.1:8080/');
  expect(webAddress(settings.hosts.config)).toBe('https://config.example');
  readSettings(JSON.stringify(before));
  expect(settings).toEqual(before);
  warn.mockRestore();
});

test.each([
  ['{ "edition": 298 "secondsHidden": 7 }', /^settings.json: .*JSON/],
  ['<!doctype html>', /web page/],
  ['', /^settings.json: ./],
  ['[]', /object/],
  [
    '{ "edition": 298, "editions": { "206": { "server": "wss://play.example" } } }',
    /editions\.206.* 205, 298, 299/,
  ],
  ['{ "edition": 298, "editions": { "205": "wss://play.example" } }', /editions\.205/],
  [
    '{ "edition": 298, "editions": { "205": { "server": "wss:/play.example" } } }',
    /205\.server.*"wss:\/play/,
  ],
  ['{ "edition": 298, "hosts": { "pay": "https://pay example" } }', /hosts\.pay/],
])('%s can’t be used: nothing of it holds, and the fault has its place', (text, fault) => {
  expect(() => readSettings(text)).toThrow(SettingsError);
  expect(() => readSettings(text)).toThrow(fault);
  // The rows with a faulty edition or host name a valid edition 298 first. It isn't taken over,
  // because all changes are gathered before the first one is assigned.
  expect(settings.edition).toBe(205);
});

test.each([
  ['wss://play.example', 'wss://play.example', 'https://play.example'],
  [' https://Play.example// ', 'wss://Play.example', 'https://Play.example'],
  ['http://play.example:8080/', 'ws://play.example:8080', 'http://play.example:8080'],
  ['play.example/one/two/', 'wss://play.example/one/two', 'https://play.example/one/two'],
  ['//play.example', 'wss://play.example', 'https://play.example'],
  ['192.168.1.5:5173', 'ws://192.168.1.5:5173', 'http://192.168.1.5:5173'],
  ['localhost', 'ws://localhost', 'http://localhost'],
  ['[::1]:80', 'ws://[::1]:80', 'http://[::1]:80'],
  ['玩.example', 'wss://玩.example', 'https://玩.example'],
  ['/files/', undefined, '/files'],
  [' ', '', ''],
  ['https//play.example', undefined, undefined],
  ['wss：//play.example', undefined, undefined],
  ['play.example,other.example', undefined, undefined],
  ['ftp://play.example', undefined, undefined],
  ['https://play.example/?room=1', undefined, undefined],
  ['/files/?room=1', undefined, undefined],
  ['../server', undefined, undefined],
  ['ws://play.example:99999', undefined, undefined],
  ['play.example:0', undefined, undefined],
  ['192.168.1.500', undefined, undefined],
  ['[::1::]:80', undefined, undefined],
])('"%s" is the game server %s and the web server %s', (written, game, web) => {
  expect([serverAddress(written, 'ws'), serverAddress(written, 'http')]).toEqual([game, web]);
});

test('phones want the name alone', () => {
  const written = ['wss://play.example:8080/one', ' play.example/', '10.0.0.1', ''];
  expect(written.map(hostName)).toEqual(['play.example', 'play.example', '10.0.0.1', '']);
});
