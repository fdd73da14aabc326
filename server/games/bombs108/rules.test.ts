/*
 * Checks the parts of the game that need no running hand: the outcome, the awards, the leads of
 * the server and the deal.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '../../../src/base/testing/random';
import { cards } from '../../../src/cards/testing/notation';
import { KIND_ANI } from '../../../src/Game108/common/GameMessage108';
import { rules108 } from '../../../src/Game108/common/rules108';
import type { GameTable } from '../TableGame';
import { Awards } from './Awards';
import { dealt } from './deal';
import { leads } from './leads';
import { outcome } from './score';

const { KIND_ANI_WRAP_CARD, KIND_ANI_DOUBLE_CLOSE, KIND_ANI_SINGLE_CLOSE, KIND_ANI_TIED } = KIND_ANI;

/** Chairs 0 and 2 play together. */
const side = [0, 2];
// In the second case chair 1 is out first and its partner, chair 3, third. The partner's index 2
// in `places` means a single close, so both get 1 and the others lose 1.
test.each<[places: number[], loner: number | undefined, kind: KIND_ANI, points: number[]]>([
  [[2, 0], undefined, KIND_ANI_DOUBLE_CLOSE, [2, -2, 2, -2]],
  [[1, 0, 3], undefined, KIND_ANI_SINGLE_CLOSE, [-1, 1, -1, 1]],
  [[0, 1, 3], undefined, KIND_ANI_TIED, [0, 0, 0, 0]],
  [[3], 3, KIND_ANI_WRAP_CARD, [-3, -3, -3, 9]],
  [[0], 3, KIND_ANI_WRAP_CARD, [3, 3, 3, -9]],
])('out in the order %j, alone: %s', (places, loner, kind, points) => {
  expect(outcome(places, side, 4, loner)).toEqual({ kind, points });
});

// Four jokers are worth 3 from each player. With `bwa` that doubles to 6, so chair 1 gets 18 from
// the three others; a friend table gives no vouchers.
test.each([
  ['7x5', {}, [0, 0, 0, 0], 0],
  ['7x7', {}, [-2, 6, -2, -2], 0],
  ['BJ BJ RJ RJ', {}, [-3, 9, -3, -3], 2],
  ['BJ BJ RJ RJ', { rules: { bwa: 1 }, isFriendTable: true }, [-6, 18, -6, -6], 0],
])('for %s (%o) the others pay %j, and the house gives %i vouchers', (bomb, values, points, vouchers) => {
  // Starts with 0, so that the last entry is 0 when no vouchers are given.
  const given = [0];
  const giveVouchers = (_: number, amount: number) => given.push(amount);
  const table = { chairs: 4, rules: { bwa: 0 }, isFriendTable: false, tell() {}, giveVouchers, ...values };
  const awards = new Awards(table as unknown as GameTable);
  awards.count(1, rules108.typeOf({ cards: cards(bomb), isLast: false }));
  expect([awards.points, given.at(-1)]).toEqual([points, vouchers]);
});

// Four equal cards are a bomb and are held back. So 5h is led although threes are lower, and a
// hand of nothing but a bomb has no lead at all.
test.each([
  ['3s 4h 5d 6c 7h 8s 9d 9c 2s', '3s 4h 5d 6c 7h 8s 9d'],
  ['3s 3h 4d 4c 5h 5d 9s 9h Ks', '3s 3h 4d 4c 5h 5d'],
  ['3s 3h 3d 9c 9d Ks Kd', '3s 3h 3d 9c 9d'],
  ['3s 3h 3d 3c 5h Ks', '5h'],
  ['3s 3h 3d 3c', undefined],
])('of %s the server leads %s', (hand, lead) => {
  // Sorts copies, because only the choice of cards matters and not their order.
  const sorted = (play: number[] = []) => [...play].sort();
  expect(sorted(leads(cards(hand))[0])).toEqual(sorted(lead === undefined ? [] : cards(lead)));
});

test.each([27, 26])('hands of %i cards: banker and partner hold the called card', (size) => {
  // A fixed seed makes all fifty deals the same in each run, while the banker moves round the four
  // chairs.
  const random = seededRandom(7);
  for (let round = 0; round < 50; round++) {
    const { hands, rest, called, partner } = dealt(size, round % 4, random);
    expect([...hands.map((hand) => hand.length), rest.length]).toEqual([
      size,
      size,
      size,
      size,
      108 - 4 * size,
    ]);
    expect(partner).not.toBe(round % 4);
    for (const chair of [partner, round % 4]) expect(hands[chair]).toContain(called);
  }
});
