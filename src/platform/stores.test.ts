import { afterEach, expect, test, vi } from 'vitest';
import { hosts } from './hosts';
import { isIOS, runOn } from './profile';
import { readSwitches } from './start';
import { browserStore } from './stores';

/** The browser's store: its items are its own members, as there. */
function fakeStore() {
  const items: Record<string, string> & { [Symbol.iterator]?: never } = {};
  const methods = {
    getItem: (name: string) => items[name] ?? null,
    setItem: (name: string, text: string) => void (items[name] = text),
    removeItem: (name: string) => void delete items[name],
  };
  for (const [name, value] of Object.entries(methods)) Object.defineProperty(items, name, { value });
  return items;
}

afterEach(() => {
  vi.unstubAllGlobals();
  runOn('browser');
});

test('two tabs with switches of their own remember two users', () => {
  vi.stubGlobal('window', { localStorage: fakeStore() });
  hosts.store = browserStore();
  hosts.store.write('accouts', 'first');
  readSwitches('?store=2&platform=ios');
  expect([hosts.store.read('accouts'), hosts.store.names(), isIOS()]).toEqual([null, [], true]);
  hosts.store.write('accouts', 'second');
  expect(hosts.store.names()).toEqual(['accouts']);
  hosts.store.remove('accouts');
  expect([hosts.store.read('accouts'), browserStore().read('accouts')]).toEqual([null, 'first']);
});
