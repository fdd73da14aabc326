/*
 * Finds sets and runs that climb or repeat within one suit, by comparing the tiles themselves
 * instead of their values.
 */
import { IS_NUMMAH } from '../tiles';
import { hasEqual, hasLadder, runs, sets } from './handParts';

/**
 * Honours are left out, or 111h 222h 333h would be a ladder.
 */
export const IsYiSeSanJieGao = sets((tiles) => hasLadder(tiles.filter(IS_NUMMAH), 1, 2));
export const IsYiSeSiJieGao = sets((tiles) => hasLadder(tiles.filter(IS_NUMMAH), 1, 2, 3));
export const IsYiSeSanTongShun = runs((starts) => hasEqual(starts, 3));
export const IsYiSeSiTongShun = runs((starts) => hasEqual(starts, 4));
export const IsYiSeSanBuGao = runs((starts) => hasLadder(starts, 1, 2) || hasLadder(starts, 2, 4));
export const IsYiSeSiBuGao = runs((starts) => hasLadder(starts, 1, 2, 3) || hasLadder(starts, 2, 4, 6));
