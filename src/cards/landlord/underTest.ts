/*
 * Adapts the landlord rules to the interface of the random checks, with every answer going through
 * `cardsToCombo`. Neither `typeOf` nor `beats` takes the `last` flag, so a play is judged alike
 * whether or not it empties the hand.
 */
import type { RulesUnderTest } from '../randomHands';
import type { LandlordHints } from './LandlordHints';

/**
 * The suit is in the high four bits and the face from 1 to 13 in the low ones: i = 51 gives 3 * 16
 * + 12 + 1 = 0x3d.
 */
const SUIT_CARDS = Array.from({ length: 52 }, (_, i) => Math.floor(i / 13) * 16 + (i % 13) + 1);
export const LANDLORD_DECK = [...SUIT_CARDS, 0x41, 0x42];

/** Landlord rules as the random checks see them. */
export function underTest(logic: LandlordHints, handSize = 20, deck = LANDLORD_DECK): RulesUnderTest {
  return {
    deck,
    handSize,
    typeOf: (cards) => logic.cardsToCombo(cards)?.type,
    beats(play, trick) {
      const [own, other] = [logic.cardsToCombo(play), logic.cardsToCombo(trick)];
      return own !== null && other !== null && logic.compareTwoCombos(own, other);
    },
    hints: (hand, trick) => logic.hintAllOut(hand, logic.cardsToCombo(trick)).map(({ cards }) => cards),
  };
}
