import type { BombRules, Play } from '../../../src/cards/bombs/BombRules';

/** The rules of a game, with what the server needs to play by them. */
export interface KnownRules extends BombRules {
  leads?(hand: readonly number[]): number[][];
  /** Plays of this type and above are kept for the end of the hand; by default every bomb is. */
  readonly keptFrom?: number;
}

/** What a player knows when it is time to play. */
interface Situation {
  hand: readonly number[];
  /** What has to be beaten; nothing on a lead. */
  trick?: Play;
  isPartnersTrick: boolean;
  /** The smallest number of cards that another player still holds. */
  fewest: number;
  /** Whether a player who can beat the trick may not pass. */
  mustBeat?: boolean;
}

/** Bombs are no longer kept when this player or another one has so few cards left. */
const nearTheEnd = 9;

/**
 * Chooses a play for a player who is away: the weakest cards that beat the trick, and bombs only late.
 * Undefined is a pass. The choice always counts, also when a hint does not: nobody would make another one.
 */
export function choosePlay(rules: KnownRules, situation: Situation) {
  const { hand, trick, isPartnersTrick, fewest, mustBeat } = situation;
  const playOf = (cards: readonly number[]) => ({ cards, isLast: cards.length === hand.length });
  const typeOf = (cards: readonly number[]) => rules.typeOf(playOf(cards));
  const practised = trick ? undefined : rules.leads?.(hand);
  const plays = [...(practised ?? []), ...rules.hints(hand, trick)].filter(
    (cards) => typeOf(cards) !== 0 && (!trick || rules.beats(playOf(cards), trick)),
  );
  const whole = plays.find((cards) => cards.length === hand.length);
  if (whole || !trick) return whole ?? plays[0] ?? [hand[hand.length - 1]];
  if (isPartnersTrick) return undefined;
  const isClose = Math.min(fewest, hand.length) <= nearTheEnd;
  const kept = rules.keptFrom ?? rules.firstBomb;
  const cheap = plays.find((cards) => isClose || typeOf(cards) < kept);
  return cheap ?? (mustBeat ? plays[0] : undefined);
}
