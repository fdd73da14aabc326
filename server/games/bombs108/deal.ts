import { shuffled } from '../../../src/base/tools/random';
import { BOMB_DECK } from '../../../src/cards/bombs/deck';
import { MAX_PLAYER } from '../../../src/Game108/common/GameDefine108';

const DECKS = 2;
const deck = Array.from({ length: DECKS }, () => BOMB_DECK).flat();

export interface Deal {
  hands: number[][];
  /** Cards that were not dealt. */
  rest: number[];
  /** A card of which the banker and the partner hold one each. */
  called: number;
  partner: number;
}

/** Deals again until the banker shares a card with another player, which nearly every deal does. */
export function dealt(size: number, banker: number, random: () => number): Deal {
  const cards = shuffled(deck, random);
  const hands = Array.from({ length: MAX_PLAYER }, () => cards.splice(0, size));
  const holderOf = (card: number) =>
    hands.findIndex((hand, chair) => chair !== banker && hand.includes(card));
  const shared = hands[banker].filter((card) => holderOf(card) >= 0);
  const called = shared[Math.floor(shared.length * random())];
  if (called === undefined) return dealt(size, banker, random);
  return { hands, rest: cards, called, partner: holderOf(called) };
}
