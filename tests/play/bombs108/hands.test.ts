import { expect, test, vi } from 'vitest';
import { bombs108 } from '../../../server/games/bombs108';
import { DigitLabel } from '../../../src/engine';
import { GameScene108 } from '../../../src/Game108/GameScene108';
import { scene } from '../../../src/Game108/GameScene108.prefab';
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
import { fourPlayers } from './fourPlayers';
import { Person108 } from './Person108';

// A whole evening takes its time on a busy machine.
vi.setConfig({ testTimeout: 60_000 });

const players: Players = { game: bombs108, kind: fourPlayers, Person: Person108 };

test.each(seeds(20))('evening %i: ten hands against the clock', (seed) => playEvening(players, seed));

test('a lost line: everything is in its place when the player is back, in wrapping and in play', () => {
  for (const seed of seeds(25)) playOverLostLine(players, seed, 3 * seed);
});

test.each<[moment: string, cards: number]>([
  ['while players are asked whether they play alone', 27],
  ['in the middle of the hand', 15],
  ['in the last tricks', 2],
])('the scene comes back by itself, %s', (_, cards) => {
  for (const seed of seeds(8)) sceneComesBack(players, seed, cards);
});

test('a hand is watched again: everybody shows their cards, and it ends as it did', () => {
  const table = new BombTable(players, 3);
  table.sitDown(4);
  table.playHand(() => {});
  const { _int_gold: gold } = table.seats[0].player.end!;
  table.close();
  const watcher = table.join(
    (connect, _port, userId) =>
      new ReplayWatcher(GameScene108, scene, table.lastRound(userId), connect, userId),
  );
  table.pass(2);
  const { cardMgr, players: seats } = watcher.scene;
  const hands = [cardMgr.handNode0, cardMgr.handNode1, cardMgr.selfHandNode, cardMgr.handNode3];
  expect(Math.min(...hands.map((hand) => hand.children.filter(isSeen).length))).toBeGreaterThan(20);
  const figures: unknown[] = [];
  for (let second = 0; second < 120 && figures.length === 0; second++) {
    table.pass(1);
    if (!isSeen(watcher.scene.m_pImgResultFlag.node)) continue;
    const { m_pBMFontWin, m_pBMFontLose, data } = watcher.scene;
    for (const [chair, amount] of gold.entries()) {
      const view = data.GetDirectionFromChair(chair);
      figures.push((amount > 0 ? m_pBMFontWin : m_pBMFontLose)[view].getComponent(DigitLabel)!.text);
    }
  }
  expect(figures).toEqual(gold.map((amount) => (amount > 0 ? `+${amount}` : String(amount))));
  expect(seats.filter(({ m_pHeadNode }) => isSeen(m_pHeadNode.m_pImgRank)).length).toBeGreaterThan(1);
  watcher.leave();
});

test.each([
  { bwa: 0, jl: 0, js: 4, zs: 0, df: 1, pwd: 3, feetype: 1 },
  { bwa: 1, jl: 1, js: 8, zs: 1, df: 5, pwd: 3, feetype: 2 },
])('friends play their rounds, and the bill adds up: %o', (rules) => playToBill(players, rules));
