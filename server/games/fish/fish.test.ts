/*
 * Plays the fish game through the messages a client would send, on a test table with a controlled
 * clock and controlled random numbers. The tests follow the gold in the purses, the fish in the
 * pond and the messages told to the table. One point is worth 10 gold here, so a shot of level 1
 * costs 10.
 */
import { expect, test } from 'vitest';
import type { WireRecord } from '../../../src/base/record';
import { fill } from '../../../src/base/record';
import { AimActionType, FireLevel, LevelStep } from '../../../src/Game311/common/GameDefine311';
import * as ids from '../../../src/Game311/common/GameMessage311';
import { arcadeTable, sendTo } from '../../testing/arcadeTable';
import type { GameMessage } from '../TableGame';
import { FishGame } from './FishGame';

/** A table with one player on chair 0, who has `gold`; `luck` gives the next random number. */
function pond(gold: number, luck = () => 0.5) {
  const purses = [gold, 0, 0, 0];
  const { table, clock, told } = arcadeTable(purses, { random: () => luck(), isAbsent: () => false });
  const game = new FishGame(table);
  game.startHand();
  const send = (sub: number, record: WireRecord) => sendTo(game, sub, record);
  return {
    game,
    clock,
    purses,
    told,
    send,
    fire: () => send(ids.SUB_C_USER_FIRE, fill(ids.CMD_C_UserFire, { bulletLevel: 1 })),
    hit: (nFishID: number) =>
      send(ids.SUB_C_CATCH_FISH, fill(ids.CMD_C_CatchFish, { bulletLevel: 1, nFishID })),
  };
}

/**
 * Adds up the score messages for chair 0, starting from its first gold, as a client would to show
 * its purse.
 */
const shownGold = (told: GameMessage[], gold: number) =>
  told.reduce((sum, [, record]) => {
    return record instanceof ids.CMD_S_Sub_Score && record.chair_id === 0 ? sum + record.sub_score * 10 : sum;
  }, gold);

test('a shot costs its stake, a catch pays its multiple, and the gold told is the gold there', () => {
  let luck = 0.5;
  const { game, clock, purses, told, fire, hit } = pond(100, () => luck);
  clock.step(2);
  const [fish] = game.pond.fish.values();
  // Zero is below the chance of every fish, so the next hit is sure to catch.
  luck = 0;
  fire();
  expect(purses[0]).toBe(90);
  hit(fish.id);
  expect(purses[0]).toBe(90 + 10 * fish.multiple);
  expect(game.pond.fish.has(fish.id)).toBe(false);
  expect(shownGold(told, 100)).toBe(purses[0]);
});

test('a shot costs and pays by the level that it was fired with, whatever the cannon has got meanwhile', () => {
  // Luck 0 also makes each new fish a gift of the lowest multiple, 8, so the purse goes from 100
  // to 90 and then to 170.
  const { game, clock, purses, send, fire, hit } = pond(100, () => 0);
  clock.step(2);
  const [fish] = game.pond.fish.values();
  send(ids.SUB_C_BULLET_OPERATE, fill(ids.CMD_C_BulletOperate, { nOperateFlag: LevelStep.UP }));
  fire();
  expect(purses[0]).toBe(90);
  hit(fish.id);
  expect(purses[0]).toBe(90 + 10 * fish.multiple);
});

test('the stakes end at both ends, and a lost line keeps the one that was chosen', () => {
  const { game, send } = pond(100);
  const step = (nOperateFlag: LevelStep) =>
    send(ids.SUB_C_BULLET_OPERATE, fill(ids.CMD_C_BulletOperate, { nOperateFlag }));
  step(LevelStep.DOWN);
  expect(game.levels[0]).toBe(1);
  for (let i = 0; i < 9; i++) step(LevelStep.UP);
  // The table says that the player is not absent, so only flying shots are taken back and the
  // level is not reset.
  game.presenceChanged(0);
  expect(game.levels[0]).toBe(FireLevel.FL_COUNT - 1);
});

test('a shot that was not fired, or that the player could not pay, brings nothing', () => {
  // 5 gold is less than the 10 that a shot costs, and with luck 0 a hit that counted would surely
  // pay.
  const { game, clock, purses, fire, hit } = pond(5, () => 0);
  clock.step(2);
  const [fish] = game.pond.fish.values();
  hit(fish.id);
  fire();
  hit(fish.id);
  expect(purses[0]).toBe(5);
});

test('shots that hit nothing are refunded when the player leaves, and when the fish is gone', () => {
  const { game, purses, fire, hit } = pond(100);
  for (let i = 0; i < 3; i++) fire();
  expect(purses[0]).toBe(70);
  // No fish has this id, which is how a fish caught by another player looks: the shot lands and
  // its 10 gold come back. The two shots still flying return when the presence changes.
  hit(999);
  expect(purses[0]).toBe(80);
  game.presenceChanged(0);
  expect(purses[0]).toBe(100);
});

test('a player who enters later sees the same fish, and they end their way together', () => {
  const { game, clock } = pond(100);
  clock.step(20);
  const shown = game.show().messages.map(([, record]) => record);
  const fish = shown.filter((record) => record instanceof ids.CMD_S_FishInfo);
  expect(fish.length).toBeGreaterThan(5);
  for (const { nFishID, nRunTime } of fish) {
    const { bornAt, seconds } = game.pond.fish.get(nFishID)!;
    // The time told is rounded down: a fish with 7.9 seconds left is sent with 7, so a client may
    // end its way up to a second early.
    expect(bornAt + seconds - clock.now() - nRunTime).toBeLessThan(1);
  }
});

test('a boss that got away is worth more, and leaves only at the end of its way', () => {
  const { game, clock, told, send } = pond(100);
  const warnings = () =>
    told.flatMap(([, record]) => (record instanceof ids.CMD_S_HintBossComing ? record : []));
  const report = (fishType: number) =>
    send(ids.SUB_C_BOSS_TRACE_FINISH, fill(ids.CMD_C_BossTraceFinish, { fishType }));
  // The stage runs out at 300 seconds and the boss comes 4 seconds later, so it has swum for 1
  // second here. A report counts from 38 of its 40 seconds on.
  clock.step(305);
  const boss = [...game.pond.fish.values()].find(({ lives }) => lives > 1)!;
  report(boss.kind);
  expect(game.pond.fish.has(boss.id)).toBe(true);
  clock.step(boss.seconds - 1);
  report(boss.kind);
  expect(game.pond.fish.has(boss.id)).toBe(false);
  // The second stage began at 300 and so ends at 600, after the escape has raised the multiple.
  clock.step(300);
  expect(warnings().map(({ boss_mul }) => boss_mul)).toEqual([100, 120]);
});

test('an aim that the client forgets is ended by the table', () => {
  const { clock, told, send } = pond(100);
  const actions = () => told.flatMap(([, record]) => (record instanceof ids.CMD_S_AimAction ? record : []));
  send(ids.SUB_C_AIM_ACTION, fill(ids.CMD_C_AimAcion, { aimActionType: AimActionType.DO_AIM }));
  // The table ends an aim after 32 seconds: 30 of aiming and 2 extra.
  clock.step(40);
  expect(actions().map(({ aimActionType }) => aimActionType)).toEqual([
    AimActionType.DO_AIM,
    AimActionType.STOP_AIM,
  ]);
});
