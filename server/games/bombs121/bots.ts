import { fill } from '../../../src/base/record';
import { CardTypeEnum, RetOutComb } from '../../../src/Game121/logic/GameDefineGUANPAI';
import { m_Logic } from '../../../src/Game121/logic/GameLogicGUANPAI';
import { rules121 } from '../../../src/Game121/logic/rules121';
import type { KnownRules } from '../bombs/brain';

const { CT_121_SHUN_ZI, CT_121_FEIJI, CT_121_LIAN_DUI, CT_121_SAN_DAI_ER, CT_121_DOUBLE } = CardTypeEnum;

/**
 * Leads in the order of choice, longest first: type, number of cards, and for planes the number of triples.
 */
const openings: readonly (readonly [type: CardTypeEnum, cards: number, triples?: number])[] = [
  [CT_121_FEIJI, 15, 3],
  [CT_121_FEIJI, 10, 2],
  ...[12, 11, 10, 9, 8, 7, 6, 5].map((cards) => [CT_121_SHUN_ZI, cards] as const),
  ...[10, 8, 6, 4].map((cards) => [CT_121_LIAN_DUI, cards] as const),
  [CT_121_SAN_DAI_ER, 5],
  [CT_121_DOUBLE, 2],
];

/** The weakest play of the first type in `openings` that the hand holds. */
function opening(hand: readonly number[]) {
  for (const [cardtype, singlecardscount, feijicount = 0] of openings) {
    const target = fill(RetOutComb, { cardtype, singlecardscount, feijicount });
    const plays: RetOutComb[] = [];
    m_Logic.get_all_hint_comb_list(hand, hand.length, target, plays);
    const fitting = plays
      .filter((play) => play.cardtype === cardtype)
      .map((play) => play.singlecards.slice(0, play.singlecardscount))
      .filter((cards) => rules121.typeOf({ cards, isLast: cards.length === hand.length }) === cardtype);
    if (fitting.length) return fitting.at(-1)!;
  }
  return undefined;
}

/** In a player's place the server leads with plays that get rid of many cards. */
export const botRules: KnownRules = {
  ...rules121,
  leads(hand) {
    const first = opening(hand);
    return first ? [first] : [];
  },
};
