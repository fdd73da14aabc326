import { MAX_BASECARD_COUNT } from '../../../src/Game119/common/GameDef119';
import type { GameLogic119 } from '../../../src/Game119/common/GameLogic119';
import { countOf } from './Cards';

const ACE = 14;

/** Chooses the cards that the server buries for the banker: low cards of short suits first, trumps last. */
export function chooseBurial(logic: GameLogic119, hand: readonly number[]) {
  const suitLength = (card: number) => hand.filter((other) => logic.is_same_color_card(other, card)).length;
  const value = (card: number) => {
    if (logic.isTrump(card)) return 100 + logic.get_card_power(card);
    const rank = logic.get_card_size(card);
    const points = logic.is_wsk_card(card) ? 5 : 0;
    return rank + points + suitLength(card) + (rank === ACE ? 8 : 0) + (countOf(hand, card) > 1 ? 7 : 0);
  };
  return [...hand].sort((a, b) => value(a) - value(b)).slice(0, MAX_BASECARD_COUNT);
}
