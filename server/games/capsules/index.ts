/*
 * Describes the capsule machine as a free game without end, and opens a new CapsuleGame per table.
 */
import { GAME_PLAYER, KIND_ID } from '../../../src/Game314/common/GameMessage314';
import type { GameKind } from '../TableGame';
import { CapsuleGame } from './CapsuleGame';

export const capsules314: GameKind = {
  kind: KIND_ID,
  tip: '幸运扭每小时免费一次，记得常来看看。',
  chairs: GAME_PLAYER,
  neverEnds: true,
  isFree: true,
  open: (table) => new CapsuleGame(table),
};
