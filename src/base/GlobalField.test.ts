/*
 * Checks how optional fields are written behind a record and read back, how the walk over them
 * ends at damaged data, and how single numbers and texts turn into bytes and back. The round trip
 * lets writer and readers share one buffer; the other cases start from literal bytes.
 */
import { expect, test } from 'vitest';
import {
  CRecvPacketHelper,
  CSendPacketHelper,
  DTP_USER_COMPANION,
  DTP_USER_GROUP_NAME,
  DTP_USER_NICKNAME,
  tagDataDescribe,
  taggedFields,
} from './GlobalField';

const reader = (...bytes: number[]) => {
  const buffer = Uint8Array.from(bytes);
  return new CRecvPacketHelper(buffer, new DataView(buffer.buffer), buffer.length);
};

test('fields written behind a record are read back in order', () => {
  const buffer = new Uint8Array(60);
  const view = new DataView(buffer.buffer);
  const writer = new CSendPacketHelper(buffer, view, buffer.length);
  writer.SetDataSize(8);
  expect(writer.AddPacket(writer.AddString('abc', 32), 32, DTP_USER_NICKNAME)).toBe(true);
  expect(writer.AddPacket(writer.AddNumber('uchar', 1), 1, DTP_USER_COMPANION)).toBe(true);
  expect(writer.AddPacket([], 0, DTP_USER_GROUP_NAME)).toBe(true);
  // The fields so far end at byte 53. Four bytes of descriptor and four of data would reach 61,
  // past the 60 of the buffer, so the field is refused and the size stays.
  expect(writer.AddPacket([1, 2, 3, 4], 4, DTP_USER_GROUP_NAME)).toBe(false);
  expect(writer.GetDataSize()).toBe(8 + 36 + 5 + 4);
  // Size 32 and id 10 as little-endian 16-bit numbers, then the text.
  expect([...buffer.slice(8, 16)]).toEqual([0x20, 0, 0x0a, 0, 0x61, 0x62, 0x63, 0]);

  const [name, companion, group, ...rest] = taggedFields(view, 8, writer.GetDataSize());
  const text = new CRecvPacketHelper(buffer, view, 0);
  expect([name[0], text.GetString(name[1])]).toEqual([DTP_USER_NICKNAME, 'abc']);
  expect([companion[0], text.GetNumber('uchar', companion[1])]).toEqual([DTP_USER_COMPANION, 1]);
  // A field of size 0 keeps its place in the walk but has no bytes to give.
  expect(group).toEqual([DTP_USER_GROUP_NAME, undefined]);
  expect(rest).toEqual([]);
});

// A descriptor is a size and an id of two bytes each: the third row promises 5 bytes for id 14 and
// holds 3. In the last row id 0 stops the walk although a whole field follows.
test.each([
  ['no data', []],
  ['half a descriptor', [5, 0, 14]],
  ['a field cut short', [5, 0, 14, 0, 1, 2, 3]],
  ['id 0 before more fields', [1, 0, 0, 0, 9, 1, 0, 14, 0, 9]],
])('%s ends the walk', (_, bytes) => {
  const describe = new tagDataDescribe();
  reader(...bytes).GetData(describe);
  expect(describe.wDataDescribe).toBe(0);
  expect([...taggedFields(new DataView(Uint8Array.from(bytes).buffer), 0, bytes.length)]).toEqual([]);
});

// Missing bytes count as zero and surplus ones are ignored: [7, 1] gives 7 + 1 * 256 = 263, and
// the 9 behind a full uint is dropped. A longlong reads as 0 whatever it holds here.
test.each([
  ['int', [7, 1], 263],
  ['int', [255, 255, 255, 255], -1],
  ['uint', [255, 255, 255, 255, 9], 2 ** 32 - 1],
  ['uchar', [7], 7],
  ['double', [0, 0, 0, 0, 0, 0, 0xf8, 0x3f], 1.5],
  ['longlong', [1, 0, 0, 0, 0, 0, 0, 0], 0],
  ['int', [], 0],
] as const)('number of type %s from %j', (type, bytes, value) => {
  expect(reader().GetNumber(type, bytes)).toBe(value);
});

test('numbers and texts take their fixed width', () => {
  const writer = new CSendPacketHelper(new Uint8Array(), new DataView(new ArrayBuffer(0)), 0);
  expect([...writer.AddNumber('ushort', 65535)]).toEqual([255, 255]);
  expect([...writer.AddNumber('longlong', 1)]).toEqual([]);
  // Of each letter the low byte is kept: U+4E2D becomes 0x2d.
  expect([...writer.AddString('中b', 3)]).toEqual([0x2d, 0x62, 0]);
  expect(reader().GetString([0x61, 0, 0x62, 0])).toBe('ab');
});
