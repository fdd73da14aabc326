/*
 * Checks that `Reset` puts the conceded count and the marked card back to zero while the base
 * point survives.
 */
import { expect, test } from 'vitest';
import { fill } from '../../base/record';
import { CGameClientData } from './GameClientData110';

test('the stakes are told once, and stay from hand to hand', () => {
  const data = new CGameClientData();
  Object.assign(data, { m_nBasePoint: 5, m_nBenefitCardCount: 2, m_bRandCard: 0x2d });
  data.Reset();
  expect(data).toEqual(fill(CGameClientData, { m_nBasePoint: 5 }));
});
