import type { RetOutComb } from '../../../src/Game119/common/GameDef119';
import type { GameLogic119 } from '../../../src/Game119/common/GameLogic119';
import { leadOf, ofClass, pairsOf, partsOf, tractorsOf } from '../../../src/Game119/common/plays119';

/**
 * The weakest part of a lead of several parts that another hand beats within the suit; undefined if the lead
 * stands.
 */
export function beatablePart(
  logic: GameLogic119,
  thrown: RetOutComb,
  others: readonly (readonly number[])[],
): number[] | undefined {
  const { tractors, pairs, singles } = partsOf(logic, thrown);
  const hands = others.map((hand) => ofClass(logic, hand, thrown.maxcard));
  const isBeaten = (part: number[]) => {
    const lead = leadOf(logic, part);
    return hands.some((hand) =>
      likes(logic, hand, part.length).some((play) => logic.compare_two_comb_cards(leadOf(logic, play), lead)),
    );
  };
  const weakest = (parts: number[][]) =>
    parts.filter(isBeaten).sort(([a], [b]) => logic.get_card_power(a) - logic.get_card_power(b))[0];
  return weakest(singles) ?? weakest(pairs) ?? weakest(tractors);
}

/** All single cards, pairs or tractors of that length in the hand. */
function likes(logic: GameLogic119, hand: readonly number[], length: number) {
  if (length === 1) return hand.map((card) => [card]);
  return length === 2 ? pairsOf(logic, hand) : tractorsOf(logic, hand, length);
}
