import { GAME_PLAYER } from '../../../src/Game121/logic/GameMessageGUANPAI';
import type { TableRules } from '../TableGame';

/** Friends can play with two players; the third chair then stays empty. */
export const playersOf = ({ pr }: TableRules) => (pr === 2 ? 2 : GAME_PLAYER);
