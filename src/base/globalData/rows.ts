import type { Row } from '../storage/TableStore';

/** `_int_id` of a record is the column "id" of its row. */
const column = (member: string) => member.replace(/^_[a-z]+_/, '');

/** Fills the record's members from a stored row or object, as far as it has them in the right type. */
export function fromRow<T extends object>(record: T, row: Row | null): T {
  const members = record as Record<string, unknown>;
  for (const name of Object.keys(record)) {
    const value = row?.[column(name)];
    if (typeof value === typeof members[name]) members[name] = value;
  }
  return record;
}

export const toRow = (record: object): Row =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [column(name), value]));
