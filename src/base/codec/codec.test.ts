/*
 * Checks the wire form of single fields in both directions, then how a cut-off message is read.
 * The table tests wrap one field in a throwaway record, compare its bytes as hex and decode the
 * same text again. Where the wire can't hold the whole value, a row gives what comes back instead.
 * The second table reads `Value2`, the textual form kept beside texts and 64-bit numbers.
 */
import { expect, test } from 'vitest';
import { readBuffer, sizeof, type WireRecord, writeBuffer } from './codec';
import {
  bool,
  char,
  double,
  type Field,
  float,
  int,
  longlong,
  short,
  uchar,
  ulong,
  ulonglong,
  ushort,
} from './fields';
import { record } from './record';

const hex = (view: DataView) =>
  [...new Uint8Array(view.buffer)].map((byte) => byte.toString(16).padStart(2, '0')).join(' ');

const bytes = (text: string) =>
  new DataView(Uint8Array.from(text.split(' '), (b) => Number.parseInt(b, 16)).buffer);

/**
 * The buffer has exactly the declared size, so the hex also shows the zeros that fill up short
 * texts and lists.
 */
function encode(message: WireRecord) {
  const view = new DataView(new ArrayBuffer(sizeof(message)));
  writeBuffer(message, 0, view);
  return hex(view);
}

/**
 * Fills the record it is given instead of a new one, so array elements that the bytes don't reach
 * keep their old values. Without a limit, texts and byte arrays are read to their full size.
 */
function decode<R extends WireRecord>(message: R, text: string, limit = Number.POSITIVE_INFINITY) {
  readBuffer(message, 0, bytes(text), limit);
  return message;
}

/** A message with one field `it`, as long as the bytes in `text`. */
const single = <T>(field: Field<T>, text: string) => {
  // The record is as long as the hex text has bytes; a field that needs more makes the declaration
  // throw.
  const message = new (class extends record(text.split(' ').length, { it: field }) {})();
  return message as WireRecord & { it: T };
};

const utf16 = (...units: number[]) => String.fromCharCode(...units);

// The last entry is the value read back, by default the one written. For example, 1.5 * 2 ** 32
// has the low half 0x80000000 and goes out with a high half of 0, so it returns as that low half
// with its sign, -(2 ** 31).
test.each<[string, Field<unknown>, unknown, string, unknown?]>([
  ['wraps to a byte', uchar(0), 300, '2c', 44],
  ['wraps a negative byte', uchar(0), -1, 'ff', 255],
  ['signed character', char(0), -2, 'fe'],
  ['cuts toward zero', short(0), -1.9, 'ff ff', -1],
  ['unsigned short', ushort(0), 65535, 'ff ff'],
  ['wraps an int', int(0), 3e9, '00 5e d0 b2', 3e9 - 2 ** 32],
  ['keeps an unsigned long', ulong(0), 3e9, '00 5e d0 b2'],
  ['true for any value', bool(0), true, '01'],
  ['float', float(0), 1.5, '00 00 c0 3f'],
  ['double', double(0), -2, '00 00 00 00 00 00 00 c0'],
  ['small negative 64 bits', longlong(0), -5, 'fb ff ff ff 00 00 00 00'],
  ['64 bits above 2^31', longlong(0), 3e9, '00 5e d0 b2 00 00 00 00', 3e9 - 2 ** 32],
  ['unsigned 64 bits', ulonglong(0), 3e9, '00 5e d0 b2 00 00 00 00'],
  ['high half is never sent', longlong(0), 1.5 * 2 ** 32, '00 00 00 80 00 00 00 00', -(2 ** 31)],
  ['int array', int(0, 12), [1, -1, 2], '01 00 00 00 ff ff ff ff 02 00 00 00'],
  ['short list', ushort(0, 6), [7], '07 00 00 00 00 00', [7, 0, 0]],
  ['long list', uchar(0, 2), [1, 2, 3], '01 02', [1, 2, 3]],
  ['rows', uchar(0, 5, 2), [[1, 2], [3, 4], [5]], '01 02 03 04 05'],
  ['full text', char(0, 3), 'abcd', '61 62 63', 'abc'],
  ['wide characters', char(0, 8), 'ab中', '61 62 2d 4e 00 00 00 00', 'ab-N'],
  ['no room for a wide character', char(0, 3), 'ab中c', '61 62 00', 'ab'],
  [
    'bytes above 127 do not survive a round trip',
    char(0, 8),
    utf16(0x61, 0xffb0, 0xffa1),
    '61 b0 ff a1 ff 00 00 00',
    utf16(0x61, 0xffb0, 0xffff, 0xffa1, 0xffff),
  ],
  ['empty text', char(0, 2), '', '00 00'],
])('%s', (_, field, value, text, back = value) => {
  const message = single(field, text);
  message.it = value;
  expect(encode(message)).toBe(text);
  // Arrays are refilled in place: of [1, 2, 3] in two bytes, the 3 was never sent but is still in
  // the member's array.
  expect(decode(message, text).it).toEqual(back);
});

// A high half of -1 is listed as 0 when the low half is negative, so both encodings of -5 give
// "0,-5". For -3e9 the low half is 1294967296, which is positive, so the -1 stays.
test.each([
  ['high half with the sign', longlong(0), 'fb ff ff ff ff ff ff ff', -5, '0,-5'],
  ['high half without the sign', longlong(0), 'fb ff ff ff 00 00 00 00', -5, '0,-5'],
  ['gold above 2^32', longlong(0), '00 21 6e 83 01 00 00 00', 6.5e9, '1,-2089934592'],
  ['a loss of 3e9', longlong(0), '00 a2 2f 4d ff ff ff ff', -3e9, '-1,1294967296'],
  [
    'unsigned halves',
    ulonglong(0),
    '01 00 00 80 02 00 00 80',
    0x80000002 * 2 ** 32 + 0x80000001,
    '2147483650,2147483649',
  ],
  ['text', char(0, 4), '61 b0 a1 00', utf16(0x61, 0xffb0, 0xffa1), '97,-80,-95'],
  ['text up to its first zero', char(0, 4), '61 62 00 63', 'ab', '97,98'],
  ['empty text', char(0, 2), '00 61', '', ''],
])('second form: %s', (_, field, text, value, second) => {
  const message = decode(single<unknown>(field, text), text);
  expect(message.it).toBe(value);
  expect(message.fieldType[0].Value2).toBe(second);
});

test('texts and byte arrays end at the limit, numbers do not', () => {
  class Short extends record(10, { cards: uchar(0, 4), count: int(4), text: char(8, 2) }) {}
  const message = new Short();
  message.cards = [9, 9, 9, 9];
  // With limit 2, `cards` gets two bytes and keeps its last two nines, and `text` at 8 starts past
  // the limit and becomes empty. `count` at 4 is still read.
  decode(message, '01 02 03 04 05 00 00 00 61 62', 2);
  expect(message).toMatchObject({ cards: [1, 2, 9, 9], count: 5, text: '' });
  expect(decode(message, '01 02 03 04 05 00 00 00 61 62', 9).text).toBe('a');
  // Numbers ignore the limit but not the end of the view: `count` needs bytes 4 to 7 and only six
  // exist.
  expect(() => decode(message, '01 02 03 04 05 00')).toThrow(RangeError);
});
