import type { TextStore } from '../../platform/stores';
import { parseObject, type Row, type TableStore } from './TableStore';

type Failure = (table: string, text: string, error: unknown) => void;

/** Tables kept as one JSON text each. A store that fails loses the write, never the client. */
export const textTables = (store: () => TextStore, failed: Failure = () => {}): TableStore => ({
  create(table) {
    quietly(() => store().read(table) || store().write(table, '{}'));
  },

  /** What can't be read is put aside, or it would stop every later write. */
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
    // Most settings are kept again as they were, and browsers take their time to write.
    if (quietly(() => store().read(table)) === text) return;
    try {
      store().write(table, text);
    } catch (error) {
      failed(table, text, error);
    }
  },

  read: (table) => parseObject(quietly(() => store().read(table))),
});

export function quietly<T>(run: () => T): T | null {
  try {
    return run();
  } catch {
    return null;
  }
}
