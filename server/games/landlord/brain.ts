import type { Combo } from '../../../src/cards/landlord/combo';
import type { LandlordHints } from '../../../src/cards/landlord/LandlordHints';
import { handValue, turnsNeeded } from './handValue';

/** What a player knows when it is time to play. */
export interface Situation {
  hand: readonly number[];
  /** The play to beat; null on a lead. */
  trick: Combo | null;
  isPartnersTrick: boolean;
  /** The smallest number of cards that an opponent still has to play. */
  opponentCards: number;
}

/**
 * How much more a play has to be worth to take the trick from the partner, and what it adds that only one
 * play is left.
 */
const FROM_PARTNER = 12;
const NEARLY_OUT = 20;

/** Chooses a play for a bot or an absent player: the one that leaves the best hand. Undefined is a pass. */
export function choosePlay(rules: LandlordHints, situation: Situation) {
  const { hand, trick, isPartnersTrick, opponentCards } = situation;
  const plays = rules.hintAllOut([...hand], trick).flatMap(({ cards }) => {
    const combo = rules.cardsToCombo(cards);
    // Some hints are planes with a triple as wings, which don't count.
    if (!combo || (trick && !rules.compareTwoCombos(combo, trick))) return [];
    const weight = rules.getCardSize(combo.key_card);
    const rest = hand.filter((card) => !cards.includes(card));
    return { cards, weight, value: valueOfRest(rest) - riskOf(cards.length, weight, opponentCards) };
  });
  plays.sort((a, b) => b.value - a.value || a.weight - b.weight || b.cards.length - a.cards.length);
  if (!trick) return plays[0]?.cards;
  const toBeat = handValue(hand) + (isPartnersTrick ? FROM_PARTNER : -needToStop(opponentCards));
  return plays[0]?.value > toBeat ? plays[0].cards : undefined;
}

function valueOfRest(rest: readonly number[]) {
  if (rest.length === 0) return Infinity;
  return handValue(rest) + (turnsNeeded(rest) === 1 ? NEARLY_OUT : 0);
}

/**
 * Leading a single card or a pair is a risk if an opponent has exactly as many cards left; the lower the
 * card, the greater.
 */
const riskOf = (count: number, weight: number, opponentCards: number) =>
  count === opponentCards && count <= 2 ? 2 * (17 - weight) : 0;

const needToStop = (opponentCards: number) => (opponentCards <= 2 ? 16 : opponentCards <= 5 ? 7 : 0);
