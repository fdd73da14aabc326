/*
 * Describes the hammer game to the server, and makes a new `HammerGame` for each table it opens.
 */
import { GAME_PLAYER, KIND_ID } from '../../../src/Game315/common/GameMessage315';
import type { GameKind } from '../TableGame';
import { HammerGame } from './HammerGame';

export const hammer315: GameKind = {
  kind: KIND_ID,
  name: '金币锤子',
  tip: '四张牌凑成一组，还有额外奖励。',
  chairs: GAME_PLAYER,
  neverEnds: true,
  open: (table) => new HammerGame(table),
};
