/*
 * Describes the fish pond as a game without end for MAX_PLAYER chairs, and opens a new FishGame
 * per table.
 */
import { MAX_PLAYER } from '../../../src/Game311/common/GameDefine311';
import { KIND_ID } from '../../../src/Game311/common/GameMessage311';
import type { GameKind } from '../TableGame';
import { FishGame } from './FishGame';

export const fish311: GameKind = {
  kind: KIND_ID,
  tip: '点住鱼群不放，炮台会一直开火。',
  chairs: MAX_PLAYER,
  neverEnds: true,
  open: (table) => new FishGame(table),
};
