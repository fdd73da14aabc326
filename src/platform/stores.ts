/** Texts kept by name through restarts. Every call may throw: stores are full, closed or switched off. */
export interface TextStore {
  read(name: string): string | null;
  write(name: string, text: string): void;
  remove(name: string): void;
  names(): string[];
}

/** Lasts as long as the page: for tests, and where a browser keeps nothing. */
export function memoryStore(items: Record<string, string> = {}): TextStore {
  return {
    read: (name) => (Object.hasOwn(items, name) ? items[name]! : null),
    write: (name, text) => {
      items[name] = String(text);
    },
    remove: (name) => {
      delete items[name];
    },
    names: () => Object.keys(items),
  };
}

/** The browser's own store. With a prefix, two tabs can play two users. */
export function browserStore(prefix = ''): TextStore {
  const store = globalThis.window?.localStorage;
  if (!store) return memoryStore();
  return {
    read: (name) => store.getItem(prefix + name),
    write: (name, text) => store.setItem(prefix + name, text),
    remove: (name) => store.removeItem(prefix + name),
    names: () =>
      Object.keys(store)
        .filter((name) => name.startsWith(prefix))
        .map((name) => name.slice(prefix.length)),
  };
}
