/*
 * Lets the server's general mahjong brain play for a client of game 212, fed with just that
 * client's data. What is special to the game goes in as arguments: its `kind`, and a distance that
 * takes the wild tile into account.
 */
import { chooseMove } from '../../../server/games/mahjong/brain';
import { kind } from '../../../server/games/mahjong212/kind';
import { wildDistance } from '../../../server/games/mahjong212/wildDistance';
import type { CGameClientData } from '../../../src/Game212/common/GameClientData212';
import type { MahjongView } from '../support/sameMahjong';

export type TableView = MahjongView<CGameClientData>;

/** The move of a sensible player who knows only this. */
export function decide({ data, offered }: TableView) {
  const chair = data.GetMyChair();
  const hand = data.m_bHandMah[chair].slice(0, data.m_nHandCount[chair]);
  const unseen = (tile: number) => data.GetMahLeftCount(tile);
  // m_bCaiShen is read when the brain calls this, not when it is defined.
  const distance = (tiles: readonly number[]) => wildDistance(tiles, data.m_bCaiShen);
  // The two bTing fields are filled with an empty list, as this view takes no such list from the
  // client data.
  const power = {
    bCanPlay: data.m_bCanPlay,
    dwActionType: data.m_dwActionPower,
    bKong: data.m_bGangMah,
    nKong: data.m_nGangCount,
    bTing: [],
    nTing: 0,
  };
  return chooseMove(kind, { chair, hand, offered, unseen, distance }, power);
}
