import { shuffled } from '../../../src/base/tools/random';
import { BOMB_DECK } from '../../../src/cards/bombs/deck';

/** Mixes one deck per player, and deals each as many cards as a deck has. */
export function dealt(players: number, random: () => number) {
  const cards = shuffled(Array.from({ length: players }, () => BOMB_DECK).flat(), random);
  return Array.from({ length: players }, () => cards.splice(0, BOMB_DECK.length));
}
