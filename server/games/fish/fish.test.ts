import { expect, test } from 'vitest';
import * as ids from '../../../src/Game311/common/GameMessage311';
import { StepClock } from '../../testing/StepClock';
import { bytesOf, fill, Packet } from '../../wire/packet';
import type { GameMessage, GameTable } from '../TableGame';
import { FishGame } from './FishGame';

/** A table with one person on chair 0 and gold for so many shots; `luck` is the next throw of the dice. */
function pond(gold: number, luck = () => 0.5) {
  const clock = new StepClock();
  const purses = [gold, 0, 0, 0];
  const told: GameMessage[] = [];
  const book = (points: number[]) =>
    points.map((point, chair) => {
      purses[chair]! += point * 10;
      return point * 10;
    });
  const table = {
    chairs: 4,
    rules: { df: 10 },
    now: () => clock.now(),
    after: (seconds: number, act: () => void) => clock.after(seconds, act),
    random: () => luck(),
    isAbsent: () => false,
    purse: (chair: number) => purses[chair],
    book,
    tell: (...message: GameMessage) => told.push(message),
  } as unknown as GameTable;
  const game = new FishGame(table);
  game.startHand();
  const send = (sub: number, record: Parameters<typeof bytesOf>[0]) =>
    game.receive(0, new Packet(200, sub, bytesOf(record)));
  return {
    game,
    clock,
    purses,
    told,
    fire: () => send(ids.SUB_C_USER_FIRE, fill(ids.CMD_C_UserFire, { bulletLevel: 1 })),
    hit: (nFishID: number) =>
      send(ids.SUB_C_CATCH_FISH, fill(ids.CMD_C_CatchFish, { bulletLevel: 1, nFishID })),
  };
}

const shownGold = (told: GameMessage[], gold: number) =>
  told.reduce((sum, [, record]) => {
    return record instanceof ids.CMD_S_Sub_Score && record.chair_id === 0 ? sum + record.sub_score * 10 : sum;
  }, gold);

test('a shot costs its stake, a catch pays its multiple, and the gold told is the gold there', () => {
  let luck = 0.5;
  const { game, clock, purses, told, fire, hit } = pond(100, () => luck);
  clock.step(2);
  const [fish] = game.pond.fish.values();
  luck = 0;
  fire();
  expect(purses[0]).toBe(90);
  hit(fish!.id);
  expect(purses[0]).toBe(90 + 10 * fish!.multiple);
  expect(game.pond.fish.has(fish!.id)).toBe(false);
  expect(shownGold(told, 100)).toBe(purses[0]);
});

test('nothing is paid for a shot that was not fired, or that nobody could pay', () => {
  const { game, clock, purses, fire, hit } = pond(5, () => 0);
  clock.step(2);
  const [fish] = game.pond.fish.values();
  hit(fish!.id);
  fire();
  hit(fish!.id);
  expect(purses[0]).toBe(5);
});

test('bullets that never hit anything are given back: to whoever goes, and when the fish is gone', () => {
  const { game, purses, fire, hit } = pond(100);
  for (let i = 0; i < 3; i++) fire();
  expect(purses[0]).toBe(70);
  hit(999);
  expect(purses[0]).toBe(80);
  game.presenceChanged(0);
  expect(purses[0]).toBe(100);
});
