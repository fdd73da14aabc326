import { BOMB_DECK } from '../../../src/cards/bombs/deck';
import { shuffled } from '../shuffled';

/** A deck for each player, so that everybody has a whole one's worth. */
export function dealt(players: number, random: () => number): number[][] {
  const cards = shuffled(Array.from({ length: players }, () => BOMB_DECK).flat(), random);
  return Array.from({ length: players }, () => cards.splice(0, BOMB_DECK.length));
}
