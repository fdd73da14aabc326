/*
 * Helpers for evenings of bombs: one holds every player's view, and any extra ones, against the
 * server's table; the others give expected leftovers and seeds.
 */
import type { BombGame } from '../../../server/games/bombs/BombGame';
import type { PlayTable } from '../support/PlayTable';
import type { BombPlayer } from './BombPlayer';
import { expectSameTable, type TableView } from './sameTable';

type Table = PlayTable<BombPlayer>;

/** What everybody sees is what lies on the server's table. */
export function compare(table: Table, ...views: TableView[]) {
  for (const view of [...table.seats.map(({ player }) => player), ...views]) {
    expectSameTable(table.serverGame as BombGame, view);
  }
}

export const nothingLeft = { timers: 0, tables: 0 };
/**
 * `seeds(3)` gives 1, 2, 3, so 0 is never a seed.
 */
export const seeds = (count: number) => Array.from({ length: count }, (_, i) => i + 1);
