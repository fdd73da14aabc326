/*
 * Checks the seats, the order of turns, the wall and the reset of the client data, with a new
 * object for each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { CGameClientData } from './GameClientData212';
import { INVALID_BYTECHAIR, LIE_MAH_BACK, ViewDirection } from './GameData212';

const { enDirectionNorth: N, enDirectionEast: E, enDirectionSouth: S, enDirectionWest: W } = ViewDirection;

let data: CGameClientData;
beforeEach(() => {
  data = new CGameClientData();
});

test.each([
  [INVALID_BYTECHAIR, [-1, -1, -1, -1], [255, 255, 255, 255]],
  [0, [S, W, N, E], [2, 3, 0, 1]],
  [1, [E, S, W, N], [3, 0, 1, 2]],
])('from chair %i the players sit at %o', (own, views, chairs) => {
  // The user is always south: from chair 1, chair 0 is east and chair 2 west. Without a chair of
  // one's own, views are -1 and chairs 255.
  data.SetMyChair(own);
  expect([0, 1, 2, 3].map((chair) => data.GetDirectionFromChair(chair))).toEqual(views);
  expect([N, E, S, W].map((view) => data.GetChairFromDirection(view))).toEqual(chairs);
});

test('turns go towards the lower chairs', () => {
  // The step is one down, and from 0 it goes round to 3.
  expect([0, 1, 2, 3].map((chair) => data.GetNextChair(chair))).toEqual([3, 0, 1, 2]);
});

// The wall is a ring of 136 places, so from 130 it runs to 135 and on from 0 to 5, with place 4
// left empty. A start of 136 lies outside and gives no tiles.
test.each([
  [10, 9, []],
  [130, 5, [0, 1, 2, 3, 5, 130, 131, 132, 133, 134, 135]],
  [136, 5, []],
])('a wall from %i to %i holds tiles at %o', (start, end, places) => {
  Object.assign(data, { m_nStart: start, m_nEnd: end });
  data.UpdateWall();
  expect(data.m_bWallMah.flatMap((tile, at) => (tile === LIE_MAH_BACK ? [at] : []))).toEqual(places);
});

test('the wild tile is known until the table is cleared; the players stay', () => {
  // While no wild tile is known, 255 must not pass for one.
  expect(data.IsBaoPai(255)).toBe(false);
  Object.assign(data, { m_bCaiShen: 0x21, m_bPlayingChair: [true, false, true, true], m_nBanker: 2 });
  data.m_bMaCount[1] = 3;
  expect([data.IsBaoPai(0x21), data.IsBaoPai(0x22)]).toEqual([true, false]);
  data.Reset();
  expect(data.IsBaoPai(0x21)).toBe(false);
  expect(data).toMatchObject({
    m_bPlayingChair: [true, false, true, true],
    m_nBanker: 2,
    m_bMaCount: [0, 0, 0, 0],
  });
});
