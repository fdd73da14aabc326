import { expect } from 'vitest';
import type { Mahjong205 } from '../../../server/games/mahjong205';
import { type ComboMah, LIE_MAH_BACK } from '../../../src/Game205/common/GameData';
import type { TableView } from './TableView';

const first = <T>(list: readonly T[], count: number) => Array.from(list.slice(0, count));
const plain = ({ enFlag, nCount, bMahs, nFrom }: ComboMah) => [enFlag, nCount, ...bMahs, nFrom];

/** What the player sees must be what lies on the server's table. */
export function expectSameTable({ round }: Mahjong205, { data, shown, offered, mayAct }: TableView) {
  const { deal, powers } = round!;
  const { seats, wall, banker, offer } = deal;
  const me = data.m_bMyChair;
  const power = seats[me].isTrustee ? undefined : powers.of(me);
  const seen = {
    playing: data.m_bPlayingUser.filter(Boolean).length,
    banker: data.m_nBanker,
    tilesLeft: data.m_nWallCount,
    wall: data.m_bWallMah.filter((tile) => tile === LIE_MAH_BACK).length,
    hand: first(data.m_bHandMah[me], data.m_nHandCount[me]),
    mayAct,
    actions: mayAct ? data.m_dwActionPower : 0,
    seats: seats.map(({ hand }, chair) => ({
      hand: shown[chair] ?? hand.length,
      melds: first(data.m_comboMah[chair], data.m_nComboCount[chair]).map(plain),
      discards: first(data.m_bPlayedMah[chair], data.m_nPlayedCount[chair]),
      laidOut: first(data.m_bTanMah[chair], data.m_nTanCount[chair]),
      mark: data.m_dwUserStatus[chair],
      isTrustee: data.m_bTuoGuan[chair],
    })),
  };
  expect(seen).toEqual({
    playing: seats.length,
    banker,
    tilesLeft: wall.left,
    wall: wall.left,
    hand: seats[me].hand,
    mayAct: power !== undefined,
    actions: power?.dwActionType ?? 0,
    seats: seats.map(({ hand, melds, discards, laidOut, status, isTrustee }) => ({
      hand: hand.length,
      melds: melds.map(plain),
      discards: discards.slice(-30),
      laidOut,
      mark: status,
      isTrustee,
    })),
  });
  const isAsked = power && offer && offer.origin !== 'kong';
  if (isAsked) expect(offered).toBe(offer.tile);
}
