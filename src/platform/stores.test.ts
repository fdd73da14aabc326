/*
 * Checks what `browserStore` keeps and how the switches in an address change it and the platform.
 * A stubbed `window` supplies the storage where a test needs one. The platform and `hosts.store`
 * are shared by all tests here, and only the platform is set back after each.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { hosts } from './hosts';
import { isH5, isIOS, runOn } from './profile';
import { readSwitches } from './start';
import { browserStore } from './stores';

/** The browser's store, as far as the client uses it. */
function fakeStore() {
  const items = new Map<string, string>();
  return {
    // A map gives undefined for a missing name, while the tests compare with null as a browser's
    // store gives it.
    getItem: (name: string) => items.get(name) ?? null,
    setItem: (name: string, text: string) => void items.set(name, text),
    removeItem: (name: string) => void items.delete(name),
  };
}

afterEach(() => {
  vi.unstubAllGlobals();
  runOn('browser');
});

test('two tabs with switches of their own remember two users', () => {
  vi.stubGlobal('window', { localStorage: fakeStore() });
  hosts.store = browserStore('localStorage');
  hosts.store.write('accouts', 'first');
  readSwitches('?try-store=2&try-platform=ios');
  expect([hosts.store.read('accouts'), isIOS()]).toEqual([null, true]);
  hosts.store.write('accouts', 'second');
  // The second store is made without the switch, so it shows the names as the browser holds them:
  // `first` must survive there.
  expect([hosts.store.read('accouts'), browserStore('localStorage').read('accouts')]).toEqual([
    'second',
    'first',
  ]);
  hosts.store.remove('accouts');
  expect([hosts.store.read('accouts'), browserStore('localStorage').read('accouts')]).toEqual([
    null,
    'first',
  ]);
  hosts.store.write('accouts', 'third');
  // Edition and store are joined to `298/2`, so the text written under `2` alone is not found.
  expect(readSwitches('?try-store=2&try-edition=298')).toBe(298);
  expect(hosts.store.read('accouts')).toBeNull();
});

test('what advertising adds to a link changes nothing', () => {
  const { store } = hosts;
  expect(readSwitches('?platform=android&store=2&edition=7&renderer=webgl')).toBeUndefined();
  expect([hosts.store, isH5()]).toEqual([store, true]);
});

test.each(['localStorage', 'sessionStorage'] as const)(
  'without %s a browser remembers as long as the page lives',
  (name) => {
    // The getter throws as soon as the store is asked for, before any text is read, so
    // `browserStore` has to fall back to memory.
    const forbidden = {
      get [name](): Storage {
        throw new DOMException('Access is denied', 'SecurityError');
      },
    };
    vi.stubGlobal('window', forbidden);
    const store = browserStore(name);
    store.write('accouts', 'first');
    expect(store.read('accouts')).toBe('first');
  },
);
