/*
 * Gives `checkRandomHands` and its companions the landlord rules to test. Plays and tricks arrive
 * as bare cards and are read anew by `cardsToCombo` on each call, so no state is kept between
 * checks.
 */
import { LANDLORD_DECK } from '../landlord/deck';
import type { LandlordHints } from '../landlord/LandlordHints';
import type { RulesUnderTest } from './randomHands';

/** Landlord rules in the form for the random checks. */
export function underTest(logic: LandlordHints, handSize = 20, deck = LANDLORD_DECK): RulesUnderTest {
  return {
    deck,
    handSize,
    typeOf: (cards) => logic.cardsToCombo(cards)?.type,
    beats(play, trick) {
      const [own, other] = [logic.cardsToCombo(play), logic.cardsToCombo(trick)];
      // Cards that form no combination neither beat anything nor can be beaten.
      return own !== null && other !== null && logic.compareTwoCombos(own, other);
    },
    hints: (hand, trick) => logic.hintAllOut(hand, logic.cardsToCombo(trick)).map(({ cards }) => cards),
  };
}
