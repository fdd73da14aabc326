import type { TableTraits } from '../table/TableTraits';
import { MAX_PLAYER } from './common/GameDefine311';
import { KIND_ID } from './common/GameMessage311';

/**
 * The settings of this game for the common table. Players do not get ready in it, and each seat has the
 * same place for all.
 */
export const traits = {
  kind: KIND_ID,
  chairs: MAX_PLAYER,
  ownView: 0,
  showsBroadcasts: true,
  keepsBroadcasts: true,
  frameRate: 60,
  neverEnds: true,
  nodes: { delay: 'delayBackNode/TextDelay' },
  say: null,
} satisfies TableTraits;
