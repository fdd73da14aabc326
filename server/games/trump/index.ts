/*
 * Describes this game to the server and opens a new Trump for each table.
 */
import { GAME_PLAYER, KIND_ID } from '../../../src/Game119/common/GameMessage119';
import type { GameKind } from '../TableGame';
import { Trump } from './Trump';

export const trump119: GameKind = {
  kind: KIND_ID,
  tip: '十和王永远是主牌，亮十可以叫主。',
  chairs: GAME_PLAYER,
  open: (table) => new Trump(table),
};
