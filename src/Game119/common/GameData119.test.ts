/*
 * Checks how chairs turn into views around the own chair, and which fields of the table state
 * outlive a reset.
 */
import { expect, test } from 'vitest';
import { CGameData } from './GameData119';

const views = (data: CGameData) => [0, 1, 2, 3].map((chair) => data.GetDirectionFromChair(chair));

test('the table turns until the own chair is at view 2', () => {
  const data = new CGameData();
  expect(views(data)).toEqual([-1, -1, -1, -1]);
  // Without an own chair no view matches, so the search falls back to 255.
  expect(data.GetChairFromDirection(2)).toBe(255);
  data.SetMyChair(1);
  // A view is (chair + 2 - own chair) modulo 4: with own chair 1, chair 3 gives 4, so view 0.
  expect(views(data)).toEqual([1, 2, 3, 0]);
  data.SetMyChair(3);
  expect(views(data)).toEqual([3, 0, 1, 2]);
  expect(data.GetChairFromDirection(2)).toBe(3);
});

test('a new hand forgets the trick and keeps the table', () => {
  const data = new CGameData();
  data.SetMyChair(2);
  data.m_bTuoGuan[1] = true;
  Object.assign(data, { m_wBasePoint: 20, _int_max_cards_count: 3, _bool_no_call: true });
  data._self_out_comb.singlecardscount = 3;
  data.Reset();
  expect(data).toMatchObject({ m_wBasePoint: 20, m_bMyChair: 2, m_bTuoGuan: [false, true, false, false] });
  expect(data).toMatchObject({
    _int_max_cards_count: 0,
    _bool_no_call: false,
    _int_banker_parnter_chair: -1,
  });
  // Reset puts in a new combination, so the 3 set above is gone.
  expect(data._self_out_comb).toMatchObject({ singlecardscount: 0, maxcard: -1, cardtype: -1 });
});
