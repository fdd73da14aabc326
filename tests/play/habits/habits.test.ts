import { expect, test, vi } from 'vitest';
import type { GameKind } from '../../../server/games/TableGame';
import { type Come, screens, screenTable } from '../support/screens';
import { habits } from './habits';
import { layouts } from './layouts';
import { manners } from './manners';

vi.mock('../../../server/wire/packet', async (load) => {
  const packets = await load<typeof import('../../../server/wire/packet')>();
  const message: typeof packets.message = (main, sub, record, size) => {
    const made = packets.message(main, sub, record, size);
    if (record) layouts.set(made.body, record);
    return made;
  };
  return { ...packets, message };
});

const OWN = 1001;
/** More of them find rare faults: `SEEDS=20 npx vitest run --project rules tests/play/habits`. */
const seeds = Number(process.env.SEEDS ?? 1);

/** Plays two hands at the table of a server with a habit, and loses the line now and then. */
function play(game: GameKind, come: Come, habit: string, seed: number) {
  const table = screenTable(game, seed);
  const ways = manners[game.kind];
  const evening = {
    manners: ways,
    own: OWN,
    random: table.random,
    get table() {
      return table.table;
    },
  };
  table.habit = habits[habit](evening);
  const screen = table.join((door) => come(door, table.random));
  let steps = 0;
  for (let hand = 0; hand < 2; hand++) {
    table.playHand(() => {
      if (++steps % 20 === 0) {
        screen.loseLine();
        table.deliver();
        table.pass(0.1);
      }
      if (table.isPlaying) ways.compare(table.serverGame, screen);
    });
  }
  expect(table.close()).toEqual({ timers: 0, tables: 0 });
}

const cases = Object.keys(habits).flatMap((habit) =>
  screens.map(([game, come]) => ({ habit, game, come, kind: game.kind })),
);

test.each(cases)('$kind: $habit', ({ habit, game, come }) => {
  for (let seed = 1; seed <= seeds; seed++) play(game, come, habit, seed);
});
