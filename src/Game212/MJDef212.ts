/*
 * Passes on the shared tile modules and adds a test for flowers.
 */
import { MAH_CHUN, MAH_ZHU } from '../mahjong/tileNames';

export * from '../mahjong/tileNames';
export * from '../mahjong/tiles';

export const IS_HUAMAH = (tile: number) => tile >= MAH_CHUN && tile <= MAH_ZHU;
