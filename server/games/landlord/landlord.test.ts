import { expect, test } from 'vitest';
import { faces, facesOf } from '../../../src/cards/testing/landlordNotation';
import { GameLogic } from '../../../src/GameSRDDZ/common/GameLogicSRDDZ';
import { choosePlay } from './brain';
import { turnsNeeded } from './handValue';
import { stakesOf, worthOf } from './stakes';

const rules = new GameLogic();

test.each([
  ['3 4 5 6 7', 1],
  ['3 4 5 6 7 7 7 7', 2],
  ['3 3 3 4 4 4 9 J', 1],
  ['3 3 3 4 4 4 9 J J', 2],
  ['3 3 3 9 J', 2],
  ['3 3 4 4 5 5 BJ RJ', 2],
])('%s goes in %i turns', (hand, turns) => expect(turnsNeeded(faces(hand))).toBe(turns));

test.each([
  ['leads low and leaves lines whole', '3 5 6 7 8 9 K A', '', {}, '3'],
  ['ends the hand when it can', '5 5 5 9 9', '', {}, '5 5 5 9 9'],
  ['takes a low card with a loose one', '4 9 J J 2', '7', {}, '9'],
  ['breaks no pair for it', '4 J J Q Q', '7', {}, ''],
  ['keeps a bomb for better times', '4 6 9 9 9 9 Q', 'K', {}, ''],
  ['bombs a player who is nearly out', '4 6 9 9 9 9 Q', 'K', { opponentCards: 1 }, '9 9 9 9'],
  ['leaves the partner the trick', '4 9 J J 2', '7', { isPartnersTrick: true }, ''],
  ['takes it from the partner to be out', '2', '7', { isPartnersTrick: true }, '2'],
  ['leads high before the last card', '3 9 A A K', '', { opponentCards: 1 }, 'A A'],
  ['leads no triple as wings', '6 6 6 7 7 7 8 8 8 Q Q Q', '', {}, '6 6 6 7 7 7 8 8 8'],
  ['answers with none', '6 6 6 7 7 7 8 8 8 9 9 9', '3 3 3 4 4 4 5 5 5 8 9 J', {}, ''],
])('a bot %s: %s on "%s"', (_, hand, trick, situation, play) => {
  const usual = { isPartnersTrick: false, opponentCards: 10 };
  const cards = choosePlay(rules, {
    hand: faces(hand),
    trick: rules.cardsToCombo(faces(trick)),
    ...usual,
    ...situation,
  });
  expect(facesOf(cards ?? [])).toBe(play);
});

test.each([
  ['nobody doubles', [1, 1, 1], [2, 4, 2]],
  ['a farmer doubles', [2, 1, 1], [4, 6, 2]],
  ['the landlord doubles', [1, 2, 1], [4, 8, 4]],
  ['all double', [2, 2, 2], [8, 16, 8]],
])('a bid of two; %s', (_, doubles, worth) => {
  const stakes = stakesOf(1, 2, doubles);
  expect(stakes.map((of, chair) => worthOf(of, chair === 1))).toEqual(worth);
});
