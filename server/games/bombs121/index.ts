/*
 * Describes the game to the server: its chairs, its players and its rules in words.
 */
import { GAME_PLAYER, KIND_ID } from '../../../src/Game121/logic/GameMessageGUANPAI';
import type { GameKind, TableRules } from '../TableGame';
import { Game121 } from './Game121';
import { playersOf } from './players';

/**
 * Same order as `suits` in deal.ts: `fcd` indexes both, and both fall back to hearts.
 */
const threes = ['黑桃3先出', '红桃3先出', '方块3先出'];

export const bombs121: GameKind = {
  kind: KIND_ID,
  tip: '手里一张都没出，就是全关，要加倍。',
  chairs: GAME_PLAYER,
  players: playersOf,
  describe: (rules: TableRules) =>
    [
      `${playersOf(rules)}人`,
      ...(rules.biya === 0 ? ['有大必压'] : []),
      threes[rules.fcd] ?? threes[1],
      ...(rules.nof === 0 ? ['赢家先出'] : []),
    ].join(' '),
  open: (table) => new Game121(table),
};
