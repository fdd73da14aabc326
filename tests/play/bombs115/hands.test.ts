import { expect, test, vi } from 'vitest';
import { bombs115 } from '../../../server/games/bombs115';
import { BombPlayer } from '../bombs/BombPlayer';
import { compare, nothingLeft, seeds } from '../bombs/evening';
import { PlayTable } from '../support/PlayTable';
import { Person115 } from './Person115';
import { somePlayers } from './somePlayers';

// A whole evening takes its time on a busy machine.
vi.setConfig({ testTimeout: 60_000 });

const openTable = (players: number, seed: number) =>
  new PlayTable(
    { ...bombs115, goldRules: () => ({ player: players }) },
    seed,
    (chair, random) => new BombPlayer(somePlayers(players), chair, random),
  );
type Table = ReturnType<typeof openTable>;
const joinByScreen = (table: Table) =>
  table.join(
    (connect, port, userId) => new Person115(table.random, { kind: bombs115.kind, connect, port, userId }),
  );

test.each(seeds(20))('evening %i: ten hands against the clock', (seed) => {
  const players = 2 + (seed % 4);
  const table = openTable(players, seed);
  const screen = joinByScreen(table);
  table.sitDown(seed % players);
  for (let round = 0; round < 10; round++) table.playHand(() => compare(table, screen));
  expect(table.close()).toEqual(nothingLeft);
});

test('a lost line: everything is in its place when the player is back', () => {
  for (const seed of seeds(25)) {
    const players = 2 + (seed % 4);
    const table = openTable(players, seed);
    table.sitDown(players);
    table.startHand();
    for (let step = 0; step < 5 * seed && table.isPlaying; step++) table.step();
    const [seat] = table.seats;
    table.drop(seat);
    // After ten seconds the server plays in the player's place.
    table.pass(seed % 2 ? 3 : 12);
    if (table.isPlaying) {
      table.comeBack(seat, seed % 3 > 0);
      compare(table);
      table.playOn(() => compare(table));
    }
    expect(table.close()).toEqual(nothingLeft);
  }
});

test('the scene comes back by itself, with cards raised and in the last trick', () => {
  for (const seed of seeds(20)) {
    const players = 2 + (seed % 4);
    const table = openTable(players, seed);
    const screen = joinByScreen(table);
    table.sitDown(players - 1);
    table.startHand();
    for (let step = 0; step < 6 * seed && table.isPlaying; step++) table.step();
    screen.loseLine();
    table.pass(1);
    if (table.isPlaying) compare(table, screen);
    table.playOn(() => compare(table, screen));
    expect(table.close()).toEqual(nothingLeft);
  }
});

test.each([
  { player: 2, js: 4, df: 1, pwd: 7, feetype: 1 },
  { player: 3, js: 8, df: 5, pwd: 7, feetype: 2 },
  { player: 4, js: 4, df: 2, pwd: 7, feetype: 1 },
])('friends play their rounds, and the bill adds up: %o', (rules) => {
  const table = openTable(rules.player, 5);
  table.openFriendTable(rules.player, rules);
  const totals = [0, 0, 0, 0, 0];
  const [{ player }] = table.seats;
  for (let round = 0; round < rules.js; round++) {
    expect(player.bill).toBeUndefined();
    table.playHand(() => compare(table));
    for (const [chair, score] of player.end!._int_gold.entries()) totals[chair] += score;
  }
  expect(player.bill!.nWinLose).toEqual(totals);
  expect(totals.reduce((sum, total) => sum + total)).toBe(0);
  expect(table.close()).toEqual(nothingLeft);
});
