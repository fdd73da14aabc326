/*
 * Checks `distance` in three ways: on fixed hands, against the win rule of `m_FanType`, and
 * against itself when the same questions come in another order. The last one matters because
 * `distance` keeps results between calls. Fixed seeds make the random hands the same on each run.
 */
import { expect, test, vi } from 'vitest';
import { seededRandom } from '../../../src/base/testing/random';
import { shuffled } from '../../../src/base/tools/random';
import { g_pAllMahs } from '../../../src/Game205/common/GameData';
import { m_FanType } from '../../../src/Game205/common/GameFanType';
import { tiles } from '../../../src/mahjong/testing/hands';
import { distance } from './distance';

// In the last row five sets are to be made and the dots hold three pairs: 2 * 5, less 2 partial
// sets, less 1 for the pair, is 7.
test.each([
  ['123d 456d 789d 123c 456c 11h', -1],
  ['123d 456d 789d 123c 45c 11h', 0],
  ['123d 456d 789d 123c 456c 1h', 0],
  ['123d 456d 789d 123c 45c 1h 2h', 1],
  ['123d 456d 789d 11c 33c 5c 1h 2h', 2],
  ['11d 33d 55d 77d 99d 11c 33c', -1],
  ['1111d 55d 77d 99d 11c 3c', 0],
  ['147d 147c 1234567h 1d 4d 7d', 7],
])('%s lacks %i', (hand, lacking) => {
  expect(distance(tiles(hand))).toBe(lacking);
});

test('a hand is complete exactly when the rules say that it wins', () => {
  const random = seededRandom(1);
  // Hands of one suit and some honours, so that many win.
  const few = g_pAllMahs.filter((tile) => tile < 0x17 || tile === 0x41);
  let wins = 0;
  for (let round = 0; round < 1500; round++) {
    const hand = shuffled(few, random).slice(0, [5, 8, 11, 14, 17][round % 5]);
    const isWon = m_FanType.GetFanType(hand, hand.length, hand, hand.length, [], 0, []) !== 0;
    if (isWon) wins++;
    expect([hand, distance(hand) === -1]).toEqual([hand, isWon]);
  }
  // With too few wins the comparison would say little about complete hands.
  expect(wins).toBeGreaterThan(100);
});

test('an answer does not depend on what was asked before', async () => {
  const random = seededRandom(2);
  const faces = [...new Set(g_pAllMahs)];
  const hands = Array.from({ length: 3000 }, () => {
    const hand = shuffled(g_pAllMahs, random).slice(0, 4);
    // Callers ask for any tile, also when the hand has all four.
    const [most, wanted] = shuffled(faces, random);
    // One face can come more than four times here, and the stored keys must still tell such hands
    // apart.
    return [...hand, most, most, most, most, random() < 0.5 ? most : wanted];
  });
  const evening = hands.map((hand) => distance(hand));
  // Makes the next import a new module whose memory is empty.
  vi.resetModules();
  const fresh = await import('./distance');
  const backwards = hands.reverse().map((hand) => fresh.distance(hand));
  expect(backwards.reverse()).toEqual(evening);
});
