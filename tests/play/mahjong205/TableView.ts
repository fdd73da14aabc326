/*
 * Lets the server's own move chooser play for a client of game 205, fed with nothing but that
 * client's data and what it was offered. Hidden hands can't leak into a decision this way, and a
 * client with wrong data will decide on wrong grounds.
 */
import { distance } from '../../../server/games/mahjong/distance';
import { chooseMove } from '../../../server/games/mahjong205/brain';
import type { CGameClientData } from '../../../src/Game205/common/GameClientData';
import type { MahjongView } from '../support/sameMahjong';

export type TableView = MahjongView<CGameClientData>;

/** The move of a sensible player who knows only this. */
export function decide({ data, offered }: TableView) {
  const chair = data.GetMyChair();
  // The array can be longer than the hand; m_nHandCount tells how many tiles at its start count.
  const hand = data.m_bHandMah[chair].slice(0, data.m_nHandCount[chair]);
  const unseen = (tile: number) => data.GetMahLeftCount(tile);
  return chooseMove(
    { chair, hand, offered, unseen, distance },
    {
      bCanPlay: data.m_bCanPlay,
      dwActionType: data.m_dwActionPower,
      bKong: data.m_bGangMah,
      nKong: data.m_nGangCount,
      bTing: data.m_bTingList,
      nTing: data.m_nTingList,
    },
  );
}
