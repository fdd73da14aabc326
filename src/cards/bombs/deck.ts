import { makeCard } from '../cards';
import { COLOR, SIZE } from '../names';

const suits = [COLOR.FANG, COLOR.MEI, COLOR.HONG, COLOR.HEI];

/** One deck of 54 cards. The games of bombs use several. */
export const BOMB_DECK: readonly number[] = [
  ...suits.flatMap((suit) => Array.from({ length: SIZE._K }, (_, i) => makeCard(suit, i + SIZE._A))),
  makeCard(COLOR.JOKER, SIZE._BJOKER),
  makeCard(COLOR.JOKER, SIZE._RJOKER),
];
