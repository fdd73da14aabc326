import type { BombRules, Play } from '../../../src/cards/bombs/BombRules';

/** The rules, and what players with some practice would lead, the best first, where the hints are too simple for that. */
export interface KnownRules extends BombRules {
  leads?(hand: readonly number[]): number[][];
  /** Plays of this type and above wait for the end; where it is not said, every bomb. */
  readonly keptFrom?: number;
}

/** What a player knows when it is time to play. */
interface Situation {
  hand: readonly number[];
  /** What has to be beaten; nothing on a lead. */
  trick?: Play;
  isPartnersTrick: boolean;
  /** Of the others who still play, the cards of whoever has the fewest. */
  fewest: number;
  /** Whether a player who can beat the trick may not pass. */
  mustBeat?: boolean;
}

/** With so few cards left, here or there, bombs are no longer kept. */
const nearTheEnd = 9;

/** Plays for whoever does not: the weakest cards that do, and bombs late. Without cards the player passes. */
export function choosePlay(rules: KnownRules, situation: Situation): number[] | undefined {
  const { hand, trick, isPartnersTrick, fewest, mustBeat } = situation;
  const practised = trick ? undefined : rules.leads?.(hand);
  const plays = [...(practised ?? []), ...rules.hints(hand, trick)];
  const typeOf = (cards: readonly number[]) => rules.typeOf({ cards, isLast: cards.length === hand.length });
  const whole = plays.find((cards) => cards.length === hand.length);
  if (whole || !trick) return whole ?? plays[0] ?? [hand[hand.length - 1]];
  if (isPartnersTrick) return undefined;
  const isClose = Math.min(fewest, hand.length) <= nearTheEnd;
  const kept = rules.keptFrom ?? rules.firstBomb;
  const cheap = plays.find((cards) => isClose || typeOf(cards) < kept);
  return cheap ?? (mustBeat ? plays[0] : undefined);
}
