/*
 * Checks the card helpers and the hint store on small literal hands. Cards are bytes in hex, the
 * colour digit before the face digit, and zeros at the end of a list are empty entries.
 */
import { expect, test } from 'vitest';
import {
  difference,
  frameName,
  groupsOf,
  onePerWeight,
  sortByCount,
  sortDown,
  sortUp,
  weightByFace,
  weightByJokerByte,
} from './cards';
import { createHintStore } from './hints';

// Both rows expect the same weights, though their joker bytes differ. 0xf31 has a mark above the
// byte and still weighs 14, like the ace 0x31.
test.each([
  [weightByFace, [0, 0x03, 0x2d, 0xf31, 0x12, 0x4e, 0x4f], [0, 3, 13, 14, 15, 16, 17]],
  [weightByJokerByte, [0, 0x03, 0x2d, 0xf31, 0x12, 0x41, 0x42], [0, 3, 13, 14, 15, 16, 17]],
])('an ace ranks above a king, a two above the ace, jokers above all (%#)', (weigh, cards, weights) => {
  expect(cards.map(weigh)).toEqual(weights);
});

test('sorting touches only the first cards', () => {
  const sorted = (sort: typeof sortUp, cards: number[], count: number) => {
    sort(cards, count);
    return cards;
  };
  expect(sorted(sortUp, [0x33, 0x03, 0x23, 0x13, 0, 0], 4)).toEqual([0x03, 0x13, 0x23, 0x33, 0, 0]);
  expect(sorted(sortDown, [0x33, 0x03, 0x23, 0x13, 0, 0], 4)).toEqual([0x33, 0x23, 0x13, 0x03, 0, 0]);
  const hand = [0x03, 0x15, 0x25, 0x39, 0x29, 0x09, 0x1d, 0x0d, 0x32, 0x22, 0x02, 0x12, 0x4e, 0];
  // Groups of 4, 3, 2, 2, 1 and 1 cards: the twos lead although the joker is stronger, and the
  // kings precede the fives by weight.
  expect(sorted(sortByCount, hand, 13)).toEqual([
    0x32, 0x22, 0x12, 0x02, 0x39, 0x29, 0x09, 0x1d, 0x0d, 0x25, 0x15, 0x4e, 0x03, 0,
  ]);
});

test('groups, one card of each weight, and what is left of a hand', () => {
  const cards = [0x31, 0x05, 0x25, 0x01, 0x4f, 0];
  expect(groupsOf(cards, 5)).toEqual([[0x05, 0x25], [0x01, 0x31], [0x4f]]);
  expect(onePerWeight(cards, 5)).toEqual([0x05, 0x01, 0x4f]);
  // Only two taken cards count: 0x03 removes one of the two equal cards, 0x07 is not in the hand,
  // and 0x05 lies past the count, so it stays.
  expect(difference([0x13, 0x03, 0x03, 0x05], 4, [0x03, 0x07, 0x05], 2)).toEqual([0x03, 0x05, 0x13]);
  expect([0x2d, 0x03, 0xf4e].map(frameName)).toEqual(['2d', '03', '4e']);
});

test('after the last hint comes the first again', () => {
  const hints = createHintStore<string>();
  expect(hints.getNextHint()).toBeNull();
  hints.init(['a', 'b']);
  expect([1, 2, 3].map(() => hints.getNextHint())).toEqual(['a', 'b', 'a']);
  // The position is 1 here, so without a restart the next hint would be 'd'.
  hints.init(['c', 'd']);
  expect(hints.getNextHint()).toBe('c');
  hints.clear();
  expect([hints.getNextHint(), hints.getHintDataLength()]).toEqual([null, 0]);
});
