import { HEAD_SIZE } from '../GlobalDef';
import { readBuffer } from '../lobby_define';
import type { WireRecord } from '../record';

export type RecordType<R> = { new (): R; readonly fieldSize: number };

/**
 * Reads a packet's body as a record; undefined if the body is too short. A record that ends in a text or in
 * bytes may be cut short: `least` is the size that it must have.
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
 * The size that a record must have. Servers may leave out the end of its last list of bytes or text, as far as that is
 * empty.
 */
export function leastSize(type: RecordType<WireRecord>) {
  const { fieldSize, fieldType } = new type();
  const { Offset, Size, width } = fieldType.reduce((last, field) =>
    field.Offset > last.Offset ? field : last,
  );
  return Size > 0 && width === 1 ? Offset : fieldSize;
}

/** Makes a reader for frequent messages. It uses one record again and again, so callers must not keep it. */
export function bodyReader<R extends WireRecord>(type: RecordType<R>) {
  const record = new type();
  return (view: DataView, size: number) =>
    size < type.fieldSize ? undefined : readRecord(record, view, HEAD_SIZE, HEAD_SIZE + size);
}

/** Reads a body of several records; undefined if the last one is not complete. */
export function readBodies<R extends WireRecord>(type: RecordType<R>, view: DataView, size: number) {
  if (size % type.fieldSize !== 0) return undefined;
  return Array.from({ length: size / type.fieldSize }, (_, i) => {
    const start = HEAD_SIZE + i * type.fieldSize;
    return readRecord(new type(), view, start, start + type.fieldSize);
  });
}

function readRecord<R extends WireRecord>(record: R, view: DataView, start: number, end: number) {
  readBuffer(record, start, view, end);
  return record;
}

/** A user's gold. It is never negative: such a value stands for one between 2^31 and 2^32. */
export const heldGold = (gold: number) => (gold < 0 ? gold + 2 ** 32 : gold);
