import type { GameMessage, GameTable, TableGame } from '../games/TableGame';
import { bytesOf, Packet } from '../wire/packet';
import { StepClock } from './StepClock';

const BASE = 10;

/**
 * What an arcade game has of its table, with somebody on chair 0. Time passes when the test says so, and all that the
 * game tells is kept.
 */
export function arcadeTable(purses: number[], own: Partial<GameTable>) {
  const clock = new StepClock();
  const told: GameMessage[] = [];
  const table: Partial<GameTable> = {
    chairs: purses.length,
    rules: { js: 0, df: BASE, feetype: 2 },
    now: () => clock.now(),
    after: (seconds, act) => clock.after(seconds, act),
    purse: (chair) => purses[chair]!,
    book: (points) =>
      points.map((point, chair) => {
        purses[chair]! += point * BASE;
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

/** The person on chair 0 sends the game a message. */
export const sendTo = (game: TableGame, sub: number, record: Parameters<typeof bytesOf>[0]) =>
  game.receive(0, new Packet(200, sub, bytesOf(record)));
