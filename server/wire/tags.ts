import { tagDataDescribe } from '../../src/base/GlobalField';
import { fill } from '../../src/base/record';
import { bytesOf, joined } from './packet';

/** An optional field behind a record. */
export function tag(id: number, data: Uint8Array): Uint8Array {
  return joined([bytesOf(fill(tagDataDescribe, { wDataSize: data.length, wDataDescribe: id })), data]);
}

/** An optional text with one byte per character, at most `limit`: clients skip longer ones. */
export const textTag = (id: number, text: string, limit: number) =>
  tag(id, Buffer.from(text.slice(0, limit), 'latin1'));

export function numberTag(id: number, value: number) {
  const data = new Uint8Array(4);
  new DataView(data.buffer).setInt32(0, value, true);
  return tag(id, data);
}
