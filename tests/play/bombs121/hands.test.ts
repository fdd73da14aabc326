/*
 * Runs the common evenings with bombs for game 121 and watches a finished hand again with its real
 * scene. The kind carries the functions that translate ids, since this game numbers its messages
 * differently.
 */
import { expect, test } from 'vitest';
import { bombs121 } from '../../../server/games/bombs121';
import { scene } from '../../../src/Game121/GameScene121.prefab';
import { GameSceneGuanPai121 } from '../../../src/Game121/GameSceneGuanPai121';
import * as ids from '../../../src/Game121/logic/commonIds';
import * as records from '../../../src/Game121/logic/GameMessageGUANPAI';
import { rules121 } from '../../../src/Game121/logic/rules121';
import { playAndWatch, testEvenings } from '../bombs/evenings';
import type { Players } from '../bombs/tables';
import { isSeen } from '../support/TablePerson';
import { Person121 } from './Person121';

const players: Players = {
  game: bombs121,
  kind: { players: records.GAME_PLAYER, rules: rules121, records, ids },
  Person: Person121,
};

testEvenings({
  playersFor: () => players,
  pace: 2,
  moments: [
    ['with its first cards', 17],
    ['in the middle of the hand', 8],
    ['in the last tricks', 2],
  ],
  friends: [
    { pr: 2, biya: 0, fcd: 0, nof: 0, js: 4, df: 1, pwd: 0, feetype: 1 },
    { pr: 3, biya: 1, fcd: 2, nof: 1, js: 8, df: 5, pwd: 0, feetype: 2 },
    { pr: 3, biya: 0, fcd: 1, nof: 0, js: 4, df: 5, pwd: 0, feetype: 1 },
  ],
  // The rule pr is also the number of friends at the table, so two or three sit down.
  friendsBy: ({ pr }) => [players, pr],
});

test('a hand is watched again with open cards, up to the same result', () => {
  const { table, watcher, gold } = playAndWatch(players, 7, GameSceneGuanPai121, scene);
  const { cardMgr, m_pEndLayer } = watcher.scene;
  // The open hands of the other two views are checked; each has to show more than five cards.
  for (const view of [0, 2]) {
    expect(cardMgr.VerticalPanelNode[view]!.children.filter(isSeen).length).toBeGreaterThan(5);
  }
  // Long enough for the rest of the replay, after which the end layer has to be open.
  table.pass(200);
  expect(m_pEndLayer.node.active).toBe(true);
  // The scores are compared in their own order, without a view in between, so they have to be
  // listed by chair as the gold is.
  expect(m_pEndLayer.endPlayInfo.map(({ score }) => Number(score.text))).toEqual(gold);
  watcher.leave();
});
