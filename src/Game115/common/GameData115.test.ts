/*
 * Checks how chairs turn into views and back for each size of table, and what a new hand keeps.
 */
import { expect, test } from 'vitest';
import { GameData, INVALID_BYTECHAIR } from './GameData115';

/**
 * The value expected of `enDirectionError`.
 */
const NOWHERE = -1;
const tableOf = (players: number, own: number) => {
  const data = new GameData();
  data.m_nRealGamePlayer = players;
  data.SetMyChair(own);
  return data;
};
/**
 * Serves as the list of chairs and, for the way back, as the list of views.
 */
const chairs = [0, 1, 2, 3, 4];

test.each([
  [2, 1, [3, 2]],
  [3, 2, [3, 1, 2]],
  [4, 0, [2, 3, 4, 1]],
  [4, 3, [3, 4, 1, 2]],
  [5, 0, [2, 3, 4, 0, 1]],
])('%i players, seen from chair %i', (players, own, views) => {
  const data = tableOf(players, own);
  // Only chairs at the table are asked: with four players and own chair 0, chair 4 would give (4 +
  // 20) % 4 = 0, the own view.
  expect(chairs.slice(0, players).map((chair) => data.GetDirectionFromChair(chair))).toEqual(views);
  const back = chairs.map((view) => data.GetChairFromDirection(view));
  expect(back).toEqual(
    chairs.map((view) => (views.includes(view) ? views.indexOf(view) : INVALID_BYTECHAIR)),
  );
});

test.each([
  [0, 0],
  [1, 0],
  [6, 0],
  [4, INVALID_BYTECHAIR],
])('nobody has a place at a table of %i, with the own chair %i', (players, own) => {
  // With 0 players the remainder is NaN, which finds no seats either.
  const data = tableOf(players, own);
  expect(chairs.map((chair) => data.GetDirectionFromChair(chair))).toEqual(chairs.map(() => NOWHERE));
  expect(data.GetChairFromDirection(2)).toBe(INVALID_BYTECHAIR);
});

test('a new hand forgets the trick, and not the table', () => {
  const data = tableOf(3, 1);
  expect(data.getMaxCards()).toEqual([0]);
  // The 0 after the third card lies beyond the count and must not come back.
  Object.assign(data, { _byte_max_cards: [3, 19, 35, 0], _int_max_cards_count: 3 });
  expect(data.getMaxCards()).toEqual([3, 19, 35]);
  data.Reset();
  expect([data.getMaxCards(), data.GetMyChair(), data.m_nRealGamePlayer]).toEqual([[0], 1, 3]);
});
