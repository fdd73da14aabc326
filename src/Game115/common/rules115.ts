/*
 * Passes plays on to `m_Logic`, copying the lists it hands over as they lie.
 */
import type { BombRules } from '../../cards/bombs/BombRules';
import { CARD_TYPE } from './GameDefine115';
import { m_Logic } from './GameLogic115';

/** The rules in the form for table and server. */
export const rules115: BombRules = {
  firstBomb: CARD_TYPE.CT_FOUR_BOMB,
  typeOf: ({ cards }) => m_Logic.get_card_type([...cards], cards.length),
  // Only the play is sorted, strongest card first; the trick keeps its order, because its first
  // card decides.
  beats: ({ cards }, trick) =>
    m_Logic.compare_two_cards(m_Logic.asPlayed(cards), cards.length, [...trick.cards], trick.cards.length),
  hints: (hand, trick) => {
    const cards = [...(trick?.cards ?? [])];
    return m_Logic.hintAllOut(hand, hand.length, cards, cards.length).map((play) => m_Logic.asPlayed(play));
  },
};
