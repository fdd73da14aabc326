/*
 * Runs the user store against a clock that the tests supply, so that weeks and restarts pass
 * without waiting. The tests cover the weekly score, the face of a new account, the reports of
 * changed holdings, and ids and picture addresses after a restart.
 */
import { expect, test } from 'vitest';
import { Pictures } from './Pictures';
import { Users } from './Users';

test('winnings and the award of a week end with its Sunday', () => {
  // In the time zone of this machine.
  let today = '2026-03-01T00:00';
  // The clock reads `today` at each call, so assigning another date moves the time.
  const users = new Users('secret', () => Date.parse(today) / 1000);
  const user = users.find(1001)!;
  users.bookWinnings(user, 500);
  users.weekOf(user).hasAward = true;
  expect(users.weekOf(user)).toMatchObject({ won: 500, hasAward: true });
  // A Monday: weekOf starts a new week, while the gold that was won stays.
  today = '2026-03-02T00:00';
  expect(users.weekOf(user)).toMatchObject({ won: 0, hasAward: false });
  expect(user.gold).toBe(50_500);
});

test('a newcomer has a face of their own, because lists of friends tell nobody whether it is a woman', () => {
  expect(new Users('secret', () => 0).register({ account: 'ann', digest: 'x' }).face).toBeGreaterThan(0);
});

test('only what changes is told', () => {
  const users = new Users('secret', () => 0);
  const told: number[] = [];
  users.onChange = ({ gold }) => told.push(gold);
  for (const gold of [0, -10, 0]) users.bookWinnings(users.find(1001)!, gold);
  expect(told).toEqual([49_990]);
});

test('after a restart nobody gets the id of an earlier user, nor a picture an earlier address', () => {
  const start = (now: number) => {
    const pictures = new Pictures(now);
    const users = new Users('secret', () => now);
    return ['ann', 'ben'].flatMap((account) => {
      pictures.add(1001, Buffer.of(1));
      return [users.register({ account, digest: 'x' }).id, pictures.addressOf(1001)];
    });
  };
  // Two starts, two accounts, an id and an address for each: 8 values. The ids go on from
  // 180,000,000 and from 180,000,006.
  expect(new Set([...start(1_800_000_000), ...start(1_800_000_060)]).size).toBe(8);
});
