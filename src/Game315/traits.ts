import type { TableTraits } from '../table/TableTraits';
import { ViewDirection } from './common/GameClientData315';
import { GAME_PLAYER, KIND_ID } from './common/GameMessage315';

/** The settings of this game for the common table. Players do not get ready in it. */
export const traits = {
  kind: KIND_ID,
  chairs: GAME_PLAYER,
  ownView: ViewDirection.enDirectionSouth,
  showsBroadcasts: true,
  keepsBroadcasts: true,
  frameRate: 60,
  neverEnds: true,
  nodes: {},
  say: null,
} satisfies TableTraits;
