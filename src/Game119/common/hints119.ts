/*
 * Works out the plays a hand can propose, with or without a lead. The hand is sorted and split
 * into four suits and the trumps, and the group that matches the lead is picked. When that group
 * is too short, cards from elsewhere fill it up; otherwise the type of the lead decides between
 * single cards, pairs, tractors and an imitation of a throw. Results run from the play shown last
 * to the one shown first, so the order inside each list matters.
 */
import {
  CardType_DOUBLE,
  CardType_LIAN_DUI,
  CardType_SHUAI_PAI,
  CardType_SINGLE,
  type RetOutComb,
} from './GameDef119';
import type { GameLogic119 } from './GameLogic119';
import { cardsOf, pairsOf, partsOf, playOf, tractorsOf, without } from './plays119';

const backwards = <T>(list: readonly T[]) => [...list].reverse();

/** The plays to propose; the hint button shows the last one first. For a lead they are single cards. */
export function findPlays(logic: GameLogic119, cards: readonly number[], lead?: RetOutComb) {
  const hand = [...cards];
  logic.sort_cards_by_colorsize_down(hand, hand.length);
  const suits = [0, 1, 2, 3].map((color) => hand.filter((card) => logic.get_card_sort_color(card) === color));
  const groups = [...suits, hand.filter((card) => logic.isTrump(card))];
  if (!lead) return groups.flatMap((group) => singlesOf(logic, group));

  // The test of card skips empty groups, which have no first card. Without a match led is a new
  // empty list, so no group is left out of others below.
  const led = groups.find(([card]) => card && logic.is_same_color_card(card, lead.maxcard)) ?? [];
  const count = lead.singlecardscount;
  if (led.length < count) {
    const others = groups.filter((group) => group !== led);
    // One filling for each other group that is long enough: on 5s 5s, the hand 3s Kd Qd 4c gives
    // 3s 4c and then 3s Kd, which the button shows first.
    const filled =
      led.length === 0 || lead.cardtype === CardType_SHUAI_PAI ? [] : filledUp(led, others, count);
    // The lowest here means last in the sorted hand, not lowest in rank across suits: on 9s 8s,
    // the hand RJ Kd 4c 3d gives 3d Kd, although 4c has the lower rank.
    const anyCards = [...led, ...backwards(without(logic, hand, led))].slice(0, count);
    return filled.length > 0 ? filled : [playOf(anyCards)];
  }
  if (lead.cardtype === CardType_SINGLE) return singlesOf(logic, led);
  if (lead.cardtype === CardType_SHUAI_PAI) return [playOf(likeThrow(logic, lead, led).slice(0, count))];
  if (lead.cardtype === CardType_DOUBLE) return pairs(logic, led);
  return lead.cardtype === CardType_LIAN_DUI ? tractors(logic, led, count) : [];
}

function singlesOf(logic: GameLogic119, cards: readonly number[]) {
  const found: RetOutComb[] = [];
  logic.get_all_single_cards([...cards], cards.length, found);
  return found;
}

/** All cards of the led suit, filled up with the highest cards of one other suit. */
const filledUp = (led: readonly number[], others: readonly number[][], count: number) =>
  backwards(others.filter(({ length }) => length > 0 && length >= count - led.length)).map((group) =>
    playOf([...led, ...group.slice(0, count - led.length)]),
  );

/** Pairs, or without any the lowest cards two by two. */
function pairs(logic: GameLogic119, led: readonly number[]) {
  const found = pairsOf(logic, led);
  if (found.length > 0) return found.map((pair) => playOf(pair, CardType_DOUBLE));
  // Ks 9s 7s 3s become 3s 7s and then 9s Ks. With an odd number of cards the highest one is left
  // over and dropped.
  return inPieces(backwards(led), 2);
}

/** Tractors, or without any as many pairs as there are, the lowest first. */
function tractors(logic: GameLogic119, led: number[], count: number) {
  const found = tractorsOf(logic, led, count);
  if (found.length > 0) return found.map((tractor) => playOf(tractor, CardType_LIAN_DUI));
  const paired = backwards(pairsOf(logic, led)).flat();
  // Ad Ad 8d 8d 5d 5d for a lead of four cards give the one piece 5d 5d 8d 8d; the aces are too
  // few for another.
  if (paired.length >= count) return inPieces(paired, count);
  return [playOf([...paired, ...backwards(without(logic, led, paired))].slice(0, count))];
}

function inPieces(cards: readonly number[], size: number) {
  return Array.from({ length: Math.floor(cards.length / size) }, (_, i) =>
    playOf(cards.slice(i * size, (i + 1) * size)),
  );
}

/** Follows a throw part by part, as far as the cards go. */
function likeThrow(logic: GameLogic119, lead: RetOutComb, led: readonly number[]) {
  const shape = partsOf(logic, lead);
  const play: number[] = [];
  let rest = [...led];
  const take = (cards: readonly number[]) => {
    play.push(...cards);
    rest = without(logic, rest, cards);
  };
  // Takes the lowest pairs. When there are too few, the lowest single cards fill the play to the
  // full size of the lead, and isFull then stops the step for the thrown pairs.
  const takePairs = (wanted: number) => {
    const found = backwards(pairsOf(logic, rest));
    take(found.slice(0, wanted).flat());
    if (found.length >= wanted) return;
    const missing = lead.singlecardscount - play.length;
    take(backwards(singlesOf(logic, rest)).flatMap(cardsOf).slice(0, missing));
  };
  const isFull = () => play.length >= lead.singlecardscount;

  let open = shape.tractors;
  // Each found tractor leaves rest before the next search, so no card is used twice. Tractors
  // still open afterwards are answered with as many pairs.
  for (let found = lowest(logic, rest, open); found; found = lowest(logic, rest, open)) {
    take(found);
    open = open.slice(0, -1);
  }
  if (open.length > 0) takePairs(Math.floor(open.flat().length / 2));
  if (shape.pairs.length > 0 && !isFull()) takePairs(shape.pairs.length);
  // This can be longer than the lead, and the caller cuts it. As rest still runs from high to low,
  // a thrown single card gets the highest one left: 8s before 7s and 3s.
  return [...play, ...rest];
}

/** The lowest tractor as long as the last part. */
const lowest = (logic: GameLogic119, cards: readonly number[], parts: readonly number[][]) =>
  parts.length > 0 ? tractorsOf(logic, cards, parts.at(-1)!.length).at(-1) : undefined;
