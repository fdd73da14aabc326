/*
 * Runs the common evenings with bombs for game 108, with four players and its real scene, and then
 * watches a finished hand again. The same players serve for both.
 */
import { expect, test } from 'vitest';
import { bombs108 } from '../../../server/games/bombs108';
import { DigitLabel } from '../../../src/engine';
import { GameScene108 } from '../../../src/Game108/GameScene108';
import { scene } from '../../../src/Game108/GameScene108.prefab';
import { playAndWatch, testEvenings } from '../bombs/evenings';
import type { Players } from '../bombs/tables';
import { isSeen } from '../support/TablePerson';
import { fourPlayers } from './fourPlayers';
import { Person108 } from './Person108';

const players: Players = { game: bombs108, kind: fourPlayers, Person: Person108 };

testEvenings({
  playersFor: () => players,
  pace: 3,
  moments: [
    ['while players are asked whether they play alone', 27],
    ['in the middle of the hand', 15],
    ['in the last tricks', 2],
  ],
  friends: [
    { bwa: 0, jl: 0, js: 4, zs: 0, df: 1, pwd: 3, feetype: 1 },
    { bwa: 1, jl: 1, js: 8, zs: 1, df: 5, pwd: 3, feetype: 2 },
  ],
  // The rules of friends leave the number of players alone, so each set gets the same players.
  friendsBy: () => [players],
});

test('a hand can be watched again with open cards, up to the same result', () => {
  const { table, watcher, gold } = playAndWatch(players, 3, GameScene108, scene);
  const { cardMgr, players: seats } = watcher.scene;
  // The own hand takes the place between handNode1 and handNode3.
  const hands = [cardMgr.handNode0, cardMgr.handNode1, cardMgr.selfHandNode, cardMgr.handNode3];
  // The smallest of the four counts is checked, so each hand has to lie open with more than 20
  // cards.
  expect(Math.min(...hands.map((hand) => hand.children.filter(isSeen).length))).toBeGreaterThan(20);
  const figures: unknown[] = [];
  // Looks once a second and stops at the first result. If none appears within 120 seconds, the
  // list stays empty and the comparison below fails.
  for (let second = 0; second < 120 && figures.length === 0; second++) {
    table.pass(1);
    if (!isSeen(watcher.scene.m_pImgResultFlag.node)) continue;
    const { m_pBMFontWin, m_pBMFontLose, data } = watcher.scene;
    for (const [chair, amount] of gold.entries()) {
      // The gold is listed by chair but the labels by view, so each chair is translated first.
      const view = data.GetDirectionFromChair(chair);
      figures.push((amount > 0 ? m_pBMFontWin : m_pBMFontLose)[view].getComponent(DigitLabel)!.text);
    }
  }
  // A win is written with its sign and a loss brings its own: 30 becomes "+30" and -30 becomes
  // "-30". Zero stays "0", on the label for losses.
  expect(figures).toEqual(gold.map((amount) => (amount > 0 ? `+${amount}` : String(amount))));
  expect(seats.filter(({ m_pHeadNode }) => isSeen(m_pHeadNode.m_pImgRank)).length).toBeGreaterThan(1);
  watcher.leave();
});
