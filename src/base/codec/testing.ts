import { fill } from '../record';
import { readBuffer, sizeof, type WireRecord, writeBuffer } from './codec';

/** The bytes of a message with the given members. */
export function bytes<R extends WireRecord>(type: new () => R, values: Partial<R> = {}) {
  const record = fill(type, values);
  const view = new DataView(new ArrayBuffer(sizeof(record)));
  writeBuffer(record, 0, view);
  return new Uint8Array(view.buffer);
}

/** The record in a body. The end of a short body counts as 0. */
export function read<R extends WireRecord>(type: new () => R, body: Uint8Array) {
  const record = new type();
  const view = new DataView(new ArrayBuffer(400));
  new Uint8Array(view.buffer).set(body);
  readBuffer(record, 0, view, body.length);
  return record;
}

export const hex = (body: Uint8Array) => Buffer.from(body).toString('hex');
export const zeros = (count: number) => '00'.repeat(count);
