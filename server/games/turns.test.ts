import { expect, test } from 'vitest';
import { seededRandom } from '../../src/base/testing/random';
import { arcadeTable } from '../testing/arcadeTable';
import { games } from '.';
import { Turns } from './Turns';

test('a player who takes over again from the server gets more time, but once for each question', () => {
  const { table, clock } = arcadeTable([0], { random: () => 0.5 });
  const answered: number[] = [];
  const turns = new Turns(
    table,
    (chair) => answered.push(chair),
    () => false,
  );
  turns.ask(0, 10);
  clock.step(9);
  turns.takeOver(0);
  expect(turns.secondsLeft(0)).toBe(5);
  clock.step(4);
  turns.takeOver(0);
  expect(turns.secondsLeft(0)).toBe(1);
  clock.step(1);
  expect(answered).toEqual([0]);
  turns.ask(0, 2);
  turns.takeOver(0);
  expect(turns.secondsLeft(0)).toBe(5);
});

const withHands = games.filter(({ neverEnds }) => !neverEnds);
const [dice] = withHands.filter(({ kind }) => kind === 212);

/** The vote covers the table while the clients' own clocks run on. */
test.each([...withHands.map((game) => ({ ...game, seconds: 9 })), { ...dice, seconds: 1 }])(
  'game $kind, after $seconds seconds: when the players have voted to go on, they are told the clock',
  ({ chairs, open, seconds }) => {
    const { table, clock, told } = arcadeTable(Array<number>(chairs).fill(0), {
      rules: { js: 4, df: 1, feetype: 1 },
      isFriendTable: true,
      description: '',
      isPlaying: () => true,
      isAbsent: () => false,
      random: seededRandom(7),
      tellReplay() {},
    });
    const game = open(table);
    game.startHand();
    clock.step(seconds);
    told.length = 0;
    game.goesOn?.();
    expect(told).not.toEqual([]);
    const { messages } = game.show({ chair: 0, isOnlooker: false, seesCards: true });
    expect(messages).toEqual(expect.arrayContaining(told));
  },
);
