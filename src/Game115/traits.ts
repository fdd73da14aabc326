import { bombTraits } from '../cards/bombs/table/bombTraits';
import type { TableTraits } from '../table/TableTraits';
import { GAME_PLAYER, KIND_ID } from './common/GameMessage115';

export const traits: TableTraits = {
  ...bombTraits,
  kind: KIND_ID,
  name: 'Torvan过炸',
  chairs: GAME_PLAYER,
  rightViews: [3, 4],
  frameRate: 30,
  // The corner's plate grows with the line.
  rulesPlace: { left: 34, top: 24 },
  // Right of what belongs to the own seat.
  replayPlace: { centerX: 166, bottom: 226 },
};
