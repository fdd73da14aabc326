/*
 * Checks the client's table data: how chairs map to views, which wall places hold tiles, how many
 * copies of a tile are unseen, and what a reset keeps. Each test starts from a fresh object, so
 * none sees another's changes.
 */
import { beforeEach, expect, test } from 'vitest';
import { tiles } from '../../mahjong/testing/hands';
import { CGameClientData } from './GameClientData';
import { INVALID_BYTECHAIR, LIE_MAH_BACK, ViewDirection } from './GameData';

const { enDirectionNorth: N, enDirectionEast: E, enDirectionSouth: S, enDirectionWest: W } = ViewDirection;

let data: CGameClientData;
beforeEach(() => {
  data = new CGameClientData();
});

test.each([
  [INVALID_BYTECHAIR, [-1, -1, -1], [255, 255, 255, 255]],
  [0, [S, W, N], [2, 255, 0, 1]],
  [1, [E, S, W], [255, 0, 1, 2]],
  [2, [N, E, S], [0, 1, 2, 255]],
])('from chair %i the players sit at %o', (own, views, chairs) => {
  // The own chair sits South, the next higher one West, the next lower one East, and one two away
  // North. So the view left empty, 255, moves: East for chair 0, North for 1, West for 2.
  data.SetMyChair(own);
  expect([0, 1, 2].map((chair) => data.GetDirectionFromChair(chair))).toEqual(views);
  expect([N, E, S, W].map((view) => data.GetChairFromDirection(view))).toEqual(chairs);
});

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

// An end of 99 leaves place 98 empty while 99 is still held. From 101 to 1 the wall wraps round,
// with 0 empty. A start or end of 200 holds nothing.
test.each([
  [0, 100, range(0, 101)],
  [0, 101, []],
  [0, 99, [...range(0, 97), 99]],
  [101, 1, [1, 101]],
  [5, 5, [5]],
  [200, 7, []],
  [7, 200, []],
])('a wall from %i to %i holds tiles at %o', (start, end, places) => {
  Object.assign(data, { m_nStart: start, m_nEnd: end });
  data.UpdateWall();
  const held = data.m_bWallMah.flatMap((tile, at) => (tile === LIE_MAH_BACK ? [at] : []));
  expect([held, data.m_bWallMah.length]).toEqual([places, 102]);
});

test('unseen copies: what lies in hands, melds and discards is seen', () => {
  const [five, six] = tiles('56d');
  const left = () => [five, six].map((tile) => data.GetMahLeftCount(tile));
  data.m_bHandMah[0] = [five, five, six];
  // The count hides the six in the third place, so four sixes stay unseen, and the fives come to 4
  // - 2 - 1 = 1.
  data.m_nHandCount[0] = 2;
  data.m_bPlayedMah[1] = [five];
  data.m_nPlayedCount[1] = 1;
  expect(left()).toEqual([1, 4]);
  Object.assign(data.m_comboMah[2][0], { nCount: 4, bMahs: [six, six, six, six] });
  data.m_nComboCount[2] = 1;
  expect(left()).toEqual([1, 0]);
});

test('a cleared table keeps its players, the own chair and the last results', () => {
  data.SetMyChair(2);
  Object.assign(data, {
    m_nBanker: 1,
    m_bPlayingUser: [true, false, true],
    m_bEnd: true,
    m_nHandCount: [3, 3, 3],
  });
  data.m_tEnd.nLoser = 1;
  data.Reset();
  expect(data).toMatchObject({ m_bMyChair: 2, m_nBanker: 1, m_bPlayingUser: [true, false, true] });
  expect(data).toMatchObject({ m_tEnd: { nLoser: 1 }, m_bEnd: false, m_nHandCount: [0, 0, 0] });
});
