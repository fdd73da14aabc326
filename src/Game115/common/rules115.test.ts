/*
 * Checks the rules in the form that the table uses, first with joker bombs whose order matters,
 * then with random hands.
 */
import { describe, expect, test } from 'vitest';
import { cards, textOf } from '../../cards/testing/notation';
import { checkNothingMissed, checkRandomHands, checkStrangeHands } from '../../cards/testing/randomHands';
import { m_Logic } from './GameLogic115';
import { rules115 } from './rules115';

test.each([
  ['BJ BJ RJ RJ', 'BJ RJ RJ RJ', true],
  ['BJ BJ RJ RJ', 'BJ BJ BJ BJ', true],
  ['BJ BJ RJ RJ', 'RJ BJ BJ BJ', false],
  ['BJ BJ BJ BJ', 'BJ BJ BJ BJ', false],
  ['BJ BJ BJ BJ BJ', 'RJ RJ RJ RJ', true],
])('%s on %s: %s, in whatever order the hand lies', (text, trick, wins) => {
  const hand = cards(text);
  const table = { cards: cards(trick), isLast: false };
  // A hand may lie in either order, but the strongest card has to decide. A trick counts as it
  // lies, so one that starts with BJ loses to a hand with an RJ.
  for (const lying of [hand, [...hand].reverse()]) {
    expect(rules115.beats({ cards: lying, isLast: false }, table)).toBe(wins);
    // The extra three must stay out of the hint.
    const hints = rules115.hints([...lying, ...cards('3d')], table);
    expect(hints.map(textOf)).toEqual(wins ? [textOf([...hand].reverse())] : []);
  }
});

describe('random hands', () => {
  // Each face becomes `x28`, enough for the largest bomb: 13 * 28 cards and 14 jokers.
  const deck = cards('A 2 3 4 5 6 7 8 9 10 J Q K'.replace(/\w+/g, '$&x28')).concat(cards('BJx7 RJx7'));
  // Plays and tricks are both sorted here, so their first cards can be compared.
  const asLaid = (play: number[]) => ({ cards: m_Logic.asPlayed(play), isLast: false });
  const rules = {
    deck,
    handSize: 90,
    typeOf: (play: number[]) => rules115.typeOf(asLaid(play)),
    beats: (play: number[], table: number[]) => rules115.beats(asLaid(play), asLaid(table)),
    // An empty table must become `undefined`, which stands for a lead.
    hints: (hand: number[], table: number[]) =>
      rules115.hints(hand, table.length ? asLaid(table) : undefined),
    rarePlays: ['BJ RJ BJ RJ', 'RJx6', '3x9', '2x14'].map(cards),
  };
  test('every hint may be played', () => checkRandomHands(rules, 1000));
  test('who can beat a play gets a hint', () => checkNothingMissed(rules));
  test('bytes that are no card do no harm', () => checkStrangeHands(rules));
});
