import { storeIn, type TextStore } from '../../platform/stores';
import { parseObject } from './TableStore';
import { userTables } from './tables';
import { quietly } from './textTables';

const LIST = 'numids';

interface Users {
  /** Users whose tables are parked under their id. */
  numid: number[];
  /** The user whose tables have the plain names. */
  owner?: number;
}

function users(store: TextStore): Users {
  const found = parseObject(quietly(() => store.read(LIST)));
  const numid = Array.isArray(found?.numid) ? found.numid.map(Number) : [];
  return { numid, owner: Number(found?.owner) || undefined };
}

const keep = (store: TextStore, list: Users) => store.write(LIST, JSON.stringify(list));

/** The user to whom the tables belong, also after a restart, when no user is signed in yet; 0 if unknown. */
export const ownerOf = (store: TextStore) => users(store).owner ?? 0;

export const setOwner = (store: TextStore, owner: number) =>
  quietly(() => keep(store, { ...users(store), owner }));

/**
 * Parks the current user's tables and restores those of the next, if there are any. Returns false if the
 * store has no room for that; then nothing has changed.
 */
export function switchTables(store: TextStore, current: number, next: number) {
  const others = users(store).numid.filter((id) => id !== next && id !== current);
  const moves = [...movesOf(store, current, true), ...movesOf(store, next, false)];
  return carryOut(store, moves, () => keep(store, { numid: [...others, current], owner: next }));
}

/** Moves each table between its own name and its parked name. */
export const moveTables = (store: TextStore, user: number, park: boolean) =>
  carryOut(store, movesOf(store, user, park));

const parkedName = (table: string, user: number) => `${table}_${user}`;

/** The store as a user finds it, whoever's tables have the plain names now. */
export function storeOf(user: number, store: TextStore) {
  const owner = ownerOf(store);
  if (!user || !owner || user === owner) return store;
  return storeIn(store, (name) => (userTables.includes(name) ? parkedName(name, user) : name));
}

interface Move {
  from: string;
  to: string;
  text: string;
}

function movesOf(store: TextStore, user: number, park: boolean): Move[] {
  return userTables.flatMap((table) => {
    const parked = parkedName(table, user);
    const [from, to] = park ? [table, parked] : [parked, table];
    const text = quietly(() => store.read(from));
    return text === null ? [] : [{ from, to, text }];
  });
}

/**
 * Makes all moves or none. All old names are removed first, so that a nearly full store has room for the new
 * ones.
 */
function carryOut(store: TextStore, moves: Move[], finish = () => {}) {
  for (const { from } of moves) quietly(() => store.remove(from));
  try {
    for (const { to, text } of moves) store.write(to, text);
    finish();
    return true;
  } catch {
    for (const { to } of moves) quietly(() => store.remove(to));
    for (const { from, text } of moves) quietly(() => store.write(from, text));
    return false;
  }
}
