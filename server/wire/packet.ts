import { readBuffer, writeBuffer } from '../../src/base/codec/codec';
import type { WireRecord } from '../../src/base/record';

/** The content of a packet. */
export interface Message {
  main: number;
  sub: number;
  body: Uint8Array;
}

/** A message from a client, which may be malformed: reading past its end throws, and the line is closed. */
export class Packet implements Message {
  constructor(
    readonly main: number,
    readonly sub: number,
    readonly body: Uint8Array,
  ) {}

  read<R extends WireRecord>(type: new () => R) {
    const { buffer, byteOffset, byteLength } = this.body;
    const record = new type();
    readBuffer(record, 0, new DataView(buffer, byteOffset, byteLength), byteLength);
    return record;
  }
}

const NOTHING = new Uint8Array(0);

/**
 * A message with a record, or with its first `size` bytes: many records end in a text, of which only the used
 * part is sent.
 */
export function message(main: number, sub: number, record?: WireRecord, size?: number): Message {
  return { main, sub, body: record ? bytesOf(record, size) : NOTHING };
}

export function bytesOf(record: WireRecord, size = record.fieldSize): Uint8Array {
  const bytes = new Uint8Array(record.fieldSize);
  const view = new DataView(bytes.buffer);
  writeBuffer(record, 0, view);
  writeHighHalves(record, view);
  return bytes.subarray(0, size);
}

/**
 * Adds the high half of 64-bit numbers. The client's own code does not write it, but reads it, and large
 * amounts need it.
 */
function writeHighHalves({ fieldCount, fieldType }: WireRecord, view: DataView) {
  for (const { is64Bit, form, Offset, Value } of fieldType.slice(0, fieldCount)) {
    if (is64Bit && form === 'element') view.setInt32(Offset + 4, Math.floor(Value / 2 ** 32), true);
  }
}

export function joined(parts: Uint8Array[]): Uint8Array {
  return Uint8Array.from(Buffer.concat(parts));
}
