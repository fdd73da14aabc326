import type { GameTable } from './TableGame';

/** Books what one player wins or pays in a game that never ends. The other chairs pay nothing. */
export const bookFor = (table: GameTable, chair: number, points: number) =>
  table.book(Array.from({ length: table.chairs }, (_, i) => (i === chair ? points : 0)));

/** Empty chairs count as absent, too, but only a bot carries gold. */
export const isBotAt = (table: GameTable, chair: number) => table.isAbsent(chair) && table.purse(chair) > 0;
