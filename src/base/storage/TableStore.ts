/** Where tables live. The working value is what a table holds between opening and saving. */
export interface TableStore {
  create(table: string): void;
  open(table: string): unknown;
  add(working: unknown, key: string, value: unknown): void;
  save(table: string, working: unknown, mode: number): void;
  read(table: string, keys?: string | (string | number)[]): Row | null;
}

// biome-ignore lint/suspicious/noExplicitAny: what a device has kept, in whatever form; readers check it
export type Row = Record<string, any>;

/** The object in a stored text, or null when there is none to read. */
export function parseObject(text: string | null | undefined): Row | null {
  try {
    const value = JSON.parse(text || 'null');
    return typeof value === 'object' ? value : null;
  } catch {
    return null;
  }
}
