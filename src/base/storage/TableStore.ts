/** A place that keeps tables. The working value is the content of a table between `open` and `save`. */
export interface TableStore {
  create(table: string): void;
  open(table: string): unknown;
  add(working: unknown, key: string, value: unknown): void;
  save(table: string, working: unknown, mode: number): void;
  read(table: string, keys?: string | (string | number)[]): Row | null;
}

// biome-ignore lint/suspicious/noExplicitAny: what a device has kept, in whatever form; readers check it
export type Row = Record<string, any>;

/** The object in a stored text; null if there is none. */
export function parseObject(
  text: string | null | undefined,
  revise?: Parameters<typeof JSON.parse>[1],
): Row | null {
  try {
    const value = JSON.parse(text || 'null', revise);
    return typeof value === 'object' ? value : null;
  } catch {
    return null;
  }
}
