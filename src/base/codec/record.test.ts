/*
 * Tests records built from field tables: their layout checks, nested records, members bound to
 * field values, and plain copies. Decoding refills the existing arrays and nested records, so
 * several tests hold a reference across a read or take a copy before a change. A hand-made record
 * shows that the codec needs only the table and the sizes.
 */
import { expect, test } from 'vitest';
import { assign } from './assign';
import { readBuffer, sizeof, writeBuffer } from './codec';
import type { TypeName } from './elements';
import { FieldType } from './FieldType';
import { char, int, longlong, nested, uchar } from './fields';
import { record } from './record';

class Meld extends record(3, { kind: uchar(0), tiles: uchar(1, 2) }) {}
/**
 * `melds` covers bytes 4 to 12 and `last` 11 to 13, so without `overlap` the declaration would
 * throw.
 */
class Hand extends record(
  14,
  { chair: int(0), melds: nested(Meld, 4, 9), last: nested(Meld, 11) },
  { overlap: true },
) {}

test('nested records lie at their stride, and later fields replace the bytes of earlier ones', () => {
  const hand = new Hand();
  hand.chair = 1;
  hand.melds.forEach((meld, i) => {
    meld.kind = i + 1;
    meld.tiles = [i, i];
  });
  hand.last.tiles = [8, 9];
  const bytes = new Uint8Array(sizeof(hand));
  writeBuffer(hand, 0, new DataView(bytes.buffer));
  // The third meld lies at 10 and wrote 3, 2, 2; then `last` at 11 put 0, 8, 9 over its tiles.
  // Reading back therefore gives that meld the tiles 0 and 8.
  expect([...bytes]).toEqual([1, 0, 0, 0, 1, 0, 0, 2, 1, 1, 3, 0, 8, 9]);

  const copy = new Hand();
  const { melds } = copy;
  readBuffer(copy, 0, new DataView(bytes.buffer), bytes.length);
  // Reading fills the nested records already there, so a reference taken earlier stays valid.
  expect(copy.melds).toBe(melds);
  expect(copy.melds[2]).toMatchObject({ kind: 3, tiles: [0, 8] });
  expect(copy.last).toMatchObject({ kind: 0, tiles: [8, 9] });
});

test('a class may give its members another start', () => {
  class End extends record(2, { banker: uchar(0), loser: uchar(1) }) {
    /**
     * This start value has to reach the inherited setter as an assignment. Defined as a property
     * of the instance, it would hide the accessor and the field would keep its 0.
     */
    override banker = 255;
  }
  const view = new DataView(new ArrayBuffer(2));
  writeBuffer(new End(), 0, view);
  // Read big-endian, so the first byte, `banker`, is the high one.
  expect(view.getUint16(0)).toBe(0xff00);
});

test('fields past the count stay at home', () => {
  // `cc` would end at byte 5 of a two-byte record, but fields past `fieldCount` are left out of
  // the layout check as well as of reading.
  class Quit extends record(2, { length: uchar(0), cc: int(1) }, { fieldCount: 1 }) {}
  const quit = new Quit();
  quit.cc = 7;
  readBuffer(quit, 0, new DataView(new ArrayBuffer(2)), 2);
  expect(quit).toMatchObject({ length: 0, cc: 7 });
});

// The check runs when `record` is called, so each row wraps its declaration in a function. Fields
// are sorted by offset first, which is why listing `b` before `a` doesn't hide their overlap.
test.each([
  ['past the end', () => record(4, { a: int(1) })],
  ['nested past the end', () => record(4, { a: nested(Meld, 2) })],
  ['into the next field', () => record(8, { b: uchar(3), a: int(0) })],
  ['half an element', () => record(8, { a: int(0, 6) })],
])('a table that reaches %s is refused', (_, declare) => expect(declare).toThrow(RangeError));

test('a copy is plain data and outlives the next packet', () => {
  const hand = new Hand();
  hand.melds[0].tiles[0] = 5;
  const copy = assign(hand);
  hand.melds[0].tiles[0] = 6;
  expect(copy.melds[0]).toMatchObject({ kind: 0, tiles: [5, 0] });
  expect(copy.Set).toBeUndefined();
  expect(assign(null)).toBeNull();
});

test('records without the helper work too, and an unknown type is passed over', () => {
  // The unknown type shares offset 4 with the last field. Reading has no case for it, so its 7
  // survives while the field after it gets the 0 from the buffer.
  const fieldType = [
    new FieldType('ulong', 0),
    new FieldType('wide' as TypeName, 4),
    new FieldType('ulong', 4),
  ];
  const message = { fieldCount: 3, fieldSize: 8, fieldType, Set() {}, Get() {} };
  fieldType[0].SetValue(1000);
  fieldType[1].SetValue(7);
  const view = new DataView(new ArrayBuffer(8));
  writeBuffer(message, 0, view);
  expect(view.getUint32(0, true)).toBe(1000);
  readBuffer(message, 0, view, 8);
  expect(fieldType.map((field) => field.Value)).toEqual([1000, 7, 0]);
});

test('64-bit arrays keep their texts beside them', () => {
  class Scores extends record(20, { name: char(0, 4), gold: longlong(4, 16) }) {}
  const scores = new Scores();
  // Taken before the read, to show that the texts are replaced inside the same list. Bytes 4 to 7
  // are 1, so the first low half is 0x01010101, or 16843009.
  const texts = scores.fieldType[1].Value2;
  readBuffer(scores, 0, new DataView(new Uint8Array(20).fill(1, 4, 8).buffer), 20);
  expect(scores.gold).toEqual([0x01010101, 0]);
  expect(texts).toEqual(['0,16843009', '0,0']);
});
