/*
 * Builds one deck as a flat list of card numbers, each suit rising from the ace, with the two
 * jokers last.
 */
import { makeCard } from '../../../src/cards/cards';
import { COLOR, SIZE } from '../../../src/cards/names';

const suits = [COLOR.FANG, COLOR.MEI, COLOR.HONG, COLOR.HEI];

/** With both jokers. */
export const oneDeck: readonly number[] = [
  ...suits.flatMap((suit) => Array.from({ length: SIZE._K }, (_, i) => makeCard(suit, i + SIZE._A))),
  makeCard(COLOR.JOKER, SIZE._BJOKER),
  makeCard(COLOR.JOKER, SIZE._RJOKER),
];
