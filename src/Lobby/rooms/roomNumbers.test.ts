/*
 * Checks how room numbers and invitations are read: the game, server and currency in the first
 * three digits, and the text that goes to the room server.
 */
import { expect, test } from 'vitest';
import { editions } from '../../base/editions';
import { gameOfNumber, isOnServer, isPaidInGold, numberIn, sentJoinText } from './roomNumbers';

// Each edition must list a game for all ten digits, because gameOfNumber turns a gap into 0.
test.each(Object.entries(editions))('the first digit names the game in edition %s', (kind, edition) => {
  const gameOf = (number: string) => gameOfNumber(Number(kind), number);
  expect([...'0123456789'].map((digit) => gameOf(`${digit}12345`))).toEqual(edition!.roomDigits);
  expect([gameOf('a12345'), gameOf('')]).toEqual([undefined, undefined]);
});

// The second digit, 1, fits 11 and 1 but not 12. An x parses to NaN, which equals no remainder,
// not even 0.
test.each([
  ['213456', 11, true],
  ['213456', 1, true],
  ['213456', 12, false],
  ['2x3456', 0, false],
])('%s is on the server %i: %s', (number, room, isSo) => expect(isOnServer(number, room)).toBe(isSo));

/**
 * This has 34 characters, over the limit of 31, so only its number is sent. Without the first
 * three it has exactly 31 and goes out whole.
 */
const longKey = '205.5.2147483647.1234.12.12.213456';

/** A join text, the room number in it, whether that is paid in gold, and what the room server gets. */
test.each([
  ['213456', '213456', true, '213456'],
  ['214456', '214456', false, '214456'],
  ['21x456', '21x456', false, '21x456'],
  ['205.5.1001.3.0.1.213456', '213456', true, '205.5.1001.3.0.1.213456'],
  ['205.1.1001.3.0.1', '', false, '205.1.1001.3.0.1'],
  [longKey, '213456', true, '213456'],
  [longKey.slice(3), '213456', true, longKey.slice(3)],
])('%s', (text, number, isGold, sent) => {
  expect([numberIn(text), isPaidInGold(numberIn(text)), sentJoinText(text)]).toEqual([number, isGold, sent]);
});
