/*
 * Checks how the table data turns chairs into views, describes the play to beat and starts a new
 * hand, using a fresh object in each test.
 */
import { expect, test } from 'vitest';
import { CGameClientData } from './GameClientData108';

const views = (data: CGameClientData) => [0, 1, 2, 3].map((chair) => data.GetDirectionFromChair(chair));

// Own chair 1 lands on view 2, the south side, and chair 3 on view 0. Views outside 0 to 3 give
// 255, as does a lookup before the own chair is known.
test('the table turns until the own chair is at the bottom', () => {
  const data = new CGameClientData();
  expect(views(data)).toEqual([-1, -1, -1, -1]);
  expect(data.GetChairFromDirection(2)).toBe(255);
  data.SetMyChair(1);
  expect(views(data)).toEqual([1, 2, 3, 0]);
  expect([0, 1, 2, 3, 4, -1].map((view) => data.GetChairFromDirection(view))).toEqual([3, 0, 1, 2, 255, 255]);
  expect(data.GetNextChair(0)).toBe(3);
});

// The count of 2 hides the third byte of the array. With own chair 0, chair 1 sits at view 3, so
// entry 3 of the remaining cards decides `isLast`.
test('what has to be beaten knows whether it was all that its player had', () => {
  const data = new CGameClientData();
  data.SetMyChair(0);
  expect([data.getMaxCards(), data.trick]).toEqual([[0], undefined]);
  const highest = {
    _int_max_cards_chair_id: 1,
    _int_max_cards_count: 2,
    _byte_max_cards: [0x3d, 0x2d, 0x11],
  };
  Object.assign(data, highest);
  expect(data.trick).toEqual({ cards: [0x3d, 0x2d], isLast: true });
  data._int_remain_cards_counts[3] = 4;
  expect(data.trick).toEqual({ cards: [0x3d, 0x2d], isLast: false });
});

test('a new hand forgets the trick and keeps the table', () => {
  const data = new CGameClientData();
  data.SetMyChair(2);
  Object.assign(data, { m_wBasePoint: 20, _int_four_joker_gift: 2, _int_max_cards_count: 3, _sort_tag: 0 });
  data.m_bTuoGuan[1] = true;
  data.Reset();
  const kept = { m_wBasePoint: 20, _int_four_joker_gift: 2, _sort_tag: 0, m_bMyChair: 2 };
  const forgotten = {
    _int_max_cards_count: 0,
    _int_max_cards_chair_id: 65535,
    m_bTuoGuan: Array(4).fill(false),
  };
  expect(data).toMatchObject({ ...kept, ...forgotten });
});
