/*
 * Gives the shared table code the settings of this game, checked against TableTraits without
 * widening their types.
 */
import type { TableTraits } from '../table/TableTraits';
import { GAME_PLAYER, KIND_ID } from './common/GameMessage314';

export const traits = {
  kind: KIND_ID,
  chairs: GAME_PLAYER,
  ownView: 0,
  showsBroadcasts: true,
  frameRate: 30,
  neverEnds: true,
  nodes: {},
  say: null,
} satisfies TableTraits;
