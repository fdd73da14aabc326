/*
 * Describes game 115 to the players without a screen, for any table size.
 */
import * as ids from '../../../src/Game115/common/GameMessage115';
import { rules115 } from '../../../src/Game115/common/rules115';
import type { Kind } from '../bombs/BombPlayer';

export const somePlayers = (players: number): Kind => ({ players, rules: rules115, records: ids });
