/*
 * Wraps the calls of GameLogic119 that fill a list or a RetOutComb passed to them, so that callers
 * get plain return values. Read-only card lists are copied before they go in, as those calls take
 * arrays that can be changed. The hints and the judging of tricks both build on these helpers.
 */
import { record } from './Combinations119';
import { CardType_DOUBLE, CardType_GEN_PAI, CardType_LIAN_DUI, RetOutComb } from './GameDef119';
import type { GameLogic119 } from './GameLogic119';

/** The cards of a classified play. */
export const cardsOf = ({ singlecards, singlecardscount }: RetOutComb) =>
  singlecards.slice(0, singlecardscount);

export function playOf(cards: readonly number[], type = CardType_GEN_PAI) {
  const play = new RetOutComb();
  record(play, [...cards], type);
  return play;
}

/** The combination of the cards as a lead. */
export function leadOf(logic: GameLogic119, cards: readonly number[]) {
  const lead = new RetOutComb();
  // The same object is passed as the lead and as the result, because a lead has no play before it
  // to be compared with.
  logic.get_card_type(lead, [...cards], cards.length, lead, true);
  return lead;
}

/** The combination of the cards as an answer to that lead. */
export function followOf(logic: GameLogic119, lead: RetOutComb, cards: readonly number[]) {
  const follow = new RetOutComb();
  logic.get_card_type(lead, [...cards], cards.length, follow, false);
  return follow;
}

/** The cards of one suit class, highest first. */
export function ofClass(logic: GameLogic119, cards: readonly number[], reference: number) {
  const found: number[] = [];
  logic.get_same_color_cards([...cards], cards.length, found, reference);
  return found;
}

export function pairsOf(logic: GameLogic119, cards: readonly number[]) {
  const found: RetOutComb[] = [];
  logic.get_all_double_cards([...cards], cards.length, found);
  return found.map(cardsOf);
}

/**
 * The length counts cards, not pairs: a tractor of two pairs has length 4.
 */
export function tractorsOf(logic: GameLogic119, cards: readonly number[], length: number) {
  const found: RetOutComb[] = [];
  logic.get_all_targetliandui_cards([...cards], cards.length, found, length);
  return found.map(cardsOf);
}

/**
 * Takes away one card for each one in taken, so a second equal card stays in the result.
 */
export const without = (logic: GameLogic119, cards: number[], taken: readonly number[]) =>
  logic.get_difference(cards, cards.length, [...taken], taken.length);

/** The parts of a throw. */
export interface Parts {
  tractors: number[][];
  pairs: number[][];
  singles: number[][];
}

export function partsOf(logic: GameLogic119, lead: RetOutComb): Parts {
  const found: RetOutComb[] = [];
  logic.analyse_shuaipai_cards(lead.singlecards, lead.singlecardscount, found);
  const ofType = (...types: number[]) =>
    found.filter(({ cardtype }) => types.includes(cardtype)).map(cardsOf);
  // Single cards are told by their count instead of their type. As As Ks Ks Qs gives one tractor
  // of four cards, no pairs and the single Qs.
  return {
    tractors: ofType(CardType_LIAN_DUI),
    pairs: ofType(CardType_DOUBLE),
    singles: found.filter(({ singlecardscount }) => singlecardscount === 1).map(cardsOf),
  };
}
