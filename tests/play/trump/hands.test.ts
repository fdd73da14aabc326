import { expect, test, vi } from 'vitest';
import { trump119 } from '../../../server/games/trump';
import type { Trump } from '../../../server/games/trump/Trump';
import { PlayTable } from '../support/PlayTable';
import { expectSameTable, type TableView } from './sameTable';
import { TrumpPlayer } from './TrumpPlayer';

// A whole evening takes its time on a busy machine.
vi.setConfig({ testTimeout: 60_000 });

const openTable = (seed: number) =>
  new PlayTable(trump119, seed, (chair, random) => new TrumpPlayer(chair, random));
type Table = ReturnType<typeof openTable>;

const compare = (table: Table, ...views: TableView[]) => {
  for (const view of [...table.seats.map(({ player }) => player), ...views]) {
    expectSameTable(table.serverGame as Trump, view);
  }
};
const nothingLeft = { timers: 0, tables: 0 };
const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0);

test.each(Array.from({ length: 10 }, (_, i) => i + 1))('evening %i: ten hands', (seed) => {
  const table = openTable(seed);
  table.sitDown(1 + (seed % 4));
  for (let round = 0; round < 10; round++) {
    table.playHand(() => compare(table));
    const { end, hand } = table.seats[0].player;
    expect([sum(end!._int_gold), hand]).toEqual([0, []]);
  }
  expect(table.close()).toEqual(nothingLeft);
});

const phases = [1, 2, 3, 4, 5, 6, 7, 8, 9];

test.each(phases)('a line lost in phase %i: everything is in its place when the player is back', (phase) => {
  let losses = 0;
  for (let seed = 1; losses < 3; seed++) {
    const table = openTable(seed);
    table.sitDown(4);
    table.startHand();
    while (table.isPlaying && table.serverGame.status !== phase) table.step();
    for (let step = 0; phase === 8 && step < 17 * seed; step++) table.step();
    if (table.serverGame.status === phase) {
      losses++;
      const [seat] = table.seats;
      table.drop(seat);
      table.comeBack(seat, true);
      compare(table);
      table.playOn(() => compare(table));
    }
    expect(table.close()).toEqual(nothingLeft);
  }
});

test.each<{ js: number; [key: string]: number }>([
  { js: 4, feetype: 1, pwd: 9 },
  { js: 8, feetype: 2, df: 2, pwd: 9 },
])('friends play their rounds, and the bill adds up: %o', (rules) => {
  const table = openTable(5);
  table.openFriendTable(4, rules);
  const totals = [0, 0, 0, 0];
  const [{ player }] = table.seats;
  for (let round = 0; round < rules.js; round++) {
    expect(player.bill).toBeUndefined();
    table.playHand(() => compare(table));
    for (const chair of totals.keys()) totals[chair] += player.end!._int_gold[chair] + player.fines[chair];
  }
  expect(player.bill!.nWinLose).toEqual(totals);
  expect(table.close()).toEqual(nothingLeft);
});
