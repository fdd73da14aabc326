/*
 * Checks the text and byte helpers: digests, encodings, amounts, character classes, scrambling and
 * request signatures. Expected values are written out byte by byte or come from Node's own
 * `crypto` and `Buffer`, so a helper is not merely compared with itself; round trips are added
 * where a pair of functions must undo each other. The tests share no state and can run in any
 * order.
 */
import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { ConvertStringToSplitType } from '../codec/text';
import { Map as OrderedMap } from '../containers';
import { convert_gold_tostring, convert_gold_tostring2 } from './amounts';
import { base64_decode, base64_encode } from './base64';
import {
  have_special_characters,
  is_phone_characters,
  is_simple_characters,
  string_replace_key,
} from './characters';
import { fromGbk, fromUtf8, GBK2UTF8, toGbk, UTF2UTF8 } from './encodings';
import { md5 } from './md5';
import { Cutecode, Makecode } from './scramble';
import { signature, UrlEncodeString } from './signature';

// MD5 works in blocks of 64 bytes, and its padding needs an extra block once 56 bytes of the last
// one are taken. The lengths run past both limits twice. Every odd length gets an é, which is two
// bytes in UTF-8, so a digest over characters instead of bytes would fail.
test('digests agree with those of the servers, whatever the length', () => {
  expect(md5('')).toBe('d41d8cd98f00b204e9800998ecf8427e');
  for (const text of [
    '中文密码',
    ...Array.from({ length: 130 }, (_, n) => 'é'.repeat(n % 2) + 'x'.repeat(n)),
  ]) {
    expect(md5(text)).toBe(createHash('md5').update(text).digest('hex'));
  }
});

// Bytes may come signed or unsigned: -60 and 196 are both 0xc4. A character that GBK lacks becomes
// a question mark. In the last line the bytes arrive as sign-extended characters, 0xffc4 for 0xc4,
// and must still be understood.
test('GBK both ways', () => {
  expect(GBK2UTF8('-60,-29,97')).toBe('你a');
  expect(GBK2UTF8('196,227,97')).toBe('你a');
  expect(GBK2UTF8('')).toBe('');
  expect(toGbk('你a€')).toBe('\xc4\xe3a\x80');
  expect(toGbk('😀é')).toBe('?\xa8\xa6');
  const text = '玩家，房间已满！Abc 123';
  expect(fromGbk(toGbk(text))).toBe(text);
  expect(GBK2UTF8(ConvertStringToSplitType('\uffc4\uffe3'))).toBe('你');
});

// The three bytes of 中 are split over two lists here. Decoding each list by itself would break the
// character.
test('UTF-8 byte lists join before they are read', () => {
  expect(UTF2UTF8('-28,-72,-83')).toBe('中');
  expect(UTF2UTF8(['228,184', '173,97'].join(','))).toBe('中a');
  expect(fromUtf8('\uffe4\uffb8\uffad')).toBe('中');
});

// One, two and no bytes left over after groups of three cover each kind of padding. The last text
// is encoded as UTF-8 too, so \x80 and \xff take two bytes each.
test.each(['', 'a', 'ab', '中文😀', '\x00\x7f\x80\xff'])('Base64 of %j', (text) => {
  expect(base64_encode(text)).toBe(Buffer.from(text).toString('base64'));
  expect(base64_decode(base64_encode(text))).toBe(text);
});

test('what is no Base64 reads as nothing', () => expect(base64_decode('*')).toBe(''));

// Short forms begin at 100,000. At the table the unit is chosen before rounding: 999,999 is
// 99.9999万 and shows as 100.0万, while 1,000,000 drops the decimal. The plain form is not rounded,
// and negative amounts stay as they are.
test.each([
  [99_999, '99999', '99999'],
  [100_000, '10.0万', '10W'],
  [122_500, '12.3万', '12.25W'],
  [123_456, '12.3万', '12.3456W'],
  [999_999, '100.0万', '99.9999W'],
  [1_000_000, '100万', '100W'],
  [1_005_000, '101万', '100.5W'],
  [1e8, '1.0亿', '10000W'],
  [1.25e8, '1.3亿', '12500W'],
  [-500_000, '-500000', '-500000'],
])('%d gold', (gold, onTable, plain) => {
  expect(convert_gold_tostring2(gold)).toBe(onTable);
  expect(convert_gold_tostring(gold)).toBe(plain);
});

// Special and simple are not opposites: Chinese text is neither. A phone number here has exactly
// 11 digits, and a final line break spoils it.
test.each([
  // text, special, simple, phone
  ['', false, true, false],
  ['13800138000', false, true, true],
  ['1380013800', false, true, false],
  ['138001380001', false, true, false],
  ['+1380013800', true, false, false],
  ['13800138000\n', true, false, false],
  ['玩家一', false, false, false],
  ['a_b', true, false, false],
])('characters of %j', (text, special, simple, phone) => {
  expect([have_special_characters(text), is_simple_characters(text), is_phone_characters(text)]).toEqual([
    special,
    simple,
    phone,
  ]);
});

// In a replacement string of `replace`, $& stands for the matched text, so passing the value on
// directly would bring {A} back.
test('placeholders take their value as it stands', () => {
  expect(string_replace_key('{A}&{A}&{B}', '{A}', '$&')).toBe('$&&$&&{B}');
});

// The sixth byte meets the first key byte again: 6 ^ 0x5a is 0x5c. The seventh lies beyond the
// count of 6 and stays 7.
test('scrambling twice restores, and leaves the rest alone', () => {
  const key = [0x5a, 0x13, 0xc7, 0x2e, 0x91];
  const bytes = [1, 2, 3, 4, 5, 6, 7];
  Makecode(bytes, key, 6);
  expect(bytes).toEqual([0x5b, 0x11, 0xc4, 0x2a, 0x94, 0x5c, 7]);
  Cutecode(bytes, key, 6);
  expect(bytes).toEqual([1, 2, 3, 4, 5, 6, 7]);
});

// The values go in unsorted and are signed in the order of their names. The pairs follow the key
// directly, without a separator.
test('a signature covers the values sorted by name', () => {
  const values = new OrderedMap<string | number>();
  Object.entries({ areaid: 4, kindid: 205, channel: 1, version: 300, keyword: 'TELU' }).forEach(
    ([name, value]) => {
      values.add(name, value);
    },
  );
  const signed = 'v2&/game/notice&GET&KEYareaid4channel1keywordTELUkindid205version300';
  expect(signature('v2', '/game/notice', 'GET', 'KEY', values)).toBe(md5(signed));
  expect(values.keys()[0]).toBe('areaid');
});

// `encodeURIComponent` throws on half a surrogate pair, so a lone half becomes U+FFFD, while the
// complete emoji is kept.
test('query values survive any text', () => {
  expect(decodeURIComponent(UrlEncodeString('a&b=中😀+ ?'))).toBe('a&b=中😀+ ?');
  expect(UrlEncodeString('\ud83d')).toBe('%EF%BF%BD');
});
