import { expect, test } from 'vitest';
import { cards } from '../../../src/cards/testing/notation';
import { firstLead } from './deal';
import { bombPay, handPay } from './score';

test('the winner gets a point for each card that is left, and two from a player who has not played', () => {
  expect(handPay(1, [3, 0, 17])).toEqual([-3, 37, -34]);
});

test('those who play pay for a bomb', () => {
  expect(bombPay(0, [true, true, true])).toEqual([10, -5, -5]);
  expect(bombPay(0, [true, true, false])).toEqual([5, -5, 0]);
});

test.each([
  ['the three of hearts', ['3s 4d', '3h', '3d'], undefined, 1, '3h'],
  ['the chosen three', ['3s 4d', '3h', '3d'], 0, 0, '3s'],
  ['another one, if that was not dealt', ['4h', '3c', '5h'], 0, 1, '3c'],
  ['a four, if no three was dealt', ['5h', '4s', '4c'], 0, 1, '4s'],
])('who has %s leads first', (_, hands, choice, chair, card) => {
  expect(firstLead(hands.map(cards), choice)).toEqual({ chair, card: cards(card)[0] });
});
