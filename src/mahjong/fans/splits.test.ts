/*
 * Checks how hands are split into sets and a pair, with and without wild tiles. Fixed hands pin
 * down the splits and their order. Random hands are then compared with `isWin`, a separate way to
 * judge a hand, or built from sets so that they must win. The seeds are fixed, so every run sees
 * the same hands. `evaluatorWith` makes a new `Gamelogic` each time, so no wild tile carries over
 * from one call to the next.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '../../base/testing/random';
import { shuffled } from '../../base/tools/random';
import { countTiles, Gamelogic } from '../Gamelogic';
import { groups, tiles } from '../testing/hands';
import { INVALID_MAH } from '../tiles';
import { FanEvaluator } from './FanEvaluator';
import { type FanMah, FanMahType } from './splits';

const { FMT_JIANG, FMT_SHUN, FMT_KE } = FanMahType;
const [WILD] = tiles('5b');

function evaluatorWith(wild = INVALID_MAH) {
  const logic = new Gamelogic();
  logic.SetCaiShen(wild);
  return new FanEvaluator({}, logic);
}

function splitsOf(hand: readonly number[], wild?: number) {
  const splits: FanMah[][] = [];
  const isWin = evaluatorWith(wild).IsPiHu(hand, hand.length, splits);
  expect(isWin).toBe(splits.length > 0);
  return splits;
}

test.each([
  ['111d', true],
  ['11h', true],
  ['12d', false],
  ['123h', false],
  ['11123d', true],
  ['89d 1c', false],
  ['11d 11c', false],
  ['', true],
])('%s without wild tiles splits: %s', (text, expected) => {
  const table = countTiles(tiles(text), 14);
  const before = [...table];
  expect(evaluatorWith().Test3N2(table, false)).toBe(expected);
  // A split empties the table, but a failure has to leave it as it was, hence the copy from
  // before.
  expect(table).toEqual(expected ? before.fill(0) : before);
});

test('the first split is written from the given place on', () => {
  const list: FanMah[] = groups('99c');
  expect(evaluatorWith().Test3N2Fan(countTiles(tiles('11123d'), 5), list, 1)).toBe(true);
  expect(list).toEqual(groups('99c 11d 123d'));
  expect(evaluatorWith(WILD).GetFanMah(tiles('456d 77h'), 5, list)).toBe(true);
  // The third place still holds 123d from the call above, as only the places that are written
  // change.
  expect(list.slice(0, 2)).toEqual(groups('456d 77h'));
});

// The wild tile is 5b, and 7h takes over its face: in 46b 7h 11c it fills the gap between four and
// six, and the split still lists it as 7h.
test.each([
  ['groups in another order count too', '11123d', ['11d|123d', '123d|11d']],
  ['a wild tile fills a gap', '79c 5b 11h', ['7c 5b 9c|11h']],
  ['two wild tiles are a pair', '55b', ['55b']],
  [
    'fewer wild tiles in a group come first',
    '11h 555b',
    ['11h 5b|55b', '1h 55b|1h 5b', '11h|555b', '1h 5b|1h 55b'],
  ],
  ['the white dragon stands for the wild face', '12c 7h 55b', ['12c 5b|7h 5b']],
  ['and makes runs there', '46b 7h 11c', ['11c|4b 7h 6b']],
  ['a hand has 3N+2 tiles', '111c', []],
  ['there are no five equal tiles', '11111c', []],
  ['no hand', '', []],
])('%s: %s', (_why, hand, expected) => {
  const splits = splitsOf(tiles(hand), WILD).map((split) => split.map((group) => group.bMah));
  expect(splits).toEqual(expected.map((split) => split.split('|').map(tiles)));
});

test('face-down tiles and empty places win nothing, and are no wild tiles', () => {
  for (const hand of [
    [0, 0],
    [255, 255],
    [0x11, 255],
    [0x11, 0x11, 0, 0, 0],
    [...tiles('123456789d 11h'), 255, 255, 255],
    Array(14).fill(0),
  ]) {
    expect([hand, splitsOf(hand), splitsOf(hand, WILD)]).toEqual([hand, [], []]);
    // By count alone, fourteen zeros would be seven pairs.
    expect(evaluatorWith().IsQiDui(hand, hand.length)).toBe(false);
  }
});

test('eight pairs and a single tile', () => {
  const eightPairs = (hand: string) => evaluatorWith(WILD).IsBaDui(tiles(hand), tiles(hand).length);
  expect(eightPairs('1122334455667788c 1h')).toBe(2);
  // Besides the wild 5b, 8c and 1h are single. One of them may stay so, and the wild tile pairs
  // the other.
  expect(eightPairs('112233445566778c 1h 5b')).toBe(1);
  expect(eightPairs('1122334455667c 123h 5b')).toBe(0);
  expect(eightPairs('1122334455667788c 5b')).toBe(2);
  expect(eightPairs('11223344556677c')).toBe(0);
});

// In a run, the place of the wild tile tells where the run must start. In 456b it is second, so 4b
// has to come first, and does. In 12c 5b it is third, so 3b would be needed.
test.each([
  ['no wild tile there', FMT_SHUN, '123c', true],
  ['its own place in a run', FMT_SHUN, '456b', true],
  ['another place in a run', FMT_SHUN, '12c 5b', false],
  ['beside the white dragon', FMT_JIANG, '7h 5b', true],
  ['beside another tile', FMT_KE, '11h 5b', false],
])('a wild tile stands for itself: %s', (_where, bType, group, expected) => {
  // What lies behind the group in a longer list counts for nothing.
  for (const behind of [[], [0, 0], [WILD, WILD]]) {
    const bMah = [...tiles(group), ...behind];
    const hand = [...groups('123c'), { bType, bMah }];
    expect(evaluatorWith(WILD).IsYingPai([], 0, hand, 2)).toBe(expected);
    expect(evaluatorWith().IsYingPai([], 0, hand, 2)).toBe(true);
  }
});

/** Checks a hand without wild tiles in another way: takes a pair out, then sets from the lowest tile up. */
function isWin(hand: readonly number[]) {
  return [...new Set(hand)].some((pair) => {
    const counts = countTiles(hand, hand.length);
    // A tile held only once goes to -1 here, which the loop below refuses.
    counts[pair] -= 2;
    for (let tile = 0; tile < counts.length; tile++) {
      if (counts[tile] < 0) return false;
      // Equal tiles leave in threes, so the remainder has to start runs. Three equal runs need no
      // case of their own, since they hold the same tiles as three sets.
      const runs = counts[tile] % 3;
      if (runs > 0 && tile >= 0x40) return false;
      // There is no tile behind a nine, so a count there falls below 0 and a later step refuses
      // the hand.
      for (const next of [tile, tile + 1, tile + 2]) if (runs > 0) counts[next] -= runs;
    }
    return true;
  });
}

const FACES = tiles('123456789b 17h');

test('random hands win exactly when some face in place of each wild tile makes them win', () => {
  const random = seededRandom(5);
  const wins = [0, 0, 0];
  for (let round = 0; round < 1500; round++) {
    const wilds = round % 3;
    const wall = FACES.filter((tile) => tile !== WILD);
    const hand = shuffled([...wall, ...wall, ...wall, ...wall], random).slice(0, 8 - wilds);
    // 7h stands for the wild face, so `isWin` gets it as an ordinary 5b.
    const natural = hand.map((tile) => (tile === 0x47 ? WILD : tile));
    let filled = [natural];
    for (let i = 0; i < wilds; i++) filled = filled.flatMap((tiles) => FACES.map((face) => [...tiles, face]));
    const expected = filled.some(isWin);
    const held = shuffled([...hand, ...Array(wilds).fill(WILD)], random);
    expect(splitsOf(held, WILD).length > 0, `${held}`).toBe(expected);
    if (expected) wins[wilds]++;
  }
  // With hardly any wins for some number of wild tiles, the comparison above would prove little.
  expect(Math.min(...wins)).toBeGreaterThan(5);
});

test('every split holds the very tiles of the hand, in any order of the hand', () => {
  const random = seededRandom(6);
  const oneOf = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];
  const wall = tiles('123456789d 123456789c 123456789b 1234567h');
  const sorted = (hand: readonly number[]) => [...hand].sort((a, b) => a - b);
  for (let round = 0; round < 500; round++) {
    const sets = Array.from({ length: 1 + (round % 5) }, () => {
      const start = oneOf(wall);
      // Runs start at one to seven; eights, nines and honours give three equal tiles.
      return start % 16 <= 7 && start < 0x40 ? [start, start + 1, start + 2] : [start, start, start];
    });
    const pair = oneOf(wall);
    const hand = [...sets.flat(), pair, pair];
    // The same place can be hit twice, so `wilds` is the most that are put in, not the exact
    // number.
    for (let wilds = round % 5; wilds > 0; wilds--) hand[Math.floor(random() * hand.length)] = WILD;
    const isPossible = countTiles(hand, hand.length).every((copies) => copies <= 4);
    if (!isPossible || hand.includes(0x47)) continue;
    const splits = splitsOf(hand, WILD);
    expect(splits.length, `${hand}`).toBeGreaterThan(0);
    // Splits are made from the counts of the tiles, so even their order must not depend on that of
    // the hand.
    expect(splitsOf(shuffled(hand, random), WILD)).toEqual(splits);
    for (const split of splits) expect(sorted(split.flatMap((group) => group.bMah))).toEqual(sorted(hand));
  }
});

test('hands of any bytes and lengths are judged, and a flood of wild tiles ends', () => {
  const random = seededRandom(7);
  const evaluator = evaluatorWith(WILD);
  for (let round = 0; round < 2000; round++) {
    // Lengths reach 17, the only one for which `IsBaDui` looks at the tiles. Even rounds stay
    // below 90, where real tiles are more frequent.
    const hand = Array.from({ length: round % 18 }, () => Math.floor(random() * (round % 2 ? 256 : 90)));
    evaluator.GetFanType(hand, hand.length, hand, hand.length, [], 0, []);
    evaluator.IsBaDui(hand, hand.length);
  }
  // This number is `MOST_SPLITS` of the evaluator and has to change with it.
  expect(splitsOf(tiles('111222333d 55555555b'), WILD).length).toBe(3125);
});
