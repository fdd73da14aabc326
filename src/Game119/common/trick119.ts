import { BiTypeEnum, CardType_GEN_PAI, CardType_SHUAI_PAI, type RetOutComb } from './GameDef119';
import type { GameLogic119 } from './GameLogic119';
import { cardsOf, followOf, type Parts, pairsOf, partsOf, tractorsOf, without } from './plays119';

const { BiType_None, BiType_Two, BiType_Four } = BiTypeEnum;

/** How a play has beaten the ones before it. `BiType_None` means that it has not. */
export interface Judgement {
  type: BiTypeEnum;
  /** Whether it won within the led suit, without trumping. */
  isSameColor: boolean;
}

/** A trick before the next play: the lead, the best play, and how that one won. */
export interface Trick extends Judgement {
  lead: RetOutComb;
  best: readonly number[];
}

const next = (type: BiTypeEnum): BiTypeEnum => Math.min(type + 1, BiType_Four);

/**
 * Judges a follow that obeys the rules. One that has no chance against a throw is marked as a mere follow.
 */
export function judge(logic: GameLogic119, trick: Trick, own: RetOutComb): Judgement {
  const isThrow = trick.lead.cardtype === CardType_SHUAI_PAI;
  return isThrow ? judgeOnThrow(logic, trick, own) : judgeOnPlay(logic, trick, own);
}

/**
 * Judges a follow to anything but a throw. Trumping a trump counts as another beat; following suit does not.
 */
function judgeOnPlay(logic: GameLogic119, trick: Trick, own: RetOutComb): Judgement {
  const { lead, type } = trick;
  const best = followOf(logic, lead, trick.best);
  if (!logic.compare_two_comb_cards(own, best)) return { type: BiType_None, isSameColor: trick.isSameColor };
  const isFirstTrump = logic.is_same_color_card(lead.maxcard, best.maxcard);
  const isSameColor = logic.is_same_color_card(lead.maxcard, own.maxcard);
  if (type === BiType_None) return { type: BiType_Two, isSameColor };
  if (type === BiType_Four) return { type, isSameColor: trick.isSameColor };
  return { type: isFirstTrump ? type : next(type), isSameColor };
}

/** Judges a follow to a throw, which only trumps in the same shape can beat. */
function judgeOnThrow(logic: GameLogic119, { lead, best, type }: Trick, own: RetOutComb): Judgement {
  const cards = cardsOf(own);
  const lost = { type: BiType_None, isSameColor: false };
  const isTrump = logic.isTrump(cards[0]) && logic.is_one_color(cards, cards.length);
  const shape = partsOf(logic, lead);
  const parts = isTrump ? inShape(logic, shape, cards) : undefined;
  if (parts && logic.isTrump(lead.maxcard)) return lost;
  const toBeat = logic.isTrump(best[0]) ? inShape(logic, shape, best) : undefined;
  if (parts && (!toBeat || isStronger(logic, parts, toBeat))) {
    return { type: next(type), isSameColor: false };
  }
  own.cardtype = CardType_GEN_PAI;
  return lost;
}

/** Splits the cards into parts like those of the throw; undefined when that is not possible. */
function inShape(logic: GameLogic119, shape: Parts, cards: readonly number[]): Parts | undefined {
  let rest = [...cards];
  const take = (found: number[] | undefined) => {
    if (found) rest = without(logic, rest, found);
    return found ? [found] : [];
  };
  const tractors = shape.tractors.flatMap(({ length }) => take(tractorsOf(logic, rest, length)[0]));
  const pairs = shape.pairs.flatMap(() => take(pairsOf(logic, rest)[0]));
  if (rest.length !== shape.singles.length) return undefined;
  logic.sort_cards_by_colorsize_down(rest, rest.length);
  return { tractors, pairs, singles: rest.map((card) => [card]) };
}

/**
 * Compares the longest tractors first, then pairs and single cards. Of two equal plays the first stays ahead.
 */
function isStronger(logic: GameLogic119, own: Parts, best: Parts) {
  const longest = Math.max(0, ...best.tractors.map(({ length }) => length));
  const tractor = best.tractors.find(({ length }) => length === longest);
  const rivals = [
    ...own.tractors.filter(({ length }) => length === longest).map((part) => [part, tractor!]),
    ...own.pairs.map((part, i) => [part, best.pairs[i]]),
    ...own.singles.map((part, i) => [part, best.singles[i]]),
  ];
  const leads = rivals.map(([[a], [b]]) => logic.get_card_power(a) - logic.get_card_power(b));
  return (leads.find((lead) => lead !== 0) ?? 0) > 0;
}
