import { MAX_PLAYER } from '../../../src/Game115/common/GameDefine115';
import { KIND_ID } from '../../../src/Game115/common/GameMessage115';
import type { GameKind } from '../TableGame';
import { Game115 } from './Game115';
import { playersBy } from './players';

/** Players at a gold table, by the room's station; 4 in the other rooms. */
const goldPlayers: Readonly<Record<number, number>> = { 2: MAX_PLAYER, 3: 3 };

export const bombs115: GameKind = {
  kind: KIND_ID,
  tip: '五、十和K都是分，抓得多才算赢。',
  chairs: MAX_PLAYER,
  players: playersBy,
  goldRules: (station) => ({ player: goldPlayers[station] ?? 4 }),
  describe: (rules) => `${playersBy(rules)}人`,
  open: (table) => new Game115(table),
};
