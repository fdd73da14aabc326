import { expect, test, vi } from 'vitest';
import type { BombGame } from '../../../server/games/bombs/BombGame';
import { bombs108 } from '../../../server/games/bombs108';
import { DigitLabel } from '../../../src/engine';
import { GameScene108 } from '../../../src/Game108/GameScene108';
import { scene } from '../../../src/Game108/GameScene108.prefab';
import { BombPlayer } from '../bombs/BombPlayer';
import { compare, nothingLeft, seeds } from '../bombs/evening';
import { PlayTable } from '../support/PlayTable';
import { ReplayWatcher } from '../support/ReplayWatcher';
import { isSeen } from '../support/TablePerson';
import { fourPlayers } from './fourPlayers';
import { Person108 } from './Person108';

// A whole evening takes its time on a busy machine.
vi.setConfig({ testTimeout: 60_000 });

const openTable = (seed: number) =>
  new PlayTable(bombs108, seed, (chair, random) => new BombPlayer(fourPlayers, chair, random));
type Table = ReturnType<typeof openTable>;
const joinByScreen = (table: Table) =>
  table.join(
    (connect, port, userId) => new Person108(table.random, { kind: bombs108.kind, connect, port, userId }),
  );

test.each(seeds(20))('evening %i: ten hands against the clock', (seed) => {
  const table = openTable(seed);
  const screen = joinByScreen(table);
  table.sitDown(seed % 4);
  for (let round = 0; round < 10; round++) table.playHand(() => compare(table, screen));
  expect(table.close()).toEqual(nothingLeft);
});

test('a lost line: everything is in its place when the player is back, in wrapping and in play', () => {
  for (const seed of seeds(25)) {
    const table = openTable(seed);
    table.sitDown(4);
    table.startHand();
    for (let step = 0; step < 3 * seed; step++) table.step();
    const [seat] = table.seats;
    table.drop(seat);
    // After ten seconds the server plays in the player's place.
    table.pass(seed % 2 ? 3 : 12);
    if (table.isPlaying) {
      table.comeBack(seat, seed % 3 > 0);
      compare(table);
      table.playOn(() => compare(table));
    }
    expect(table.close()).toEqual(nothingLeft);
  }
});

/** Cards of whoever has the fewest. */
const fewest = (table: Table) =>
  Math.min(...(table.serverGame as BombGame).hand!.hands.cards.map((hand) => hand.length));

test.each<[moment: string, cards: number]>([
  ['while players are asked whether they play alone', 27],
  ['in the middle of the hand', 15],
  ['in the last tricks', 2],
])('the scene comes back by itself, %s', (_, cards) => {
  for (const seed of seeds(8)) {
    const table = openTable(seed);
    const screen = joinByScreen(table);
    table.sitDown(3);
    table.startHand();
    for (let step = 0; step < seed % 4; step++) table.step();
    while (table.isPlaying && fewest(table) > cards) table.step();
    screen.loseLine();
    table.pass(1);
    if (table.isPlaying) compare(table, screen);
    table.playOn(() => compare(table, screen));
    expect(table.close()).toEqual(nothingLeft);
  }
});

test('a hand is watched again: everybody shows their cards, and it ends as it did', () => {
  const table = openTable(3);
  table.sitDown(4);
  table.playHand(() => {});
  const { _int_gold: gold } = table.seats[0].player.end!;
  table.close();
  const watcher = table.join(
    (connect, _port, userId) =>
      new ReplayWatcher(GameScene108, scene, table.lastRound(userId), connect, userId),
  );
  table.pass(2);
  const { cardMgr, players } = watcher.scene;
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
  expect(players.filter(({ m_pHeadNode }) => isSeen(m_pHeadNode.m_pImgRank)).length).toBeGreaterThan(1);
  watcher.leave();
});

test.each([
  { bwa: 0, jl: 0, js: 4, zs: 0, df: 1, pwd: 3, feetype: 1 },
  { bwa: 1, jl: 1, js: 8, zs: 1, df: 5, pwd: 3, feetype: 2 },
])('friends play their rounds, and the bill adds up: %o', (rules) => {
  const table = openTable(5);
  table.openFriendTable(4, rules);
  const totals = [0, 0, 0, 0];
  const [{ player }] = table.seats;
  for (let round = 0; round < rules.js; round++) {
    expect(player.bill).toBeUndefined();
    table.playHand(() => compare(table));
    for (const [chair, score] of player.end!._int_gold.entries()) totals[chair] += score;
  }
  expect(player.bill!.nWinLose).toEqual(totals);
  expect(table.close()).toEqual(nothingLeft);
});
