/*
 * Checks the bonus of the bottom cards and the hints of this game's rules. Fixed examples pin down
 * the choice between bonuses and the order of cards in a hint. Random hands then test two
 * directions: each hint must beat the trick, and a trick that can be beaten must yield a hint.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '../../base/testing/random';
import { shuffled } from '../../base/tools/random';
import { underTest } from '../../cards/testing/landlord';
import { faces, facesOf } from '../../cards/testing/landlordNotation';
import { checkRandomHands, checkStrangeHands, randomPlay } from '../../cards/testing/randomHands';
import { BCT_TYPE } from './GameDefine110';
import { GameLogic } from './GameLogic110';

const logic = new GameLogic();

test.each([
  ['one joker', [0x41, 0x03, 0x2d], BCT_TYPE.BCT_ONE_JOKER],
  ['both jokers', [0x41, 0x03, 0x42], BCT_TYPE.BCT_TWO_JOKER],
  ['a pair', [0x1d, 0x03, 0x2d], BCT_TYPE.BCT_DOUBLE],
  ['a pair of small cards', [0x13, 0x04, 0x23], BCT_TYPE.BCT_ALL_SMALL],
  ['three of a kind', [0x13, 0x03, 0x23], BCT_TYPE.BCT_THREE],
  ['queen, king, ace', [0x11, 0x0d, 0x2c], BCT_TYPE.BCT_ONE_LINE],
  ['king, ace, two', [0x11, 0x0d, 0x22], BCT_TYPE.CT_NULL],
  ['all hearts', [0x21, 0x2a, 0x25], BCT_TYPE.BCT_SAME_COLOR],
  ['nothing', [0x21, 0x1a, 0x25], BCT_TYPE.CT_NULL],
  ['face-down cards', [0, 0, 0], BCT_TYPE.CT_NULL],
])('bottom cards: %s', (_, cards, bonus) => {
  expect(logic.getTopCardType(cards)).toBe(bonus);
});

test.each([
  ['a plane by its highest triple', '3 3 3 4 4 4 5 6', '4 4 4 5 5 5 7 8', ['4 4 4 5 5 5 7 8']],
  [
    'no plane with a triple as single wings',
    '3 3 3 4 4 4 5 5 5 9 10 J',
    '6 6 6 7 7 7 8 8 8 Q Q Q 3',
    ['6 6 6 7 7 7 8 8 8 3 Q Q'],
  ],
])('hints offer %s', (_, trick, hand, plays) => {
  const hints = logic.hintAllOut(faces(hand), logic.cardsToCombo(faces(trick)));
  // Compares whole lists, so a surplus hint fails too. In the second case the wings are 3 Q Q,
  // which leaves one queen in the hand.
  expect(hints.map(({ cards }) => facesOf(cards))).toEqual(plays);
});

test('every hint is a play that beats the trick', () => checkRandomHands(underTest(logic)));

test('whenever some play of the hand beats the trick, there is a hint', () => {
  // The fixed seed makes a failure repeatable.
  const [rules, random] = [underTest(logic), seededRandom(3)];
  let beaten = 0;
  for (let round = 0; round < 5000; round++) {
    const cards = shuffled(rules.deck, random);
    const hand = cards.slice(0, 20);
    // The trick comes from the cards outside the hand, so no card is in both.
    const [play, trick] = [randomPlay(rules, hand, random), randomPlay(rules, cards.slice(20), random)];
    if (!rules.beats(play, trick, false)) continue;
    beaten++;
    expect(rules.hints(hand, trick), `${play} beats ${trick}`).not.toEqual([]);
  }
  // Rounds without a winning play are skipped, so this makes sure that enough rounds were really
  // tested.
  expect(beaten).toBeGreaterThan(100);
});

test('bytes that are no card do no harm', () => checkStrangeHands(underTest(logic)));
