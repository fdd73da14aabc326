/*
 * Checks that `Reset` clears what belongs to one hand, and keeps the own chair, the spring
 * multiple and the status. The whole object is compared, so other fields must be back at their
 * first values.
 */
import { expect, test } from 'vitest';
import { fill } from '../../base/record';
import { CGameClientData } from './GameClientDataSRDDZ';

test('a new hand begins with the own chair, and forgets how the last one went', () => {
  const data = new CGameClientData();
  expect([data.GetMyChair(), data.m_nTime, data.m_nBanker]).toEqual([255, 20, -1]);
  data.SetMyChair(1);
  Object.assign(data, { m_bSpringMul: 2, m_wGameStatus: 104, m_bDiss: true, m_bIsTuoGuan: true });
  data.m_nWinLoseGold[1] = data.m_bTuoGuan[1] = data.m_cDetailGameMul[1].bomb = 1;
  data.Reset();
  const kept = { m_bMyChair: 1, m_bSpringMul: 2, m_wGameStatus: 104 };
  expect(data).toEqual(fill(CGameClientData, kept));
});
