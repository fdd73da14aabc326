import { GET_MAH_VALUE } from '../../../src/mahjong/tiles';

/**
 * Whether the horse counts for the winner: ones, fives and nines of the suits, the east wind and the red
 * dragon.
 */
export const isHorseOfWinner = (tile: number) => [1, 5, 9].includes(GET_MAH_VALUE(tile));
