/*
 * Checks the scoring functions by themselves, then plays a short hand of three to see that tricks,
 * leftover cards and awards arrive in the result.
 */
import { expect, test } from 'vitest';
import { cards } from '../../../src/cards/testing/notation';
import * as records from '../../../src/Game115/common/GameMessage115';
import { rules115 } from '../../../src/Game115/common/rules115';
import { handTable, layCards } from '../../testing/bombHand';
import { Hand115 } from './Hand115';
import { awardOf, outcome, pointsIn } from './score';

test('fives, tens and kings are worth points', () => {
  expect(pointsIn(cards('5d 10c Kh 3d As RJ'))).toBe(25);
});

test.each([
  ['3x7', 0],
  ['RJ RJ BJ BJ', 1],
  ['3x10', 1],
  ['3x11', 2],
  ['RJx7', 3],
])('for %s each other player pays %i', (bomb, award) => {
  expect(awardOf(rules115.typeOf({ cards: cards(bomb), isLast: false }))).toBe(award);
});

// In the first case (200 - 100) / 5 = 20. In the second, chair 2 gets 3 * 2 - 3 = 3.
test.each([
  ['points above a hundred are won', [200, 100, 0], [0, 0, 0], [20, 0, -20]],
  ['all others pay for bombs', [100, 100, 100], [1, 0, 2], [0, -3, 3]],
])('%s', (_, caught, awards, points) => {
  expect(outcome(caught, awards)).toEqual(points);
});

test('each trick, also the last, goes to its winner, and what the last player holds to the first who was out', () => {
  const { table, ends } = handTable(3);
  const hand = new Hand115(table, 3, 0, () => {});
  hand.start();
  hand.hands.cards.splice(0, 3, ...['RJ RJ BJ BJ 10d', 'Kd 5s', '5d 10c'].map(cards));
  // Chair 1 takes 10d with the king and goes out with 5s: 20 + 5 = 25. Chair 2 is left with 5d
  // 10c, 15 points for chair 0, who was out first.
  layCards(hand, records, 'RJ RJ BJ BJ,,,10d,Kd,,5s');
  expect(hand.points.caught).toEqual([15, 25, 0]);
  // Who comes back sees no points of players without any.
  const told = hand.points.facts.filter(([sub]) => sub === records.SUB_S_SCORE);
  expect(told.map(([, score]) => score)).toMatchObject([{ _byte_seat: 0 }, { _byte_seat: 1 }]);
  expect(ends).toEqual([outcome([15, 25, 0], [1, 0, 0])]);
});
