/*
 * Tests the time limits of Turns, and then what the games tell a client who looks at a running
 * hand. The first test steps a clock by hand around one question. The others start a hand with
 * playFor, let some seconds pass and compare the messages of show with those told before, or with
 * what another viewer gets.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '../../src/base/testing/random';
import { arcadeTable } from '../testing/arcadeTable';
import { bytesOf } from '../wire/packet';
import { games } from '.';
import type { GameKind } from './TableGame';
import { Turns } from './Turns';

test('a player who takes over again from the server gets more time, but once for each question', () => {
  const { table, clock } = arcadeTable([0], { random: () => 0.5 });
  const answered: number[] = [];
  const turns = new Turns(
    table,
    (chair) => answered.push(chair),
    () => false,
  );
  // After 9 of 10 seconds one is left, and taking over raises that to 5. Four seconds later one is
  // left again, but the second takeover adds nothing, so the question runs out. A new question
  // brings the right back.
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

const SMALLEST_HAND = 13;
const withHands = games.filter(({ neverEnds }) => !neverEnds);
/**
 * This game is tested a second time after 1 second, besides the 9 seconds that it shares with the
 * others.
 */
const [dice] = withHands.filter(({ kind }) => kind === 212);

/** The game, so many seconds after its first hand has begun. */
function playFor(seconds: number, { chairs, open }: GameKind) {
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
  return { game, told };
}

/** The vote covers the table while the clients' own clocks run on. */
test.each([...withHands.map((game) => ({ ...game, seconds: 9 })), { ...dice, seconds: 1 }])(
  'game $kind, after $seconds seconds: when the players have voted to go on, they are told the clock',
  ({ seconds, ...kind }) => {
    const { game, told } = playFor(seconds, kind);
    // Emptied in place, because the table goes on adding to this same array. What it holds
    // afterwards comes from goesOn alone.
    told.length = 0;
    game.goesOn?.();
    expect(told).not.toEqual([]);
    const { messages } = game.show({ chair: 0, isOnlooker: false, seesCards: true });
    expect(messages).toEqual(expect.arrayContaining(told));
  },
);

test.each(withHands)('game $kind: an onlooker is sent the cards of a hand only with leave', (kind) => {
  const { game } = playFor(9, kind);
  const sent = (seesCards: boolean) => {
    const { snapshot, messages } = game.show({ chair: 0, isOnlooker: true, seesCards });
    return [snapshot, ...messages.map(([, record]) => record)].flatMap((record) => [...bytesOf(record!)]);
  };
  const covered = sent(false);
  // Counts the bytes that differ at the same place in the two views. A card byte may happen to
  // equal its covered value, so the test asks for a minimum and not for an exact number.
  const hidden = sent(true).filter((byte, at) => byte !== covered[at]);
  expect(hidden.length).toBeGreaterThanOrEqual(SMALLEST_HAND);
});
