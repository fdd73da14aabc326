/*
 * Pins down the edge cases of the byte and text helpers: integers cut to their width, copies
 * bounded by both counts, and texts turned into bytes or decimal lists.
 */
import { expect, test } from 'vitest';
import { BYTE, Convert, DWORD, memcpy, memmove, memset, WORD } from './bytes';
import { ConvertStringToSplitType, Uint8ArrayToString, UnicodeToUtf8 } from './text';

test.each([
  [BYTE, 256, 0],
  [BYTE, -1, 255],
  [BYTE, 300.9, 44],
  [WORD, -1, 65535],
  [DWORD, -1, 4294967295],
  [(n: number) => Convert(2, 'WORD', n), 65537, 1],
  [(n: number) => Convert(2, 'toString', n), 5, 0],
])('%o of %d is %d', (cut, n, result) => expect(cut(n)).toBe(result));

test('copies stay inside what both sides have', () => {
  const buffer = Uint8Array.of(1, 2, 3, 4, 5, 6);
  memcpy(buffer, 1, 4, [7, 8, 9], 1, 2);
  expect([...buffer]).toEqual([1, 8, 9, 4, 5, 6]);
  // The source starts two bytes after the target in the same buffer, so the ascending loop reads
  // each byte before overwriting it.
  memmove(buffer, buffer.subarray(2), 4);
  expect([...buffer]).toEqual([9, 4, 5, 6, 5, 6]);
  memset(buffer, 4, 2);
  expect([...buffer]).toEqual([9, 4, 5, 6, 0, 0]);
});

test('texts become bytes and lists of them', () => {
  expect(UnicodeToUtf8('aé中😀b')).toBe('a\xc3\xa9\xe4\xb8\xadb');
  expect(ConvertStringToSplitType('a\0b\uffb0')).toBe('97,98,65456');
  // 20,000 characters need three chunks of at most 8192.
  expect(Uint8ArrayToString(new Uint8Array(20_000).fill(65))).toBe('A'.repeat(20_000));
});
