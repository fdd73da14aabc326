/*
 * Plays hands of the trump game from start to end and compares what the players know with the
 * server's table along the way. A test opens a table from a seed, lets the player with the scene
 * join first if it needs one, seats the headless players and then plays. The cases add lost and
 * slow lines, rounds among friends and replays. Closing a table has to leave no timers and no
 * tables behind.
 */
import { expect, test } from 'vitest';
import { trump119 } from '../../../server/games/trump';
import type { Trump } from '../../../server/games/trump/Trump';
import { Label } from '../../../src/engine';
import { GAME_STATUS_OUTCARD } from '../../../src/Game119/common/GameDef119';
import { GameScene119 } from '../../../src/Game119/GameScene119';
import { scene } from '../../../src/Game119/GameScene119.prefab';
import { PlayTable } from '../support/PlayTable';
import { isSeen } from '../support/TablePerson';
import { watchAgain } from '../support/watchAgain';
import { expectSameTable, type TableView } from './sameTable';
import { TrumpPerson } from './TrumpPerson';
import { TrumpPlayer } from './TrumpPlayer';

const openTable = (seed: number) =>
  new PlayTable(trump119, seed, (chair, random) => new TrumpPlayer(chair, random));
type Table = ReturnType<typeof openTable>;

/** A player with the real scene. Call it before the others sit down. */
const joinByScreen = (table: Table) => table.join((door) => new TrumpPerson(table.random, door));

/**
 * The player with the scene is passed as an extra view, beside the headless players in the seats.
 */
const compare = (table: Table, ...views: TableView[]) => {
  for (const view of [...table.seats.map(({ player }) => player), ...views]) {
    expectSameTable(table.serverGame as Trump, view);
  }
};
const nothingLeft = { timers: 0, tables: 0 };
const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0);

test.each(Array.from({ length: 20 }, (_, i) => i + 1))('evening %i: ten hands on the screen', (seed) => {
  const table = openTable(seed);
  const screen = joinByScreen(table);
  // Seeds 1, 2, 3 and 4 seat 1, 2, 3 and 0 headless players, and so on in turn.
  table.sitDown(seed % 4);
  for (let round = 0; round < 10; round++) {
    table.playHand(() => compare(table, screen));
    // What some win the others lose, so the gold sums to zero, and the finish leaves no cards in
    // hand.
    for (const { player } of table.seats) expect([sum(player.end!._int_gold), player.hand]).toEqual([0, []]);
  }
  expect(table.close()).toEqual(nothingLeft);
});

const phases = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/**
 * Plays until the hand has reached the phase; in the play of the tricks, some steps further for larger seeds.
 */
function playUntil(table: Table, phase: number, seed: number) {
  table.startHand();
  // Also stops when the hand ends without reaching the phase.
  while (table.isPlaying && table.serverGame.status !== phase) table.step();
  // Seed 2 goes up to 34 steps further into the tricks. That can run past the phase, so the status
  // is checked once more for the result.
  for (let step = 0; phase === GAME_STATUS_OUTCARD && step < 17 * seed; step++) table.step();
  return table.serverGame.status === phase;
}

test('fines and the result show the new gold of all players', () => {
  const table = openTable(1);
  const screen = joinByScreen(table);
  table.sitDown(3);
  table.playHand(() =>
    expect(screen.purses).toEqual(screen.purses.map((_, chair) => table.table.play.purse(chair))),
  );
  // Makes sure that this seed brings fines at all; without them the comparison above would show
  // less than the title says.
  expect(table.seats[0].player.fines).not.toEqual([0, 0, 0, 0]);
  expect(table.close()).toEqual(nothingLeft);
});

test.each([1, 2, 3])(
  'who lets the server play, plays a card on a slow line, and takes the turn back has that card again (%i)',
  (seed) => {
    const table = openTable(seed);
    const screen = joinByScreen(table);
    table.sitDown(3);
    expect(playUntil(table, GAME_STATUS_OUTCARD, seed)).toBe(true);
    while (!screen.mayAct) table.step();
    const { hand } = screen;
    const { scene: felt } = screen as unknown as { scene: GameScene119 };
    // The delay keeps the server's answer under way, so the move below still starts from a scene
    // that has its turn.
    table.network.delay = 0.2;
    felt.ActionTuoGuan();
    screen.move();
    // The card leaves the hand on the screen at once, before the server has answered.
    expect(screen.hand.length).toBeLessThan(hand.length);
    const cover = felt.child('Image_TrustBg');
    while (!isSeen(cover)) table.pass(0.05);
    felt.OnClickEvent(null, '取消托管');
    while (isSeen(cover)) table.pass(0.05);
    table.pass(0.05);
    // The same cards as before the move are back, and the turn is open again.
    expect([screen.hand, screen.mayAct]).toEqual([hand, true]);
    // The line is quick again before the rest is compared step by step.
    table.network.delay = 0;
    table.playOn(() => compare(table, screen));
    expect(table.close()).toEqual(nothingLeft);
  },
);

test.each(phases)('a line lost in phase %i: everything is in its place when the player is back', (phase) => {
  // Not every hand reaches every phase, so seeds are tried until three lines have been lost in it.
  // Tables that miss the phase are only closed.
  for (let seed = 1, losses = 0; losses < 3; seed++) {
    const table = openTable(seed);
    table.sitDown(4);
    if (playUntil(table, phase, seed)) {
      losses++;
      const [seat] = table.seats;
      table.drop(seat);
      table.comeBack(seat, true);
      compare(table);
      table.playOn(() => compare(table));
    }
    expect(table.close()).toEqual(nothingLeft);
  }
});

test.each(phases)('a line lost in phase %i: the scene comes back by itself', (phase) => {
  for (let seed = 1, losses = 0; losses < 2; seed++) {
    const table = openTable(seed);
    const screen = joinByScreen(table);
    table.sitDown(3);
    if (playUntil(table, phase, seed)) {
      losses++;
      // Taken before the loss: the comparison with the server shows that the view is right, this
      // one that it has not changed.
      const before = look(screen);
      screen.loseLine();
      table.pass(0.1);
      compare(table, screen);
      expect(look(screen)).toEqual(before);
      table.playOn(() => compare(table, screen));
    }
    expect(table.close()).toEqual(nothingLeft);
  }
});

/** What has to be the same after the player has come back. */
const look = ({ status, called, marks, caught, plays }: TableView) => ({
  status,
  called,
  marks,
  caught,
  plays,
});

test.each<{ js: number; [key: string]: number }>([
  { js: 4, feetype: 1, pwd: 9 },
  { js: 8, feetype: 2, df: 2, pwd: 9 },
])('friends play their rounds, and the bill adds up: %o', (rules) => {
  const table = openTable(5);
  table.openFriendTable(4, rules);
  const totals = [0, 0, 0, 0];
  const [{ player }] = table.seats;
  for (let round = 0; round < rules.js; round++) {
    // The bill must not come before the last round is over.
    expect(player.bill).toBeUndefined();
    table.playHand(() => compare(table));
    // Fines are not part of the final gold and are reset when the next hand starts, so both are
    // added after each round.
    for (const chair of totals.keys()) totals[chair] += player.end!._int_gold[chair] + player.fines[chair];
  }
  expect(player.bill!.nWinLose).toEqual(totals);
  expect(table.close()).toEqual(nothingLeft);
});

test.each([1, 2])('a hand can be watched again with open cards, up to the same result (%i)', (seed) => {
  const table = openTable(seed);
  table.sitDown(4);
  table.playHand(() => {});
  const { caught } = table.seats[0].player;
  // This closes the table itself, so the test ends with the watcher leaving.
  const watcher = watchAgain(table, GameScene119, scene);
  table.pass(2);
  const { m_pCardLayer: layer, m_pImageChoseZhuBg, m_pActionPanel, m_pAskPanel } = watcher.scene;
  expect(layer.handNode.map(isSeen)).toEqual([true, true, true, true]);
  for (let second = 0; second < 60; second++) {
    table.pass(1);
    // Somebody who only watches is never asked to call, answer or play.
    expect([m_pImageChoseZhuBg, m_pActionPanel, m_pAskPanel].filter(isSeen)).toEqual([]);
  }
  expect(isSeen(watcher.scene.child('BaseCardPanel'))).toBe(true);
  // At the end the open hands are gone and the base cards are shown.
  expect(layer.handNode.map(isSeen)).toEqual([false, false, false, false]);
  expect(watcher.scene.part(Label, 'Image_score_bg/BitmapFontLabel_zhua_fen').text).toBe(String(caught));
  watcher.leave();
});
