import { HEAD_SIZE } from '../GlobalDef';
import { readBuffer } from '../lobby_define';
import type { WireRecord } from '../record';

export type RecordType<R> = { new (): R; readonly fieldSize: number };

/**
 * A packet's body as a record; nothing when the body is too short to be one. A record that ends in a text
 * or in bytes may travel short: `least` is what must be there.
 */
export function readBody<R extends WireRecord>(
  type: RecordType<R>,
  view: DataView,
  size: number,
  least = type.fieldSize,
) {
  return size < least ? undefined : readRecord(new type(), view, HEAD_SIZE, HEAD_SIZE + size);
}

/**
 * Reads messages that come in crowds. Each is good until the next one comes, which takes the same record:
 * nobody may keep it.
 */
export function bodyReader<R extends WireRecord>(type: RecordType<R>) {
  const record = new type();
  return (view: DataView, size: number) =>
    size < type.fieldSize ? undefined : readRecord(record, view, HEAD_SIZE, HEAD_SIZE + size);
}

/** A body of records, one after another; nothing when it holds no whole number of them. */
export function readBodies<R extends WireRecord>(type: RecordType<R>, view: DataView, size: number) {
  if (size % type.fieldSize !== 0) return undefined;
  return Array.from({ length: size / type.fieldSize }, (_, i) => {
    const start = HEAD_SIZE + i * type.fieldSize;
    return readRecord(new type(), view, start, start + type.fieldSize);
  });
}

function readRecord<R extends WireRecord>(record: R, view: DataView, start: number, end: number) {
  readBuffer(record, start, view, end);
  record.Get();
  return record;
}

/** Gold that somebody holds is never negative: what arrives as such lies between 2^31 and 2^32. */
export const heldGold = (gold: number) => (gold < 0 ? gold + 2 ** 32 : gold);
