/*
 * Tries each different tile of a hand as a discard and records those that leave it ready, along
 * with the tiles that would complete it and how many of them are unseen.
 */
import { g_pTingMahs, MAX_JIAO_CNT } from '../../../src/Game205/common/GameData';
import { CMD_S_JiaoInfo2 } from '../../../src/Game205/common/GameMessage';
import { distance } from '../mahjong/distance';
import type { Deal } from './Deal';

/** The discards that leave the player ready, and what each then waits for. */
export function readyHints(deal: Deal, chair: number): CMD_S_JiaoInfo2 {
  const hints = new CMD_S_JiaoInfo2();
  const { hand } = deal.seats[chair];
  if (distance(hand) > 0) return hints;
  for (const tile of new Set(hand)) {
    const rest = hand.toSpliced(hand.indexOf(tile), 1);
    // A distance of 0 means one tile short; a wait is a tile that brings it below 0.
    if (distance(rest) !== 0) continue;
    const waits = g_pTingMahs.filter((wanted) => distance([...rest, wanted]) < 0).slice(0, MAX_JIAO_CNT);
    // nJiao is the next free row, so it goes up only once the row is filled.
    hints.bMah[hints.nJiao] = tile;
    hints.nTingCount[hints.nJiao] = waits.length;
    for (const [i, wanted] of waits.entries()) {
      hints.sJiaoInfo2[hints.nJiao].tingmah[i] = wanted;
      hints.sJiaoInfo2[hints.nJiao].leftcnt[i] = deal.unseen(chair, wanted);
    }
    hints.nJiao++;
  }
  return hints;
}
