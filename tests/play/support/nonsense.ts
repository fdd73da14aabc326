import { expect } from 'vitest';
import { MDM_GF_GAME } from '../../../src/base/GlobalFrame';
import type { HeadlessPlayer, Move } from './PlayerSeat';
import type { PlayTable } from './PlayTable';

/**
 * Each player sends each of the records in the middle of a hand. Checks that the table has not changed, and
 * that the hand can be played to its end.
 */
export function expectNoEffect(
  table: PlayTable<HeadlessPlayer>,
  records: Iterable<Readonly<Move>>,
  state: () => unknown,
) {
  const before = JSON.stringify(state());
  for (const seat of table.seats) {
    for (const [sub, record] of records) {
      seat.send(MDM_GF_GAME, sub, record);
      table.deliver();
      const after = JSON.stringify(state());
      expect([seat.chair, sub, record, after]).toEqual([seat.chair, sub, record, before]);
    }
  }
  table.playOn();
  expect(table.close()).toEqual({ timers: 0, tables: 0 });
}
