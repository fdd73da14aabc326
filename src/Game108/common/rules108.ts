/*
 * Adapts the game logic to the shared rules interface, turning plays and hands into the separate
 * lists and counts that the logic takes.
 */
import type { BombRules } from '../../cards/bombs/BombRules';
import { CARD_TYPE } from './GameDefine108';
import { m_Logic } from './GameLogic108';

/** The rules in the form for table and server. */
export const rules108: BombRules = {
  firstBomb: CARD_TYPE.CT_WUSHI_K_BOMB,
  // The logic may sort a list in place, so it gets copies here and below.
  typeOf: ({ cards, isLast }) => m_Logic.get_card_type([...cards], cards.length, isLast),
  beats: (play, trick) =>
    m_Logic.compare_two_cards(
      [...play.cards],
      play.cards.length,
      play.isLast,
      [...trick.cards],
      trick.cards.length,
      trick.isLast,
    ),
  hints: (hand, trick) => {
    // Without a trick, the search gets an empty list and a count of 0.
    const { cards = [], isLast = false } = trick ?? {};
    return m_Logic.hintAllOut([...hand], hand.length, [...cards], cards.length, isLast);
  },
};
