import { expect } from 'vitest';
import type { Deal } from '../../../server/games/mahjong/Deal';
import type { Powers } from '../../../server/games/mahjong/Powers';
import type { Seat } from '../../../server/games/mahjong/Seat';
import type { MahjongData } from '../../../src/mahjong/MahjongData';
import type { ComboMah } from '../../../src/mahjong/tableRecords';
import { LIE_MAH_BACK } from '../../../src/mahjong/tiles';

/** What a player knows about the table. */
export interface MahjongView<Data extends MahjongData> {
  readonly data: Data;
  /** Number of tiles in each hand; undefined if it can't be seen. */
  readonly shown: readonly (number | undefined)[];
  /** The tile that the player may claim. */
  readonly offered: number;
  readonly mayAct: boolean;
}

/** What a game compares besides: `seen` by the player, and `real` on the server. */
interface Particulars {
  seen: object;
  real: object;
  seatSeen(chair: number): object;
  seatReal(seat: Seat): object;
}

/** Checks who dealt each hand: the last winner, or the same player again when the wall was empty. */
export function expectWinnersDeal(ends: readonly { nBanker: number; dwHuType: number[] }[]) {
  const next = ends.map(({ nBanker, dwHuType }) => {
    const winner = dwHuType.findIndex(Boolean);
    return winner < 0 ? nBanker : winner;
  });
  expect(ends.slice(1).map(({ nBanker }) => nBanker)).toEqual(next.slice(0, -1));
}

const first = <T>(list: readonly T[], count: number) => Array.from(list.slice(0, count));
const plain = ({ enFlag, nCount, bMahs, nFrom }: ComboMah) => [enFlag, nCount, ...bMahs, nFrom];

/** Checks that the player's knowledge agrees with the server's table. */
export function expectSameMahjong(
  { deal, powers }: { deal: Deal; powers: Powers },
  { data, shown, offered, mayAct }: MahjongView<MahjongData>,
  also: Particulars,
) {
  const { seats, wall, banker, offer } = deal;
  const me = data.m_bMyChair;
  const power = seats[me].isTrustee ? undefined : powers.of(me);
  const seen = {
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
      isTrustee: data.m_bTuoGuan[chair],
      ...also.seatSeen(chair),
    })),
    ...also.seen,
  };
  expect(seen).toEqual({
    banker,
    tilesLeft: wall.left,
    wall: wall.left,
    hand: seats[me].hand,
    mayAct: power !== undefined,
    actions: power?.dwActionType ?? 0,
    seats: seats.map((seat) => ({
      hand: seat.hand.length,
      melds: seat.melds.map(plain),
      discards: seat.discards.slice(-30),
      isTrustee: seat.isTrustee,
      ...also.seatReal(seat),
    })),
    ...also.real,
  });
  if (power && offer) expect(offered).toBe(offer.tile);
}
