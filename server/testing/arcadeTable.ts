import type { GameMessage, GameTable, TableGame } from '../games/TableGame';
import { bytesOf, Packet } from '../wire/packet';
import { StepClock } from './StepClock';

const BASE = 10;

/**
 * The table of an arcade game, with a player on chair 0. Time passes only by the clock's `step`, and the
 * game's messages are kept in `told`.
 */
export function arcadeTable(purses: number[], own: Partial<GameTable>) {
  const clock = new StepClock();
  const told: GameMessage[] = [];
  const table: Partial<GameTable> = {
    chairs: purses.length,
    rules: { js: 0, df: BASE, feetype: 2 },
    now: () => clock.now(),
    after: (seconds, act) => clock.after(seconds, act),
    purse: (chair) => purses[chair],
    book: (points) =>
      points.map((point, chair) => {
        purses[chair] += point * BASE;
        return point * BASE;
      }),
    tell: (...message) => void told.push(message),
    tellEach(write) {
      const message = write({ chair: 0, isOnlooker: false, seesCards: true });
      if (message) told.push(message);
    },
    tellPurse() {},
    ...own,
  };
  return { table: table as GameTable, clock, told };
}

/** Sends the game a message from the player on chair 0. */
export const sendTo = (game: TableGame, sub: number, record: Parameters<typeof bytesOf>[0]) =>
  game.receive(0, new Packet(200, sub, bytesOf(record)));
