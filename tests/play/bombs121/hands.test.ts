import { expect, test, vi } from 'vitest';
import { bombs121 } from '../../../server/games/bombs121';
import { scene } from '../../../src/Game121/GameScene121.prefab';
import { GameSceneGuanPai121 } from '../../../src/Game121/GameSceneGuanPai121';
import * as ids from '../../../src/Game121/logic/commonIds';
import * as records from '../../../src/Game121/logic/GameMessageGUANPAI';
import { rules121 } from '../../../src/Game121/logic/rules121';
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
import { isSeen } from '../support/TablePerson';
import { Person121 } from './Person121';

// A whole evening takes its time on a busy machine.
vi.setConfig({ testTimeout: 60_000 });

const players: Players = {
  game: bombs121,
  kind: { players: records.GAME_PLAYER, rules: rules121, records, ids },
  Person: Person121,
};

test.each(seeds(20))('evening %i: ten hands against the clock', (seed) => playEvening(players, seed));

test('a lost line: everything is in its place when the player is back', () => {
  for (const seed of seeds(25)) playOverLostLine(players, seed, 2 * seed);
});

test.each([17, 8, 2])('the scene comes back by itself when somebody has %i cards', (cards) => {
  for (const seed of seeds(8)) sceneComesBack(players, seed, cards);
});

test.each([
  { pr: 2, biya: 0, fcd: 0, nof: 0, js: 4, df: 1, pwd: 0, feetype: 1 },
  { pr: 3, biya: 1, fcd: 2, nof: 1, js: 8, df: 5, pwd: 0, feetype: 2 },
  { pr: 3, biya: 0, fcd: 1, nof: 0, js: 4, df: 5, pwd: 0, feetype: 1 },
])('friends play their rounds, and the bill adds up: %o', (rules) => playToBill(players, rules, rules.pr));

test('a hand is watched again with open cards, up to the same result', () => {
  const table = new BombTable(players, 7);
  table.sitDown(3);
  table.playHand(() => {});
  const { end } = table.seats[0].player;
  table.close();
  const watcher = table.join(
    (connect, _port, userId) =>
      new ReplayWatcher(GameSceneGuanPai121, scene, table.lastRound(userId), connect, userId),
  );
  table.pass(2);
  const { cardMgr, m_pEndLayer } = watcher.scene;
  for (const view of [0, 2]) {
    expect(cardMgr.VerticalPanelNode[view]!.children.filter(isSeen).length).toBeGreaterThan(5);
  }
  table.pass(200);
  expect(m_pEndLayer.node.active).toBe(true);
  expect(m_pEndLayer.endPlayInfo.map(({ score }) => Number(score.text))).toEqual(end!._int_gold);
  watcher.leave();
});
