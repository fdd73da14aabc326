/*
 * Checks the types, comparisons and hints of `m_Logic`. Plays are written in a short notation, in
 * which `3x4` means four threes, and BJ and RJ are the lower and the higher joker.
 */
import { expect, test } from 'vitest';
import { cards, textOf } from '../../cards/testing/notation';
import { CARD_TYPE } from './GameDefine115';
import { m_Logic } from './GameLogic115';

/**
 * The count is the full length of the list here, so lists that are too long need a test of their
 * own.
 */
const typeOf = (list: number[]) => m_Logic.get_card_type(list, list.length);
const beats = (play: number[], trick: number[]) =>
  m_Logic.compare_two_cards(play, play.length, trick, trick.length);
const hints = (hand: number[], trick: number[]) => m_Logic.hintAllOut(hand, hand.length, trick, trick.length);

test.each([
  ['3d', 'CT_SINGLE'],
  ['3d 3s', 'CT_DOUBLE'],
  ['BJ BJ', 'CT_DOUBLE'],
  ['BJ RJ', 'CT_WRONG'],
  ['RJx3', 'CT_GZ_TRIPLE'],
  ['BJ BJ RJ', 'CT_WRONG'],
  ['3d 3s 4s', 'CT_WRONG'],
  ['BJ RJ BJ RJ', 'CT_FOUR_JOKER_BOMB'],
  ['As BJ BJ BJ', 'CT_WRONG'],
  ['3x4', 'CT_FOUR_BOMB'],
  ['3x8', 'CT_GZ_EIGHT_BOMB'],
  ['3x28', 'CT_TWENTY_EIGHT_BOMB'],
  ['3x29', 'CT_WRONG'],
  ['BJx16', 'CT_SIXTEEN_JOKER_BOMB'],
  ['BJx17', 'CT_WRONG'],
  ['', 'CT_WRONG'],
])('%s is %s', (text, type) => {
  expect(CARD_TYPE[typeOf(cards(text))]).toBe(type);
});

test('a single card has a type whatever it is, several cards only in a list of their length', () => {
  // One card is accepted before the length of the list is looked at; with two, the third entry
  // makes the list too long.
  expect(m_Logic.get_card_type([0, 0], 1)).toBe(CARD_TYPE.CT_SINGLE);
  expect(m_Logic.get_card_type([3, 3, 0], 2)).toBe(CARD_TYPE.CT_WRONG);
});

test('the ladder of bombs', () => {
  const ladder = [4, 5, 6, 7].map((count) => `3x${count}`);
  // A bomb of n jokers stands just below 2n equal cards: five jokers (27) beat nine equal cards
  // (26) and lose to ten (28).
  for (let jokers = 4; jokers <= 14; jokers++) {
    ladder.push(`BJx${jokers}`, `3x${2 * jokers}`);
    // Left out for 14 jokers, because 29 equal cards are no play.
    if (jokers < 14) ladder.push(`3x${2 * jokers + 1}`);
  }
  ladder.push('BJx15', 'BJx16');
  const bombs = ladder.map(cards);
  const types = bombs.map(typeOf);
  // The first five types have gaps between them; from eight equal cards on, the 33 numbers follow
  // one another from 25 to 57.
  expect(types).toEqual([9, 13, 14, 17, 19, ...Array.from({ length: 33 }, (_, i) => 25 + i)]);
  for (let i = 1; i < bombs.length; i++) {
    // Neighbours are compared both ways, so that two bombs can't beat each other.
    expect([beats(bombs[i], bombs[i - 1]), beats(bombs[i - 1], bombs[i])], ladder[i]).toEqual([true, false]);
  }
});

test.each([
  ['3d 3s', '4d', false],
  ['4d', '3d 3s', false],
  ['4d', '3d', true],
  ['BJ BJ', '2d 2s', true],
  ['3x4', 'RJ RJ', true],
  ['Kx4', 'Kx4', false],
  ['RJ BJ BJ BJ', 'BJ RJ RJ RJ', true],
  ['BJ RJ RJ RJ', 'BJ BJ BJ BJ', false],
])('%s on %s: %s', (play, trick, expected) => {
  expect(beats(cards(play), cards(trick))).toBe(expected);
});

test.each([
  ['3d 3s 5d BJ', '', ['5d', 'BJ', '3d 3s']],
  ['3d Kd Ks 4x4', '9d', ['4d 4c 4h 4s']],
  ['3d Kd Ks', '9d', ['Kd']],
  ['3d Kd Ks Ax3', '9d 9s', ['Kd Ks', 'Ad Ac']],
  ['3d Kd Ks Ax3', '9x3', ['Ad Ac Ah']],
  ['3d Kd Ks Ax3', '3x4', []],
  ['BJ RJ BJ RJ BJ 3d 9x7', '', ['3d', '9d 9d 9c 9c 9h 9h 9s', 'BJ BJ BJ RJ RJ']],
  ['BJ RJ BJ RJ 3d 9x4', '10x4', ['BJ BJ RJ RJ']],
  ['BJ RJ RJ RJ', '', ['RJ RJ RJ BJ']],
])('hints of %s on %s', (hand, trick, expected) => {
  // The order of the hints and of the cards within them counts too.
  expect(hints(cards(hand), cards(trick)).map(textOf)).toEqual(expected);
});

test('a raised card counts like any other and comes back raised', () => {
  // The bits above the low byte must not change the size of the card, and the hint must keep them.
  expect(hints([0xf31, 0x03], [0x0d])).toEqual([[0xf31]]);
});
