/*
 * Plays the hammer game on a table with a clock and random numbers that the tests control, and
 * checks purses and messages. Most tests send hits as packets through `field`, so that they pass
 * the same checks as those of a player. Fixed luck makes single hits predictable, while the last
 * test measures the return over many seeded ones.
 */
import { expect, test } from 'vitest';
import { fill } from '../../../src/base/record';
import { seededRandom } from '../../../src/base/testing/random';
import * as ids from '../../../src/Game315/common/GameMessage315';
import { arcadeTable, sendTo } from '../../testing/arcadeTable';
import { HammerGame } from './HammerGame';
import { animals, multipleOf, RETURN, TILES_RETURN, tiles } from './odds';

/** A field with one player on chair 0, who has `gold`; `luck` gives the next random number. */
function field(gold: number, luck = () => 0.5) {
  const purses = [gold, 0, 0];
  const isAbsent = (chair: number) => chair > 0;
  const { table, clock, told } = arcadeTable(purses, { random: () => luck(), isAbsent });
  // The constructor already draws the animals, and the start draws when they go. With the usual
  // luck of 0.5 each hole gets animal 6, as floor(0.5 * 12) = 6, which pays 9 stakes.
  const game = new HammerGame(table);
  game.startHand();
  const hit = (int_index: number, int_mark_id: number, int_MalletType = 1) => {
    const mark = fill(ids.struct_game_hit_mark, { int_index, int_mark_id, int_MalletType });
    sendTo(game, ids.SUB_C_GAME_HIT_MARK, mark);
  };
  const last = <R>(sub: number) => told.findLast(([one]) => one === sub)?.[1] as R | undefined;
  return { game, clock, purses, told, hit, last };
}

test('a hit costs its stake, a catch pays its multiple, and another animal comes up', () => {
  let luck = 0.5;
  const { game, clock, purses, hit, last } = field(1000, () => luck);
  const animal = game.holes.residentOf(3)!;
  // Mallet 3 costs 5 points of 10 each, so 50. Luck of 0.5 catches nothing: 0.5 * 9 / 0.94 is
  // about 4.8, and only less than 1 catches.
  hit(3, animal, 3);
  expect(purses[0]).toBe(950);
  luck = 0.01;
  // Now 0.01 * 9 / 0.94 is about 0.1, a catch. The same luck also finds a first tile, which pays
  // nothing yet.
  hit(3, animal);
  const { pays } = animals[animal];
  expect(purses[0]).toBe(940 + 10 * pays);
  expect(last<ids.struct_game_hit_ani>(ids.SUB_S_GAME_HIT_ANI)).toMatchObject({
    int_index: 3,
    int_gold: 10 * pays,
  });
  // The hole is empty after the catch, so this hit must leave the purse alone.
  hit(3, animal);
  expect(purses[0]).toBe(940 + 10 * pays);
  // Longer than the 1.6 seconds that the hole stays empty, but shorter than the 3 seconds after
  // which the other animals go, whose news would hide this one.
  clock.step(2);
  const news = last<ids.struct_game_reflsh_one_data>(ids.SUB_S_GAME_REFLSH_ONE_DATA);
  expect(news).toMatchObject({ int_index: 3, type: ids.RefreshType.AtOnce });
});

test("an animal that goes down can't be hit until it is up again", () => {
  let luck = 0.5;
  const { game, clock, purses, hit, last } = field(1000, () => luck);
  const news = () => last<ids.struct_game_reflsh_one_data>(ids.SUB_S_GAME_REFLSH_ONE_DATA);
  // Not below 0.6, so the animal that goes down is replaced by a drawn one, number 11.
  luck = 0.99;
  while (!news()) clock.step(0.1);
  const { int_index: hole, int_reflash_data: animal, type } = news()!;
  expect(type).toBe(ids.RefreshType.After);
  hit(hole, animal);
  expect([game.holes.residentOf(hole), purses[0]]).toEqual([undefined, 1000]);
  // The change takes 1.05 seconds, after which the new animal stands.
  clock.step(1.3);
  hit(hole, animal);
  expect(purses[0]).toBe(990);
});

// Animal 6 stands in all the holes here. The last mallet costs 50 * 10 = 500, more than the 100 in
// the purse.
test.each([
  ['a hole that is not there', [10, 0, 1]],
  ['another animal', [0, 11, 1]],
  ['a mallet that is not there', [0, 6, 6]],
  ['a mallet that the player can not pay', [0, 6, 5]],
] as const)('%s costs nothing', (_, [hole, animal, mallet]) => {
  const { purses, told, hit } = field(100);
  hit(hole, animal, mallet);
  expect(purses[0]).toBe(100);
  expect(told).toEqual([]);
});

test('four tiles of one mallet are a set, which pays what it tells', () => {
  // Each hit finds a tile, always the same one, and catches no animal.
  const throws = [0.9, 0, 0];
  // A hit draws three times: for the catch, for finding a tile, and for its kind. Draws made
  // before `isReady` don't move the turn, so the first hit begins with 0.9.
  let turn = 0;
  let isReady = false;
  const { game, purses, hit, last } = field(1000, () => (isReady ? throws[turn++ % 3] : 0.5));
  isReady = true;
  for (let i = 0; i < 4; i++) hit(0, game.holes.residentOf(0)!);
  // The full set stays until the next tile is found, so it still counts four.
  expect(last<ids.struct_game_mah_data>(ids.SUB_S_GAME_MAH_DATA)?.nCount).toEqual([4, 0, 0, 0, 0]);
  const award = last<ids.struct_game_award_data>(ids.SUB_S_GAME_AWARD_DATA);
  expect(award).toMatchObject({ nAwardMul: 50, nAwardGold: 500 });
  expect(purses[0]).toBe(1000 - 40 + 500);
});

test('sets pay by the number of equal tiles, and the table of odds expects the same', () => {
  const [one, two, three] = tiles as [number, number, number];
  expect(
    [
      [one, one, two, two],
      [one, two, two, two],
      [one, two, three, one],
    ].map(multipleOf),
  ).toEqual([5, 8, 0]);
  const all = tiles.flatMap((a) =>
    tiles.flatMap((b) => tiles.flatMap((c) => tiles.map((d) => [a, b, c, d]))),
  );
  // The mean is (5 * 50 + 80 * 8 + 60 * 5) / 625 = 1.904 stakes per set. A set takes four tiles,
  // and a tile 20 hits, which leaves about 0.024 per hit.
  const mean = all.reduce((sum, set) => sum + multipleOf(set), 0) / all.length;
  expect(TILES_RETURN).toBeCloseTo(mean / 4 / 20);
});

test('a long evening gives back what the table of odds says', () => {
  const { game, clock, purses, hit, told } = field(1e9, seededRandom(5));
  let hits = 0;
  for (let round = 0; round < 30_000; round++) {
    for (let hole = 0; hole < ids.HOLES; hole++) {
      const animal = game.holes.residentOf(hole);
      if (animal === undefined) continue;
      hit(hole, animal);
      hits++;
    }
    clock.step(0.3);
    // Empties the log in place, since `last` and the table share this array; otherwise it would
    // grow through all the rounds.
    told.length = 0;
  }
  // The purse changes by winnings less stakes, so adding 1 to the change per stake of 10 gives the
  // part that came back.
  const back = 1 + (purses[0] - 1e9) / (10 * hits);
  expect(RETURN + TILES_RETURN).toBeLessThan(0.97);
  expect(Math.abs(back - RETURN - TILES_RETURN)).toBeLessThan(0.02);
});
