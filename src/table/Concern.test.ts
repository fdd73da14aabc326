/*
 * Checks which bodies `reader` accepts when they are shorter or longer than their record. A last
 * list may be cut off and is filled with zeros, but whatever stands before it must be complete.
 */
import { expect, test } from 'vitest';
import { HEAD_SIZE } from '../base/GlobalDef';
import { char, int, record, uchar } from '../base/record';
import { reader } from './Concern';

/**
 * The list is declared first although it stands last in the bytes, so it comes first in
 * `fieldType`, before the chair.
 */
class Cards extends record(8, { cards: uchar(4, 4), chair: int(0) }) {}
class Counts extends record(8, { chair: int(0), count: int(4) }) {}
class Text extends record(6, { length: uchar(0), text: char(1, 5) }) {}

/** Reads a body of ones that ends after so many bytes, in a buffer that goes on with the bytes of another packet. */
function read(type: typeof Cards | typeof Counts | typeof Text, size: number) {
  // Nines follow the body, so a byte read beyond its end would show as 9 where 0 is expected.
  const buffer = new Uint8Array(HEAD_SIZE + 64).fill(9);
  buffer.fill(1, 0, HEAD_SIZE + size);
  const heard: unknown[] = [];
  reader<InstanceType<typeof type>>(type, (body) => heard.push(body))(new DataView(buffer.buffer), size);
  return heard;
}

/**
 * Four bytes of 1 read as an int, the same in either byte order.
 */
const one = 0x01010101;

test.each([
  ['a list without its last places', Cards, 6, [1, 1, 0, 0]],
  ['a list without places', Cards, 4, [0, 0, 0, 0]],
  ['a whole list', Cards, 8, [1, 1, 1, 1]],
  ['more than the record', Cards, 16, [1, 1, 1, 1]],
] as const)('%s is read', (_, type, size, cards) => {
  expect(read(type, size)).toMatchObject([{ fieldType: [{ Value: cards }, { Value: one }] }]);
});

// The chair fills bytes 0 to 3, so a body of 3 cuts it, while 4 is enough above. `Counts` has no
// list that could be missing, so 7 of its 8 bytes do not do.
test.each([
  ['what stands before the list', Cards, 3],
  ['a number', Counts, 7],
  ['the length of a text', Text, 0],
] as const)('a message without %s is passed over', (_, type, size) => {
  expect(read(type, size)).toEqual([]);
});
