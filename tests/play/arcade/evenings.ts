import { expect } from 'vitest';
import type { GameKind } from '../../../server/games/TableGame';
import type { TableScene } from '../../../src/table/TableScene';
import { PlayTable } from '../support/PlayTable';
import type { Door } from '../support/TablePerson';
import type { ArcadePerson } from './ArcadePerson';

/** A player without a screen, who only sits there. */
const idle = { receive() {}, move: () => undefined };

/** A table with one player, who has just sat down. */
export function openArcade<Person extends ArcadePerson<TableScene>>(
  game: GameKind,
  seed: number,
  Person: new (door: Door) => Person,
  prepare = (_table: PlayTable<typeof idle>) => {},
) {
  const table = new PlayTable(game, seed, () => idle);
  prepare(table);
  const person = table.join((door) => new Person(door));
  return { table, person };
}

/** Lets time pass in small steps, so that messages arrive as they are sent. */
export function wait(table: { pass(seconds: number): void }, seconds: number) {
  for (let moment = 0; moment < 10 * seconds; moment++) table.pass(0.1);
}

const things = ['nodes', 'actions', 'timers'] as const;
type Most = Record<(typeof things)[number], number>;

/** The most nodes, actions and timers on the player's stage at any moment while `play` runs. */
export function mostWhile(
  person: ArcadePerson<TableScene>,
  moments: number,
  play: (moment: number) => void,
): Most {
  const most = { nodes: 0, actions: 0, timers: 0 };
  for (let moment = 0; moment < moments; moment++) {
    play(moment);
    const { counts } = person;
    for (const thing of things) most[thing] = Math.max(most[thing], counts[thing]);
  }
  return most;
}

/** Checks that the last minute has at most `more` of each than the first. */
export function expectNothingPilesUp(minutes: readonly Most[], more: number) {
  const [first, last] = [minutes[0], minutes.at(-1)!];
  for (const thing of things) expect(last[thing] - first[thing], thing).toBeLessThan(more);
}
