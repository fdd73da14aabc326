/*
 * Pins how a hand type reads as fan number and names, and which groups GetFanType leaves in the
 * caller's array. The spy keeps the console quiet and lets the logged name be checked.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { countTiles } from '../../mahjong/Gamelogic';
import { groups, tiles } from '../../mahjong/testing/hands';
import { type FanMah, m_FanType } from './GameFanType212';

beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));
afterEach(() => void vi.restoreAllMocks());

// The two numbers are not interchangeable: 16777216, which is 1 << 24, counts 6 before the comma
// but nothing after it. A type without a named fan counts 1.
test.each([
  [`${16777216 + 33554432},16384`, 12, '抢杠 天和 地和'],
  ['16777216,0', 6, '天和'],
  ['0,16777216', 1, ''],
  ['16777216', 6, '天和'],
  ['0,1', 1, ''],
  ['0,0', 1, ''],
  ['no number', 1, ''],
  [undefined, 1, ''],
])('the hand type %o counts %i and reads "%s"', (type, number, name) => {
  expect([m_FanType.GetFanNum(type), m_FanType.GetFanName(type)]).toEqual([number, name]);
  expect(console.log).toHaveBeenCalledWith(`GetFanName = ${name}`);
});

test('no fans merge', () => {
  for (const type of [0, 12, 0x7fffffff, 0xffffffff]) expect(m_FanType.FixFanType(type)).toBe(type);
});

test.each([
  ['not 3N+2 tiles', '111d', '99d'],
  ['no win', '12d 123c', '99d'],
  ['seven pairs', '1122335577d 6688c', '88c'],
  ['the last of two splits', '11123d', '123d 11d'],
])('a hand scores nothing, and its groups are those of %s', (_what, text, left) => {
  // The 99d group is put in beforehand, so an untouched split can be told from a rewritten one: it
  // survives the first two hands only.
  const hand = tiles(text);
  const split: FanMah[] = groups('99d');
  expect(m_FanType.GetFanType(hand, hand.length, hand, hand.length, [], 0, split)).toBe(0);
  expect(split).toEqual(groups(left));
  expect(m_FanType.GetMaxFanCount(hand, hand.length)).toBe(0);
});

test('same-suit tests take the tiles first, and the search takes the wild tiles last', () => {
  // The leading empty array and 0 are dropped by the adapter; the groups alone decide.
  expect(m_FanType.IsYiSeSiTongShun([], 0, [], 0, groups('123d 123d 123d 123d'), 4)).toBe(true);
  const splits: FanMah[][] = [];
  m_FanType.Test3N2FanEx(countTiles(tiles('11h'), 2), splits, false, 0);
  expect(splits).toEqual([groups('11h')]);
});
