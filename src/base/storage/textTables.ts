import type { TextStore } from '../../platform/stores';
import { parseObject, type Row, type TableStore } from './TableStore';

type Failure = (table: string, text: string, error: unknown) => void;

/** Tables that are kept as one JSON text each. If the store fails, only that write is lost. */
export const textTables = (store: () => TextStore, failed: Failure = () => {}): TableStore => ({
  create(table) {
    quietly(() => store().read(table) || store().write(table, '{}'));
  },

  /** Reads a table. An unreadable text is kept under another name, so that the table can be written again. */
  open(table) {
    const text = quietly(() => store().read(table));
    const found = parseObject(text);
    if (found && !Array.isArray(found)) return found;
    if (text && text !== 'null') quietly(() => store().write(`${table}_unreadable`, text));
    return {};
  },

  add(working, key, value) {
    (working as Row)[key] = value;
  },

  save(table, working) {
    const text = JSON.stringify(working);
    // Skips a write that changes nothing: most settings are saved unchanged, and browsers write slowly.
    if (quietly(() => store().read(table)) === text) return;
    try {
      store().write(table, text);
    } catch (error) {
      failed(table, text, error);
    }
  },

  read: (table) => parseObject(quietly(() => store().read(table))),
});

export function quietly<T>(run: () => T) {
  try {
    return run();
  } catch {
    return null;
  }
}
