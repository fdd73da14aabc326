import { expect, test } from 'vitest';
import type { ComponentClass, NodeData } from '../../../src/engine';
import type { TableScene } from '../../../src/table/TableScene';
import { waitTooLong } from '../support/waitTooLong';
import { watchAgain } from '../support/watchAgain';
import {
  BombTable,
  type Players,
  playEvening,
  playOverLostLine,
  playToBill,
  sceneComesBack,
  seeds,
} from './tables';

interface Evenings<Rules> {
  /** The players of an evening; some games can have different numbers of them. */
  playersFor(seed: number): Players;
  /** The line is lost after `pace` steps times the seed. */
  pace: number;
  /** Moments at which the real scene loses its line: when a player has so few cards left. */
  moments: readonly (readonly [moment: string, cards: number])[];
  /** Rules of friend tables, and the players for them. */
  friends: readonly Rules[];
  friendsBy(rules: Rules): readonly [players: Players, count?: number];
}

/** Tests for all games of bombs, against the practice server. */
export function testEvenings<Rules extends Record<string, number> & { js: number }>({
  playersFor,
  pace,
  moments,
  friends,
  friendsBy,
}: Evenings<Rules>) {
  test.each(seeds(20))('evening %i: ten hands against the clock', (seed) =>
    playEvening(playersFor(seed), seed),
  );

  test('a lost line: everything is in its place when the player is back', () => {
    for (const seed of seeds(25)) playOverLostLine(playersFor(seed), seed, pace * seed);
  });

  test.each(moments)('the scene comes back by itself, %s', (_, cards) => {
    for (const seed of seeds(8)) sceneComesBack(playersFor(seed), seed, cards);
  });

  test('a player who is away when the hand ends finds the seat again, and plays the next one', () => {
    const table = new BombTable(playersFor(2), 2);
    const screen = table.joinByScreen();
    table.startHand();
    table.network.isDown = true;
    screen.loseLine();
    while (table.isPlaying) table.pass(1);
    table.pass(5);
    table.network.isDown = false;
    table.pass(5);
    table.playHand(() => table.compare(screen));
    table.expectNothingLeft();
  });

  test('a line that is lost after a hand leaves its result on the table, and the seat the player’s', () => {
    const table = new BombTable(playersFor(2), 2);
    const screen = table.joinByScreen();
    table.playHand(() => {});
    const { chair } = screen;
    screen.loseLine();
    table.pass(5);
    expect([screen.seesLastHand, screen.chair]).toEqual([true, chair]);
    table.playHand(() => table.compare(screen));
    table.expectNothingLeft();
  });

  test('a player who does not get ready in time for the next hand is sent away, and reads why', () => {
    const table = new BombTable(playersFor(1), 1);
    table.joinByScreen();
    waitTooLong(table);
  });

  test.each(friends)('friends play their rounds, and the bill adds up: %o', (rules) => {
    const [players, count] = friendsBy(rules);
    playToBill(players, rules, count);
  });
}

/** Plays a hand and opens its replay. `gold` is the result of the hand. */
export function playAndWatch<Scene extends TableScene>(
  players: Players,
  seed: number,
  type: ComponentClass<Scene>,
  scene: NodeData,
) {
  const table = new BombTable(players, seed);
  const { players: count } = players.kind;
  table.sitDown(count);
  table.playHand(() => {});
  const gold = table.seats[0].player.end!._int_gold.slice(0, count);
  const watcher = watchAgain(table, type, scene);
  table.pass(2);
  return { table, watcher, gold };
}
