import { expect, test, vi } from 'vitest';
import { landlord102, landlord110 } from '../../../server/games/landlord';
import type { Landlord } from '../../../server/games/landlord/Landlord';
import type { GameKind } from '../../../server/games/TableGame';
import { PlayTable } from '../support/PlayTable';
import { type Kind, LandlordPlayer } from './LandlordPlayer';
import { expectSameTable, type TableView } from './sameTable';
import { threePlayers } from './threePlayers';
import { twoPlayers } from './twoPlayers';

// A whole evening takes its time on a busy machine.
vi.setConfig({ testTimeout: 30_000 });

const openTable = ([game, kind]: readonly [GameKind, Kind], seed: number) =>
  new PlayTable(game, seed, (chair, random) => new LandlordPlayer(kind, chair, random));
type Table = ReturnType<typeof openTable>;

const compare = (table: Table, ...views: TableView[]) => {
  for (const view of [...table.seats.map(({ player }) => player), ...views]) {
    expectSameTable(table.serverGame as Landlord, view);
  }
};
const nothingLeft = { timers: 0, tables: 0 };

/** What a player hears in the course of a hand, by the ids of the messages. */
const sentences = (bids: string[], multiples: string) => [
  ...bids,
  ` ${multiples} 107 114 115`,
  ` 108 114(?: ${multiples})? 115`,
  ' 109 115',
  // The server plays for somebody, or no longer.
  ' 118(?: 115)?',
];
const courseOf = (opening: string, bids: string[], multiples: string) =>
  new RegExp(
    `^ 121 ${opening} 115(?:${sentences(bids, multiples).join('|')})*` +
      ` 108 114(?: ${multiples}){0,2} 120 110(?: 123)?$`,
  );

const three = [landlord102, threePlayers] as const;
const two = [landlord110, twoPlayers] as const;
const courses = [
  // Bids, and a new deal when nobody wants to be the landlord; then doubling.
  { kind: three, course: courseOf('102', [' 103(?: 102)? 115', ' 104(?: 115)?'], '112 112 112') },
  { kind: two, course: courseOf('105 102', [' 103(?: 105 102)?(?: 115)?', ' 104(?: 115)?'], '112') },
];
const evenings = Array.from({ length: 20 }, (_, i) =>
  courses.map((course) => ({ ...course, seed: i + 1 })),
).flat();

test.each(evenings)('evening $seed of kind $kind.0.kind: ten hands, played against the clock', (evening) => {
  const { kind, course, seed } = evening;
  const table = openTable(kind, seed);
  table.sitDown(1 + (seed % kind[0].chairs));
  for (let round = 0; round < 10; round++) {
    for (const { player } of table.seats) player.heard = '';
    table.playHand(() => compare(table));
    for (const { player } of table.seats) expect(player.heard).toMatch(course);
  }
  expect(table.close()).toEqual(nothingLeft);
});

test.each([three, two])(
  'kind $0.kind, a lost line: everything is in its place when the player is back',
  (...kind) => {
    for (let seed = 1; seed <= 25; seed++) {
      const table = openTable(kind, seed);
      table.sitDown(kind[0].chairs);
      table.startHand();
      for (let step = 0; step < seed; step++) table.step();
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
  },
);

test.each([
  [three, { js: 4, feetype: 1, pwd: 6 }],
  [three, { js: 8, feetype: 2, df: 2, pwd: 6 }],
  [two, { js: 4, feetype: 1, df: 1, limit: 15000, pwd: 5 }],
])('friends play their rounds, and the bill adds up', (kind, rules) => {
  const table = openTable(kind, 5);
  const { chairs } = kind[0];
  table.openFriendTable(chairs, rules);
  const totals = Array<number>(chairs).fill(0);
  const [{ player }] = table.seats;
  for (let round = 0; round < rules.js; round++) {
    expect(player.bill).toBeUndefined();
    table.playHand(() => compare(table));
    for (const [chair, score] of player.end!.lGameScore.entries()) totals[chair] += score;
  }
  expect(player.bill).toMatchObject({ nWinLoseScore: totals, nReason: 0 });
  expect(table.close()).toEqual(nothingLeft);
});
