/*
 * Checks the pattern tests against hands written as text. Each row names every pattern that must
 * hold, and `holding` runs a whole module on the hand, so a pattern that holds by mistake fails
 * the row just like one that is lacking. The waits go through an evaluator instead, wrapped so
 * that `holding` can call them without arguments.
 */
import { expect, test } from 'vitest';
import { Gamelogic } from '../Gamelogic';
import { IS_VALID_COMBOFLAG } from '../melds';
import { groups, melds, tiles } from '../testing/hands';
import { FanEvaluator } from './FanEvaluator';
import * as handPatterns from './handPatterns';
import * as meldPatterns from './meldPatterns';
import * as sameSuitPatterns from './sameSuitPatterns';
import * as tilePatterns from './tilePatterns';

/** The names of all tests that are true, without the "Is". */
function holding<Args extends unknown[]>(tests: Record<string, (...args: Args) => boolean>, ...args: Args) {
  // Every export is called, so these modules may export nothing but tests that take the same
  // arguments.
  const names = Object.keys(tests).filter((name) => tests[name](...args));
  return names.map((name) => name.slice(2)).sort();
}
/**
 * The filter turns an empty text into an empty list; `split` alone would give one empty name.
 */
const words = (text: string) => text.split(' ').filter(Boolean).sort();

// The winning tile comes last, and its place matters: the first two rows hold the same 14 tiles,
// but only in the first do the other 13 make 1112345678999. The empty hand passes the tests that
// ask something of every tile.
test.each([
  ['11123467899955d', 'QingYiSe JiuLianBaoDeng'],
  ['11123556789994d', 'QingYiSe'],
  ['11133445678999d', 'QingYiSe'],
  ['1d 2c 1h', ''],
  ['2b 1d 1h', ''],
  ['12d 1h', 'HunYiSe'],
  ['1d 1h 1f', ''],
  ['123456h', 'ZiYiSe'],
  ['11223344556677h', 'ZiYiSe QiDui LianQiDui'],
  ['33445566778899d', 'QingYiSe QiDui LianQiDui'],
  ['8899d 1122334455c', 'QiDui'],
  ['1111d 2233445566c', 'SiGuiYi QiDui'],
  ['1122334455667d', 'QingYiSe'],
  ['1122334455667788d', 'QingYiSe'],
  ['11223355778899d', 'QingYiSe QiDui YiSeShuangLongHui'],
  ['11122233344h', 'ZiYiSe XiaoSiXi'],
  ['111222333444h', 'ZiYiSe DaSiXi'],
  ['55566677h', 'ZiYiSe XiaoSanYuan'],
  ['555666777h', 'ZiYiSe DaSanYuan'],
  ['258d 25c', 'AllJiang DuanYao'],
  ['234d 678c', 'DuanYao'],
  ['', 'ZiYiSe DuanYao'],
])('the tiles %s are "%s"', (text, expected) => {
  const list = tiles(text);
  expect(holding(tilePatterns, list, list.length)).toEqual(words(expected));
});

test.each([
  ['', 'MenQing'],
  ['123d 555d', ''],
  ['1111d', 'MingGang'],
  ['*1111d', 'AnGang'],
  ['1111d 2222d', 'ShuangMingGang'],
  ['*1111d *2222d', 'ShuangAnGang'],
  ['1111d *2222d 333d 4444d', 'SanGang AnGang ShuangMingGang'],
  ['1111d *2222d 3333d 4444d', 'SiGang AnGang'],
])('the melds %s are "%s"', (text, expected) => {
  const list = melds(text);
  expect(holding(meldPatterns, list, list.length)).toEqual(words(expected));
});

// The melds on the table come first, then the split of the rest. An exact count rules out the
// smaller one, as with SiAnKe and SanAnKe, while a longer ladder includes the shorter, as with
// YiSeSiJieGao and YiSeSanJieGao.
test.each([
  ['', '123d 456d 789d 22c 555c', 'QingLong LianLiu LaoShaoFu'],
  ['789d', '456d 123c 123d 55c', 'PingHu QingLong YiBanGao LianLiu LaoShaoFu'],
  ['', '123d 456c 789d 22c 555c', 'LianLiu LaoShaoFu'],
  ['', '111d 222d 333d 444d 55d', 'PengPengHu SiAnKe YaoJiuKe YiSeSanJieGao YiSeSiJieGao'],
  ['2222d *3333d', '456b 444d 88b', 'ShuangAnKe YiSeSanJieGao'],
  ['', '123d 123d 123d 123d 99d', 'PingHu QuanDaiYao YiBanGao YiSeSiTongShun'],
  ['123d', '123d 123d 456c 22b', 'PingHu YiBanGao LianLiu YiSeSanTongShun'],
  ['', '234d 234c 567b 678b 77h', 'YiBanGao LianLiu'],
  ['111h 222h', '333h 444h 55h', 'PengPengHu QuanDaiYao HunYaoJiu ShuangAnKe YaoJiuKe'],
  ['111h 222h', '333h 456d 66d', 'SanFengKe YaoJiuKe'],
  ['555h', '666h 789d 678c 99c', 'ShuangJianKe YaoJiuKe'],
  ['', '222d 555d 888d 222c 22h', 'PengPengHu JiangDui SiAnKe'],
  ['*1111d', '999c 111b 777h 99b', 'PengPengHu QuanDaiYao HunYaoJiu SiAnKe JianKe YaoJiuKe'],
  ['123d 789c', '123b 789b 11d', 'PingHu QuanDaiYao YiBanGao LaoShaoFu'],
  ['', '123d 234d 345d 678c 55h', 'LianLiu YiSeSanBuGao'],
  ['', '123d 234d 345d 456d 88c', 'PingHu LianLiu YiSeSanBuGao YiSeSiBuGao'],
  ['', '123d 345d 567d 789d 55h', 'LaoShaoFu YiSeSanBuGao YiSeSiBuGao'],
  ['', '666d 777d 888c 789b 77h', 'DaYuWu SanAnKe'],
  ['', '123d 234d 44d', 'PingHu XiaoYuWu'],
  ['', '123d 234d 99d', 'PingHu'],
  // Wild tiles: the eight stands for a five, and the nine for a two.
  ['', '234d 867c 77h', ''],
  ['', '123d 29c', 'PingHu XiaoYuWu'],
])('the melds "%s" with %s are "%s"', (onTable, inHand, expected) => {
  const [table, hand] = [melds(onTable), groups(inHand)];
  // The modules are merged by name, so a name used in both would leave only the later test.
  const tests = { ...handPatterns, ...sameSuitPatterns };
  expect(holding(tests, table, table.length, hand, hand.length)).toEqual(words(expected));
});

// In 123d 345d the 3d fits either run, and the row expects no edge wait. In 456d 55d the 5d fits
// both groups, and the row expects the waits of both.
test.each([
  ['123d 456c', '3d', 'BianZhang'],
  ['789d 456c', '7d', 'BianZhang'],
  ['789d', '9d', ''],
  ['123d 345d', '3d', ''],
  ['234d 678c', '3d', 'KanZhang'],
  ['456d 55c', '5d', 'KanZhang KaWuXing'],
  ['456d 55d', '5d', 'KanZhang KaWuXing DanDiaoJiang'],
  ['123d 55h', '5h', 'DanDiaoJiang'],
])('%s won with %s is the wait "%s"', (text, won, expected) => {
  const evaluator = new FanEvaluator({}, new Gamelogic());
  const hand = groups(text);
  const [tile] = tiles(won);
  const waits = {
    IsBianZhang: () => evaluator.IsBianZhang(hand, hand.length, tile),
    IsKanZhang: () => evaluator.IsKanZhang(hand, hand.length, tile),
    IsKaWuXing: () => evaluator.IsKaWuXing(hand, hand.length, tile),
    // This test takes the tiles of a hand instead of the won tile, which is the last of the two
    // here.
    IsDanDiaoJiang: () => evaluator.IsDanDiaoJiang([0x11, tile], 2, hand, hand.length),
  };
  expect(holding(waits)).toEqual(words(expected));
});

test('a meld on the table is a chow, a pung or a kong', () => {
  expect([0, 1, 2, 3, 4, 5, 6, 7, 8].filter(IS_VALID_COMBOFLAG)).toEqual([1, 2, 3, 4, 5, 6, 7]);
});
