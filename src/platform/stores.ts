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

/** A store within another one, whose names begin with the prefix. */
export const storeIn = (store: TextStore, prefix: string): TextStore => ({
  read: (name) => store.read(prefix + name),
  write: (name, text) => store.write(prefix + name, text),
  remove: (name) => store.remove(prefix + name),
});

/** The browser's own store. */
export function browserStore(): TextStore {
  const store = storeOfPage();
  if (!store) return memoryStore();
  return {
    read: (name) => store.getItem(name),
    write: (name, text) => store.setItem(name, text),
    remove: (name) => store.removeItem(name),
  };
}

/** Where the user forbids pages to keep anything, even asking for the store throws. */
function storeOfPage() {
  try {
    return globalThis.window?.localStorage;
  } catch {
    return undefined;
  }
}
