import { MAX_PLAYER } from '../../../src/Game115/common/GameDefine115';
import type { TableRules } from '../TableGame';

const FEWEST = 2;

/** Friends choose how many they are; without a choice the table is full. */
export const playersBy = ({ player = MAX_PLAYER }: Partial<TableRules>) =>
  Math.min(MAX_PLAYER, Math.max(FEWEST, player));
