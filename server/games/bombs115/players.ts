import { MAX_PLAYER } from '../../../src/Game115/common/GameDefine115';
import type { TableRules } from '../TableGame';

const FEWEST = 2;

/** The number of players that a friend table was ordered for; all chairs if it names none. */
export const playersBy = ({ player = MAX_PLAYER }: Partial<TableRules>) =>
  Math.min(MAX_PLAYER, Math.max(FEWEST, player));
