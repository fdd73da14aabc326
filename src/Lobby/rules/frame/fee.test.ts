/*
 * Checks the price and stake that `readFee` gets from rule texts, with and without a configured
 * fee code.
 */
import { beforeEach, expect, test } from 'vitest';
import { g_the_global_data } from '../../../base/class_global_data';
import { readFee } from './fee';

// The map is global; a code left in it would change later prices.
beforeEach(() => g_the_global_data.m_MapGameDiamondFee.clear());

// Code "13" makes a long room cost 3 * 5000 and a short one 1 * 5000. Rows without a fee expect
// null.
test.each([
  [205, '{}', '', [false, 2, 0]],
  [205, '{"js":8}', '', [false, 3, 0]],
  [205, '{"feetype":3}', '', [false, 0, 0]],
  [205, '{"feetype":2,"js":8,"df":2}', '', [true, 20_000, 4000]],
  [205, '{"feetype":2,"js":8,"df":2}', '13', [true, 15_000, 4000]],
  [205, '{"feetype":2,"js":4,"df":2}', '13', [true, 5000, 4000]],
  [298, '{"feetype":2,"df":9,"base":2}', '', [true, 10_000, 4000]],
  [205, 'nonsense', ''],
  [205, '7', ''],
])('rules of %i: %s, fee code "%s"', (kind, rules, code, fee?: unknown[]) => {
  if (code) g_the_global_data.m_MapGameDiamondFee.add(kind, code);
  const read = readFee(kind, rules);
  expect(read && [read.isPaidInGold, read.price, read.stake]).toEqual(fee ?? null);
});
