import { cardPicture } from '../../art/cards/atlas';
import { digits } from '../../art/digits';
import type { NodeData } from '../../engine';
import { cardSize } from './hands/cardNodes';
import { spots } from './spots';

/** All cards of a deck in one width, to be painted ahead. */
export const deckAhead = (deck: readonly number[], width: number): NodeData[] =>
  deck.map((card) => ({ size: cardSize(width), sprite: { picture: cardPicture(card) } }));

/**
 * Pictures that every hand shows at once, in the order in which they are needed: own cards, buttons, and
 * played cards.
 */
export const handAhead = (deck: readonly number[], buttons: NodeData): NodeData[] => [
  ...deckAhead(deck, 120),
  ...buttons.children!,
  ...Array.from('0123456789', (digit) => ({ sprite: { picture: digits('alarmClock')(digit) } })),
  ...deckAhead(deck, spots.own.played.width),
  ...deckAhead(deck, spots.left.played.width),
];
