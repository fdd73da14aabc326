/*
 * Runs the hints of the rules on small hands, once as leads without a trick and otherwise as
 * answers to one. Hands, tricks and expected plays all pass through the same notation, so both
 * sides are compared as card codes.
 */
import { expect, test } from 'vitest';
import { cards } from '../../cards/testing/notation';
import { rules121 } from './rules121';

/**
 * Triples of 4 and 5 with four wings make ten cards. A hand of 7x3 8x3 9x3 Kx2 has eleven, so each
 * expected answer leaves one out.
 */
const ofTwo = '4d 4c 4h 5d 5c 5h 9d 10d Js Qs';
const ofThree = '3d 3c 3h 4d 4c 4h 5d 5c 5h 9d 10d Js Qs Ks Ad';

const sorted = (plays: number[][]) => plays.map((play) => [...play].sort((a, b) => a - b));

test.each([
  ['3s 4h 5d 6c 7s', undefined, ['3s 4h 5d 6c 7s']],
  ['3s 3h 3d 3c 5s 5h 5d 5c', undefined, ['3s 3h 3d 3c', '5s 5h 5d 5c']],
  ['5s 5h 5d 9c', undefined, ['5s 5h 5d 9c']],
  ['4h 9s 9h', undefined, ['4h', '9s']],
  ['4h 9s 9h Kd', '7s 7h', ['9s 9h']],
  ['4h 9s Kd', '7s 7h', []],
  ['2h 2c 2d 4s', '9s 9h 9d 9c', ['2h 2c 2d']],
  ['7x3 8x3 9x3 Kx2', ofTwo, ['8x3 9x3 7x2 Kx2', '7x3 8x3 9x2 Kx2']],
  ['7x3 8x3 9x3 K', ofTwo, []],
  ['6x3 7x3 8x3 9x3', ofThree, ['7x3 8x3 9x3 6', '6x3 7x3 8x3 9']],
])('hints from %s against %s', (hand, trick, plays) => {
  const found = rules121.hints(cards(hand), trick ? { cards: cards(trick), isLast: false } : undefined);
  // The mask keeps the low four bits of a card, so plays that differ only in the higher bits count
  // as equal. Sorting both levels makes the order of cards and of plays irrelevant.
  const weights = (list: number[][]) => list.map((play) => play.map((card) => card & 15).sort()).sort();
  expect(weights(sorted(found))).toEqual(weights(plays.map(cards)));
});
