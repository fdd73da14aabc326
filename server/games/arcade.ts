import type { GameTable } from './TableGame';

/** In a game that never ends: one player wins or pays, and nobody else. */
export const bookFor = (table: GameTable, chair: number, points: number) =>
  table.book(Array.from({ length: table.chairs }, (_, i) => (i === chair ? points : 0)));

/** A chair that nobody has is absent, too, but carries no gold. */
export const isBotAt = (table: GameTable, chair: number) => table.isAbsent(chair) && table.purse(chair) > 0;
