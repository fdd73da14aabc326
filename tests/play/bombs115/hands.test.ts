import { expect, test, vi } from 'vitest';
import { bombs115 } from '../../../server/games/bombs115';
import { GameScene115 } from '../../../src/Game115/GameScene115';
import { scene } from '../../../src/Game115/GameScene115.prefab';
import {
  BombTable,
  type Players,
  playEvening,
  playOverLostLine,
  playToBill,
  sceneComesBack,
  seeds,
} from '../bombs/tables';
import { ReplayWatcher } from '../support/ReplayWatcher';
import { Person115 } from './Person115';
import { somePlayers } from './somePlayers';

// A whole evening takes its time on a busy machine.
vi.setConfig({ testTimeout: 60_000 });

const tableOf = (players: number): Players => ({
  game: { ...bombs115, goldRules: () => ({ player: players }) },
  kind: somePlayers(players),
  Person: Person115,
});
/** Two to five. */
const tableFor = (seed: number) => tableOf(2 + (seed % 4));

test.each(seeds(20))('evening %i: ten hands against the clock', (seed) => playEvening(tableFor(seed), seed));

test('a lost line: everything is in its place when the player is back', () => {
  for (const seed of seeds(25)) playOverLostLine(tableFor(seed), seed, 5 * seed);
});

test.each([
  ['with its first cards raised', 54],
  ['in the middle of the hand', 25],
  ['in the last tricks', 3],
])('the scene comes back by itself, %s', (_, cards) => {
  for (const seed of seeds(8)) sceneComesBack(tableFor(seed), seed, cards);
});

test.each([
  { player: 2, js: 4, df: 1, pwd: 7, feetype: 1 },
  { player: 3, js: 8, df: 5, pwd: 7, feetype: 2 },
  { player: 4, js: 4, df: 2, pwd: 7, feetype: 1 },
])('friends play their rounds, and the bill adds up: %o', (rules) =>
  playToBill(tableOf(rules.player), rules),
);

test.each([2, 4])('a hand of %i is watched again, up to the same result', (count) => {
  const table = new BombTable(tableOf(count), 7);
  table.sitDown(count);
  table.playHand(() => {});
  const { end } = table.seats[0].player;
  table.close();
  const watcher = table.join(
    (connect, _port, userId) =>
      new ReplayWatcher(GameScene115, scene, table.lastRound(userId), connect, userId),
  );
  table.pass(2);
  expect(watcher.scene.cardMgr.getSelfCardNum()).toBeGreaterThan(0);
  table.pass(400);
  const { m_pEndLayer, chairs } = watcher.scene;
  expect(m_pEndLayer.node.active).toBe(true);
  expect(chairs.map((chair) => Number(m_pEndLayer.endPlayInfo[chair].score.text))).toEqual(
    end!._int_gold.slice(0, count),
  );
  watcher.leave();
});
