import type { TextStore } from '../../platform/stores';
import { parseObject } from './TableStore';
import { userTables } from './tables';
import { quietly } from './textTables';

const LIST = 'numids';

interface Users {
  /** Users whose tables are parked under their id. */
  numid: number[];
  /** Whose tables stand under the plain names. */
  owner?: number;
}

function users(store: TextStore): Users {
  const found = parseObject(quietly(() => store.read(LIST)));
  const numid = Array.isArray(found?.numid) ? found.numid.map(Number) : [];
  return { numid, owner: Number(found?.owner) || undefined };
}

const keep = (store: TextStore, list: Users) => quietly(() => store.write(LIST, JSON.stringify(list)));

/** Whose tables these are, also after a restart, when nobody is signed in yet; 0 when nobody has said. */
export const ownerOf = (store: TextStore) => users(store).owner ?? 0;

export const setOwner = (store: TextStore, owner: number) => keep(store, { ...users(store), owner });

/** Parks the current user's tables and brings back those of the next, if there are any. */
export function switchTables(store: TextStore, current: number, next: number) {
  const { numid, owner } = users(store);
  const others = numid.filter((id) => id !== next && id !== current);
  moveTables(store, current, true);
  if (numid.includes(next)) moveTables(store, next, false);
  keep(store, { numid: [...others, current], owner });
}

/** Moves each table between its own name and the one that it is parked under. */
export function moveTables(store: TextStore, user: number, park: boolean) {
  for (const table of userTables) {
    const parked = `${table}_${user}`;
    const [from, to] = park ? [table, parked] : [parked, table];
    quietly(() => {
      const text = store.read(from);
      if (text === null) return;
      // In this order, so that a nearly full store has room.
      store.remove(from);
      store.write(to, text);
    });
  }
}
