/*
 * Checks the deal, the test for a complete hand, the points and the text of the rules. Most tests
 * deal a real hand, then set melds, horses, discards or the offer on it directly and compare what
 * `huType` and `points` make of that state. Several tests change the same deal step by step, so
 * the order of their lines matters.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '../../../src/base/testing/random';
import { shuffled } from '../../../src/base/tools/random';
import { ComboMahFlag, HuType } from '../../../src/Game212/common/GameData212';
import { tiles } from '../../../src/mahjong/testing/hands';
import type { GameTable } from '../TableGame';
import { Actions212 } from './Actions212';
import { Deal212 } from './Deal212';
import { Facts212 } from './Facts212';
import { kind } from './kind';
import { describeRules } from './rules';
import { huType, points } from './score';

/**
 * One seeded generator serves the whole file, so what a test deals depends on the draws made
 * before it.
 */
const random = seededRandom(1);

function dealt(players = 4) {
  const deal = new Deal212(players, 0, random);
  deal.deal([3, 4]);
  return deal;
}

test('the tile after the open one is wild, and all tiles are there', () => {
  const deal = dealt();
  // Faces after which the count starts again: 0x19 leads to 0x11, 0x44 to 0x41 and 0x47 to 0x45.
  const next = { 25: 0x11, 68: 0x41, 71: 0x45 };
  const open = deal.wall.pairFromEnd(7).tile;
  expect(deal.wild).toBe(next[open as keyof typeof next] ?? open + 1);
  expect(deal.seats.map(({ hand }) => hand.length)).toEqual([14, 13, 13, 13]);
  // The hands hold 53 tiles, so 136 is more than the wall has left and asks for all of it.
  const all = [...deal.seats.flatMap(({ hand }) => hand), ...deal.wall.next(136)];
  expect(all.sort()).toEqual([...kind.tiles].sort());
});

test('a hand is complete exactly when the rules say that it wins', () => {
  const deal = dealt();
  let wins = 0;
  // Hands of one suit with wild tiles and white dragons, so that many win.
  const few = kind.tiles.filter((tile) => [1, 4].includes(tile >> 4) || tile === deal.wild);
  for (let round = 0; round < 3000; round++) {
    // Three tiles for each set and two for the pair: the sizes a hand can have with zero to four
    // sets still in it.
    const hand = shuffled(few, random).slice(0, [2, 5, 8, 11, 14][round % 5]);
    const isWon = deal.isComplete(hand);
    if (isWon) wins++;
    // The hand stands on both sides only so that a failure prints it.
    expect([hand, deal.distance(hand) === -1]).toEqual([hand, isWon]);
  }
  // Without enough wins the loop would prove little about complete hands.
  expect(wins).toBeGreaterThan(100);
});

test('who pays for the win, the kongs and the horses', () => {
  const deal = dealt(3);
  const tile = 0x11;
  deal.horses = tiles('1d 2d 9c 5h');
  deal.seats[0].addMeld(ComboMahFlag.CMF_MKONG, tile, 2, 4);
  deal.seats[1].addMeld(ComboMahFlag.CMF_AKONG, tile, 1, 4);
  // The claimed kong gives [2, 0, -2], as chair 2 pays for both others; the concealed one gives
  // [-2, 4, -2]. Three of the four horses hit.
  expect(points(deal, 1, huType(deal, 1))).toEqual({
    win: [-2, 4, -2],
    kongs: [0, 4, -4],
    horses: [-3, 6, -3],
  });
  // Now chair 0 gives the tile and pays alone, for the horses too: 2 × 3 = 6.
  deal.offer = { from: 0, tile, origin: 'kong' };
  const robbed = huType(deal, 1);
  expect(robbed & HuType.HT_HU_QIANGGANG).toBeTruthy();
  expect(points(deal, 1, robbed)).toMatchObject({ win: [-4, 4, 0], horses: [-6, 6, 0] });
});

test('wins at the first draw and with the last tile have names of their own', () => {
  const { HT_HU_PINGHU, HT_HU_TIANHU, HT_HU_DIHU, HT_HU_HAIDI } = HuType;
  const deal = dealt();
  const won = () => [0, 1].map((chair) => huType(deal, chair) & ~HT_HU_PINGHU);
  expect(won()).toEqual([HT_HU_TIANHU, HT_HU_DIHU]);
  // A discard ends the first turn of its own chair only; the meld below ends it for all.
  deal.seats[0].discards.push(0x11);
  expect(won()).toEqual([0, HT_HU_DIHU]);
  deal.seats[2].addMeld(ComboMahFlag.CMF_PUNG, 0x11, 0, 3);
  expect(won()).toEqual([0, 0]);
  while (deal.wall.left > 0) deal.wall.takeFront();
  expect(won()).toEqual([HT_HU_HAIDI, HT_HU_HAIDI]);
});

test('all others pay for a pung that becomes a kong', () => {
  const deal = dealt(3);
  // Chair 2 gave the tile for the pung, yet pays no more than chair 0 once the fourth tile is
  // added.
  const [tile] = deal.seats[1].hand;
  deal.seats[1].addMeld(ComboMahFlag.CMF_PUNG, tile, 2, 3);
  const table = { tell() {}, tellEach() {}, tellReplay() {} } as unknown as GameTable;
  new Actions212(table, deal, new Facts212(deal, 1)).addedKong(1, tile);
  expect(points(deal, 0, huType(deal, 0)).kongs).toEqual([-1, 2, -1]);
});

test.each([
  [{ playcount: 2, ma: 6 }, '二人 买6马'],
  [{}, '四人 买2马'],
  [{ playcount: 99, ma: -1 }, '四人 买0马'],
])('the rules %o read "%s"', (rules, text) => {
  expect(describeRules({ js: 4, df: 1, feetype: 1, ...rules })).toBe(text);
});
