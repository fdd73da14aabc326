/*
 * Pins down how m_FanType scores a hand. The first two tables check how a hand type becomes a
 * number and names, and how fans merge; the later tests give whole hands to GetFanType and read
 * both the returned bits and the groups written into the array passed last.
 */
import { expect, test } from 'vitest';
import { countTiles } from '../../mahjong/Gamelogic';
import { groups, melds, tiles } from '../../mahjong/testing/hands';
import { HuType } from './GameData';
import { type FanMah, m_FanType } from './GameFanType';

// A type is two numbers in text, and the side matters: 134217728 names a fan before the comma and
// none after it. Bits 1 and 2 together read only as the second name. Text without two numbers, or
// no text, counts 1 without a name.
test.each([
  ['0,1', 1, '平胡'],
  ['0,2', 1, '自摸'],
  ['0,3', 1, '自摸'],
  ['0,12', 4, '大对子 清一色'],
  ['134217728,0', 5, '天叫'],
  ['0,134217728', 1, ''],
  ['16777216,8', 8, '清一色 天和'],
  ['0,0', 1, ''],
  ['', 1, ''],
  [12, 1, ''],
])('the hand type %o counts %i and reads "%s"', (type, number, name) => {
  expect([m_FanType.GetFanNum(type), m_FanType.GetFanName(type)]).toEqual([number, name]);
});

type Fan = keyof typeof HuType;
/**
 * An empty string gives 0, since the lookup finds nothing and `|` takes undefined as 0.
 */
const bits = (fans: string) => fans.split(' ').reduce((type, fan) => type | HuType[`HT_HU_${fan}` as Fan], 0);

// QINGYISE goes into one partner only: PENGPENGHU takes it before DAIYAOJIU, and QIDUI before
// LONGQIDUI. Beside JIANGDUI, PENGPENGHU is dropped and QINGYISE stays.
test.each([
  ['PENGPENGHU QINGYISE', 'QINGDUI'],
  ['QIDUI QINGYISE ZIMO', 'QINGQIDUI ZIMO'],
  ['LONGQIDUI QINGYISE', 'QINGLONGQIDUI'],
  ['DAIYAOJIU QINGYISE', 'QINGYAOJIU'],
  ['PENGPENGHU QINGYISE DAIYAOJIU', 'QINGDUI DAIYAOJIU'],
  ['JIANGDUI PENGPENGHU QINGYISE', 'JIANGDUI QINGYISE'],
  ['QIDUI LONGQIDUI QINGYISE', 'QINGQIDUI LONGQIDUI'],
  ['PENGPENGHU DAIYAOJIU', 'PENGPENGHU DAIYAOJIU'],
])('%s merge into %s', (fans, merged) => {
  expect(m_FanType.FixFanType(bits(fans))).toBe(bits(merged));
});

test.each([
  ['', '123d 456d 789d 123c 55h', 'PIHU'],
  ['', '123d 123d 999d 789d 11d', 'PIHU DAIYAOJIU QINGYISE'],
  ['222d', '555d 888d 22c', 'PIHU PENGPENGHU JIANGDUI'],
  ['1111h', '333d 444d 99d', 'PIHU PENGPENGHU'],
  // Four pungs are found first, but terminals in every set count more.
  ['', '111d 222d 333d 999d 11c', 'PIHU DAIYAOJIU'],
  ['', '123d 456d 789d 123c 1h 2h', 'NULL'],
  ['', '123d 456d 789d 123c 55h 1h 1h', 'NULL'],
])('the melds "%s" with %s score %s', (onTable, inHand, fans) => {
  const hand = groups(inHand).flatMap((group) => group.bMah);
  const table = melds(onTable);
  // A kong counts as three tiles, so "1111h" and eight in hand make 11, still sets of three and a
  // pair.
  const all = [...table.flatMap(({ bMahs }) => Array.from(bMahs).slice(0, 3)), ...hand];
  const split: FanMah[] = [];
  const type = m_FanType.GetFanType(all, all.length, hand, hand.length, table, table.length, split);
  expect(type).toBe(bits(fans));
  expect(split.flatMap((group) => group.bMah).sort()).toEqual(type ? [...hand].sort() : []);
});

test('seven pairs leave the pair that the last tile made', () => {
  // The four 1d serve as two of the seven pairs. The 9d comes last, so 99d is the group expected.
  const hand = tiles('1111335577d 6699d');
  const split: FanMah[] = [];
  expect(m_FanType.GetFanType(hand, 14, hand, 14, [], 0, split)).toBe(bits('QIDUI QINGYISE'));
  expect(split).toEqual(groups('99d'));
});

test('the search goes on behind groups that are placed already', () => {
  const splits: FanMah[][] = [];
  // The pair is placed already, hence true: the three counted tiles must form a set without
  // another pair.
  m_FanType.Test3N2FanEx(countTiles(tiles('123d'), 3), groups('55h'), true, 0, splits);
  expect(splits).toEqual([groups('55h 123d')]);
  expect(m_FanType.IsYiSeSanTongShun([], 0, groups('123d 123d 123d'), 3)).toBe(true);
});
