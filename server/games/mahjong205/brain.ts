/*
 * Chooses a move for a player the server acts for: a win goes first, then sets to lay out, then a
 * single tile, and anything else is left to the usual mahjong logic.
 */
import { fill } from '../../../src/base/record';
import { PlayerAction } from '../../../src/Game205/common/GameData';
import { ASS_TAN_MAH, CMD_TanMah } from '../../../src/Game205/common/GameMessage';
import { answer, type Move, type Situation, chooseMove as usualMove } from '../mahjong/brain';
import type { Power } from '../mahjong/MahjongKind';
import { copies } from '../mahjong/tileLists';
import { kind } from './kind';

const { AT_HU, AT_TAN1, AT_TAN2 } = PlayerAction;

/** Lays out as much as possible, and otherwise plays as in all mahjong games. */
export function chooseMove(situation: Situation, power: Power): Move {
  const { chair, hand } = situation;
  const { dwActionType, bTing, nTing } = power;
  if (dwActionType & AT_HU) return usualMove(kind, situation, power);
  const layOuts = bTing.slice(0, nTing);
  if (dwActionType & AT_TAN1) {
    // Repeated tiles are sent once: [5, 5, 6] becomes [5, 6] with a count of 2.
    const bMah = [...new Set(layOuts)];
    return [ASS_TAN_MAH, fill(CMD_TanMah, { nChair: chair, nCount: bMah.length, bMah })];
  }
  // Tiles held more than once are passed over, so pairs and triplets stay together.
  const single = layOuts.find((tile) => copies(hand, tile) === 1);
  return dwActionType & AT_TAN2 && single ? answer(AT_TAN2, single) : usualMove(kind, situation, power);
}
