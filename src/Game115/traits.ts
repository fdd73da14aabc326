import { bombTraits } from '../cards/bombs/table/bombTraits';
import type { TableTraits } from '../table/TableTraits';
import { GAME_PLAYER, KIND_ID } from './common/GameMessage115';

export const traits: TableTraits = {
  ...bombTraits,
  kind: KIND_ID,
  chairs: GAME_PLAYER,
  frameRate: 30,
  // On the right of everything at the own seat, between the own play and the highest pile.
  replayPlace: { centerX: 220, bottom: 208 },
};
