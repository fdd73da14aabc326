import { expect } from 'vitest';
import type { Mahjong205 } from '../../../server/games/mahjong205';
import { PlayerAction } from '../../../src/Game205/common/GameData';
import { expectSameMahjong } from '../support/sameMahjong';
import type { TableView } from './TableView';

/** Checks that the player's knowledge agrees with the server's table. */
export function expectSameTable({ round }: Mahjong205, view: TableView) {
  const { data } = view;
  const { deal, powers } = round!;
  const chair = data.m_bMyChair;
  const actions = deal.seats[chair].isTrustee ? 0 : (powers.of(chair)?.dwActionType ?? 0);
  expectInOrder(view);
  expectSameMahjong(round!, view, {
    seen: { playing: data.m_bPlayingUser.filter(Boolean).length, hasHints: data.m_tJiaoInfo2.nJiao > 0 },
    real: { playing: deal.seats.length, hasHints: (actions & PlayerAction.AT_TING) !== 0 },
    seatSeen: (chair) => ({
      laidOut: Array.from(data.m_bTanMah[chair].slice(0, data.m_nTanCount[chair])),
      mark: data.m_dwUserStatus[chair],
    }),
    seatReal: ({ laidOut, status }) => ({ laidOut, mark: status }),
  });
}

/** Checks that the hand is sorted, except for a tile just drawn, which stands at the end. */
function expectInOrder({ data }: TableView) {
  const count = data.m_nHandCount[data.m_bMyChair];
  const standing = data.m_bHandMah[data.m_bMyChair].slice(0, count % 3 === 2 ? count - 1 : count);
  expect(standing).toEqual([...standing].sort((one, other) => one - other));
}
