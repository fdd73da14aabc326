/*
 * Checks the prize draw by itself, then plays the capsule game on a test table whose clock and
 * luck the tests control. Prizes given are collected as text in one list that keeps growing, while
 * reading the message numbers empties theirs, so each check sees just the messages since the one
 * before.
 */
import { expect, test } from 'vitest';
import { fill } from '../../../src/base/record';
import { fromGbk } from '../../../src/base/tools/encodings';
import * as ids from '../../../src/Game314/common/GameMessage314';
import { arcadeTable, sendTo } from '../../testing/arcadeTable';
import { CapsuleGame } from './CapsuleGame';
import { draw, prizes, WAIT } from './prizes';

test('prizes are as likely as the machine says', () => {
  expect(prizes.reduce((sum, [, , chance]) => sum + chance, 0)).toBe(100_000);
  // 0.36 is 36,000 parts, and the first prize takes away exactly that: zero is not below zero, so
  // the draw goes on to 200. 0.99996 leaves 1 part after eleven prizes, which falls to 80,000.
  expect([0, 0.36, 0.7199, 0.72, 0.99996].map((random) => draw(random)[1])).toEqual([
    100, 200, 200, 500, 80_000,
  ]);
});

/** A player with a machine; each `sit` opens a new machine for the same player. */
function visit(luck: number) {
  const person = {};
  const given: string[] = [];
  const give = (what: string) => (_: number, amount: number) => void given.push(`${what} ${amount}`);
  const { table, clock, told } = arcadeTable([0], {
    description: '',
    random: () => luck,
    person: () => person,
    book(points) {
      given.push(`gold ${points[0]}`);
      return points;
    },
    giveVouchers: give('vouchers'),
    giveDiamonds: give('diamonds'),
  });
  const sit = () => {
    const game = new CapsuleGame(table);
    return {
      game,
      twist: () => sendTo(game, ids.SUB_C_PLAY_NIU_YI_NIU, fill(ids.struct_play_niu, { play_level: 1 })),
      drop: () => sendTo(game, ids.SUB_C_PLAY_ANI_STOP, new ids.struct_ani_stop()),
    };
  };
  return { clock, given, sit, subs: () => told.splice(0).map(([sub]) => sub) };
}

test('a twist brings one prize when the ball has dropped, and the next one is free after an hour', () => {
  // 0.985 is 98,500 parts: the first five prizes take 98,000, and the 500 left fall within the
  // 1000 parts of the 2 vouchers.
  const { clock, given, sit, subs } = visit(0.985);
  const { twist, drop } = sit();
  drop();
  expect([given, subs()]).toEqual([[], []]);
  twist();
  twist();
  expect([given, subs()]).toEqual([[], [106, 4, 5]]);
  drop();
  drop();
  expect([given, subs()]).toEqual([['vouchers 2'], [2, 3, 4, 5]]);
  twist();
  expect(subs()).toEqual([4, 5]);
  clock.step(WAIT);
  expect(subs()).toEqual([5]);
  twist();
  expect(subs()).toEqual([106]);
});

test('a player who leaves during a twist gets the prize on coming back, and still waits for the next twist', () => {
  const { clock, given, sit, subs } = visit(0);
  const first = sit();
  first.twist();
  first.game.presenceChanged();
  clock.step(60);
  expect([given, subs()]).toEqual([[], [106]]);
  // Both machines use one table, and so the same person object, clock and lists.
  const again = sit();
  const seen = () => again.game.show({ chair: 0, isOnlooker: false, seesCards: true }).messages;
  expect(seen().map(([sub]) => sub)).toEqual([1, 4, 5]);
  clock.step(2);
  expect([given, subs()]).toEqual([['gold 100'], [2, 3, 4, 5]]);
  again.twist();
  expect(subs()).toEqual([4, 5]);
  const line = seen()[1][1] as ids.struct_award_info;
  expect(fromGbk(line.szAwardInfo)).toBe('幸运扭获得[金币*100]');
});
