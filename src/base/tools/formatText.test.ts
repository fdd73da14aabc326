/*
 * Runs tables of edge cases through the two text helpers, one for filling numbered marks and one
 * for overwriting characters.
 */
import { expect, test } from 'vitest';
import { changeStr, format } from './formatText';

// In the last case, `$&` read as a replacement pattern would give "{0}" back.
test.each([
  [[], ''],
  [['{0}'], '{0}'],
  [['{0}-{1}-{2}', [1, 2], 3], '1-2-3'],
  [['{0}{0}', 'a'], 'a{0}'],
  [['{0}{1}', '{1}', 'x'], 'x{1}'],
  [['{0}', '$&'], '$&'],
])('%j gives %s', ([template, ...values]: unknown[], text) => {
  expect(format(template as string, ...values)).toBe(text);
});

test.each([
  ['abcdef', 2, 'XY', 'abXYef'],
  ['abc', 5, 'Z', 'abcZ'],
])('%s from %d on becomes %s', (text, index, part, result) => {
  expect(changeStr(text, index, part)).toBe(result);
});
