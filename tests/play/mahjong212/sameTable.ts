import type { Mahjong212 } from '../../../server/games/mahjong212';
import { expectSameMahjong } from '../support/sameMahjong';
import type { TableView } from './TableView';

/** Checks that the player's knowledge agrees with the server's table, once the tiles are dealt. */
export function expectSameTable({ round }: Mahjong212, view: TableView) {
  const { data } = view;
  const { deal } = round!;
  if (!deal.isDealt) return;
  expectSameMahjong(round!, view, {
    seen: { playing: data.m_bPlayingChair.filter(Boolean).length, wild: data.m_bCaiShen },
    real: { playing: deal.seats.length, wild: deal.wild },
    seatSeen: (chair) => ({ win: data.m_bHu[chair] }),
    seatReal: ({ winState }) => ({ win: winState }),
  });
}
