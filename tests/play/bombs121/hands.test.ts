import { expect, test, vi } from 'vitest';
import type { BombGame } from '../../../server/games/bombs/BombGame';
import { bombs121 } from '../../../server/games/bombs121';
import { expectSameTable, type TableView } from '../bombs/sameTable';
import { PlayTable } from '../support/PlayTable';
import { Player121 } from './Player121';

// A whole evening takes its time on a busy machine.
vi.setConfig({ testTimeout: 60_000 });

const openTable = (seed: number) =>
  new PlayTable(bombs121, seed, (chair, random) => new Player121(chair, random));
type Table = ReturnType<typeof openTable>;

const compare = (table: Table, ...views: TableView[]) => {
  for (const view of [...table.seats.map(({ player }) => player), ...views]) {
    expectSameTable(table.serverGame as BombGame, view);
  }
};
const nothingLeft = { timers: 0, tables: 0 };
const seeds = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

test.each(seeds(20))('evening %i: ten hands against the clock', (seed) => {
  const table = openTable(seed);
  table.sitDown(1 + (seed % 3));
  for (let round = 0; round < 10; round++) table.playHand(() => compare(table));
  expect(table.close()).toEqual(nothingLeft);
});

test.each([
  { pr: 2, biya: 0, fcd: 0, nof: 0, js: 4, df: 1, pwd: 0, feetype: 1 },
  { pr: 3, biya: 1, fcd: 2, nof: 1, js: 8, df: 5, pwd: 0, feetype: 2 },
  { pr: 3, biya: 0, fcd: 1, nof: 0, js: 4, df: 5, pwd: 0, feetype: 1 },
])('friends play their rounds, and the bill adds up: %o', (rules) => {
  const table = openTable(5);
  table.openFriendTable(rules.pr, rules);
  const totals = [0, 0, 0, 0];
  const [{ player }] = table.seats;
  for (let round = 0; round < rules.js; round++) {
    expect(player.bill).toBeUndefined();
    table.playHand(() => compare(table));
    for (const [chair, score] of player.end!._int_gold.entries()) totals[chair] += score;
  }
  expect(player.bill!.nWinLose).toEqual(totals);
  expect(table.close()).toEqual(nothingLeft);
});
