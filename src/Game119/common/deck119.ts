/*
 * Builds the 108 cards of the game, with equal cards next to each other.
 */
import { MAKE_CARD } from './GameDef119';

const suited = [0, 1, 2, 3].flatMap((color) => Array.from({ length: 13 }, (_, i) => MAKE_CARD(color, i + 1)));
const jokers = [0x4e, 0x4f];

/** Two decks with their jokers. */
export const DECK_119: readonly number[] = [...suited, ...jokers].flatMap((card) => [card, card]);
