/*
 * Checks days and times with a faked time zone.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { dateOf, dayOf } from './calendar';

afterEach(() => vi.restoreAllMocks());

test('east of Greenwich a day begins earlier', () => {
  // Minus 480 minutes means eight hours ahead: 15:59:59 in Greenwich is 23:59:59 here.
  vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-480);
  const evening = Date.UTC(2026, 0, 10, 15, 59, 59) / 1000;
  expect(dateOf(evening)).toBe('2026-01-10 23:59:59');
  expect(dayOf(evening + 1) - dayOf(evening)).toBe(1);
});
