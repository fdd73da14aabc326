/*
 * Checks payments and the choice of the leader on their own, then plays a hand in which both kinds
 * of payment occur.
 */
import { expect, test } from 'vitest';
import { cards } from '../../../src/cards/testing/notation';
import * as records from '../../../src/Game121/logic/GameMessageGUANPAI';
import { handTable, layCards } from '../../testing/bombHand';
import { firstLead } from './deal';
import { Hand121 } from './Hand121';
import { houseOf } from './house';
import { bombPay, handPay } from './score';

// A full hand of 17 counts as not played: 2 * 17 = 34, and 3 + 34 = 37 for the winner.
test('the winner gets a point for each card that is left, and two from a player who has not played', () => {
  expect(handPay(1, [3, 0, 17])).toEqual([-3, 37, -34]);
});

test('those who play pay for a bomb', () => {
  expect(bombPay(0, [true, true, true])).toEqual([10, -5, -5]);
  expect(bombPay(0, [true, true, false])).toEqual([5, -5, 0]);
});

// Without a choice hearts count. In the third case 3c goes before 4h, because all suits of a face
// are tried before the next face.
test.each([
  ['the three of hearts', ['3s 4d', '3h', '3d'], undefined, 1, '3h'],
  ['the chosen three', ['3s 4d', '3h', '3d'], 0, 0, '3s'],
  ['another one, if that was not dealt', ['4h', '3c', '5h'], 0, 1, '3c'],
  ['a four, if no three was dealt', ['5h', '4s', '4c'], 0, 1, '4s'],
])('who has %s leads first', (_, hands, choice, chair, card) => {
  expect(firstLead(hands.map(cards), choice)).toEqual({ chair, card: cards(card)[0] });
});

test('a bomb is paid at once, and the first player without cards wins the hand', () => {
  const { table, ends } = handTable(3);
  // Has to come before the hand is created, which asks at once who takes part.
  Object.assign(table, { isPlaying: () => true });
  const hand = new Hand121(table, houseOf(table.rules), 0, () => {});
  hand.start();
  hand.hands.cards.splice(0, 3, ...['3x4 9d', '5d', '6d 7d'].map(cards));
  layCards(hand, records, '3x4,,');
  expect([0, 1, 2].map(table.purse)).toEqual([100, -50, -50]);
  layCards(hand, records, '9d');
  // Only the cards left count here, 1 and 2; the bomb is already in the purses.
  expect(ends).toEqual([[3, -1, -2]]);
});
