import { bombTraits } from '../cards/bombs/table/bombTraits';
import type { TableTraits } from '../table/TableTraits';
import { GAME_PLAYER, KIND_ID } from './common/GameMessage108';

export const traits: TableTraits = {
  ...bombTraits,
  kind: KIND_ID,
  chairs: GAME_PLAYER,
  hidesOthers: true,
  ranksOnPlate: true,
  // Beside what the player has just won or lost.
  replayPlace: { centerX: 160, bottom: 192 },
};
