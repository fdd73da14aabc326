/*
 * Runs the common evenings with bombs for game 115, whose number of players varies, and watches
 * hands of two and of four again. Each table is made by tableOf for the number that a test needs.
 */
import { expect, test } from 'vitest';
import { bombs115 } from '../../../server/games/bombs115';
import { GameScene115 } from '../../../src/Game115/GameScene115';
import { scene } from '../../../src/Game115/GameScene115.prefab';
import { playAndWatch, testEvenings } from '../bombs/evenings';
import type { Players } from '../bombs/tables';
import { Person115 } from './Person115';
import { somePlayers } from './somePlayers';

/**
 * The number goes to the server's rules and to the players alike; the two have to agree, or chairs
 * would stay empty or be missing.
 */
const tableOf = (players: number): Players => ({
  game: { ...bombs115, goldRules: () => ({ player: players }) },
  kind: somePlayers(players),
  Person: Person115,
});

// The seed picks the size of the table: 4 gives two players, 7 gives five.
testEvenings({
  // Two to five players.
  playersFor: (seed) => tableOf(2 + (seed % 4)),
  pace: 5,
  moments: [
    ['with its first cards raised', 54],
    ['in the middle of the hand', 25],
    ['in the last tricks', 3],
  ],
  friends: [
    { player: 2, js: 4, df: 1, pwd: 7, feetype: 1 },
    { player: 3, js: 8, df: 5, pwd: 7, feetype: 2 },
    { player: 4, js: 4, df: 2, pwd: 7, feetype: 1 },
  ],
  friendsBy: ({ player }) => [tableOf(player)],
});

test.each([2, 4])('a hand of %i is watched again, up to the same result', (count) => {
  const { table, watcher, gold } = playAndWatch(tableOf(count), 7, GameScene115, scene);
  // The watcher must hold cards at first, which shows that the end layer below comes from the
  // replay.
  expect(watcher.scene.cardMgr.getSelfCardNum()).toBeGreaterThan(0);
  table.pass(400);
  const { m_pEndLayer, chairs } = watcher.scene;
  expect(m_pEndLayer.node.active).toBe(true);
  expect(chairs.map((chair) => Number(m_pEndLayer.endPlayInfo[chair].score.text))).toEqual(gold);
  watcher.leave();
});
