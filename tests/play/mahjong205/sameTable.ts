import type { Mahjong205 } from '../../../server/games/mahjong205';
import { expectSameMahjong } from '../support/sameMahjong';
import type { TableView } from './TableView';

/** What the player sees must be what lies on the server's table. */
export function expectSameTable({ round }: Mahjong205, view: TableView) {
  const { data } = view;
  expectSameMahjong(round!, view, {
    seen: { playing: data.m_bPlayingUser.filter(Boolean).length },
    real: { playing: round!.deal.seats.length },
    seatSeen: (chair) => ({
      laidOut: Array.from(data.m_bTanMah[chair].slice(0, data.m_nTanCount[chair])),
      mark: data.m_dwUserStatus[chair],
    }),
    seatReal: ({ laidOut, status }) => ({ laidOut, mark: status }),
  });
}
