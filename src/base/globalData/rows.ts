import type { Row } from '../storage/TableStore';

/** The column of a member: `_int_id` is kept as "id". */
const column = (member: string) => member.replace(/^_[a-z]+_/, '');

/**
 * Fills the record's members from a stored row or an object. Numbers may come as texts, and texts as numbers.
 */
export function fromRow<T extends object>(record: T, row: Row | null) {
  const members = record as Record<string, unknown>;
  for (const [name, start] of Object.entries(members)) {
    const value = row?.[column(name)];
    if (typeof value !== 'string' && typeof value !== 'number') continue;
    if (typeof start === 'string') members[name] = String(value);
    else if (value !== '' && Number.isFinite(Number(value))) members[name] = Number(value);
  }
  return record;
}

export const toRow = (record: object): Row =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [column(name), value]));
