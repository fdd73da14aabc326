import { expect, test } from 'vitest';
import { type Mahjong205, mahjong205 } from '../../../server/games/mahjong205';
import { PlayTable } from '../support/PlayTable';
import { Player205 } from './Player205';
import { expectSameTable } from './sameTable';

const HANDS = 10;
const seeds = Array.from({ length: 20 }, (_, i) => i + 1);

const openTable = (seed: number) =>
  new PlayTable(mahjong205, seed, (chair, random) => new Player205(chair, random));

test.each(seeds)('evening %i: every player sees the server’s table, and every hand ends', (seed) => {
  const table = openTable(seed);
  table.sitDown((seed % 3) + 1);
  const compare = () => {
    for (const { player } of table.seats) expectSameTable(table.serverGame as Mahjong205, player);
  };
  for (let hand = 0; hand < HANDS; hand++) table.playHand(compare);
  expect(table.close()).toEqual({ timers: 0, tables: 0 });
});
