/** Texts kept by name through restarts. Every call may throw: stores are full, closed or switched off. */
export interface TextStore {
  read(name: string): string | null;
  write(name: string, text: string): void;
  remove(name: string): void;
}

/** Lasts as long as the page: for tests, and where a browser keeps nothing. */
export function memoryStore(items: Record<string, string> = {}): TextStore {
  return {
    read: (name) => (Object.hasOwn(items, name) ? items[name] : null),
    write: (name, text) => {
      items[name] = String(text);
    },
    remove: (name) => {
      delete items[name];
    },
  };
}

/** A store within another one, which has its own names for the texts. */
export const storeIn = (store: TextStore, nameOf: (name: string) => string): TextStore => ({
  read: (name) => store.read(nameOf(name)),
  write: (name, text) => store.write(nameOf(name), text),
  remove: (name) => store.remove(nameOf(name)),
});

/** One of the browser's own stores: the session's lasts as long as the tab, whatever pages it shows. */
export function browserStore(name: 'localStorage' | 'sessionStorage'): TextStore {
  const store = storeOfPage(name);
  if (!store) return memoryStore();
  return {
    read: (name) => store.getItem(name),
    write: (name, text) => store.setItem(name, text),
    remove: (name) => store.removeItem(name),
  };
}

/** Where the user forbids pages to keep anything, even asking for the store throws. */
function storeOfPage(name: 'localStorage' | 'sessionStorage') {
  try {
    return globalThis.window?.[name];
  } catch {
    return undefined;
  }
}
