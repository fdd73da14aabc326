/*
 * Plays the game of `bombs115` by touches, at gold tables and in a friends' room. The first gold
 * test takes a hint, cuts the line and lets `nextTouches` finish the hand; the other sizes of
 * table come from giving the server altered rules. The room test leaves its whole course to
 * `friendsEvening`.
 */
import { expect, test } from 'vitest';
import { bombs115 } from '../../server/games/bombs115';
import { friendsEvening, isAsked, nextTouches, ready, result, resultButtons } from './bombTable';
import type { Player } from './driver';
import { atTable, serverOfItsOwn } from './visits';

const game = 'Torvan过炸';

/** Waits until the hand is dealt and lies in piles. */
const holdsPiles = (player: Player) => player.shows('Canvas/cards/piles/card0');
const raised = (player: Player) =>
  player.page.evaluate(() => {
    const { children } = window.engineHook.nodeAt('Canvas/cards/piles');
    return children.filter(({ active, y }) => active && y > 0).length;
  });

test('a hand for gold is played by touches to its result and into the next, and a lost line changes nothing', async () => {
  const player = await atTable(game);
  await player.press('准备');
  await isAsked(player, 'out');
  await player.tap('Canvas/btnNode/hint');
  await player.pass();
  expect(await raised(player)).toBeGreaterThan(0);

  await player.cutLine();
  await player.sees('重新连接游戏成功');
  await isAsked(player, 'out');
  await holdsPiles(player);
  await player.play(nextTouches, result);
  await player.tap(`${resultButtons}/ButtonReady`);
  await holdsPiles(player);
});

test.each([3, 5])('a table of %i', async (players) => {
  // The spread copies the game and replaces `goldRules` in the copy, so the imported `bombs115`
  // stays as it is for other tests.
  const games = [{ ...bombs115, goldRules: () => ({ player: players }) }];
  const player = await atTable(game, await serverOfItsOwn({ games }));
  await player.sees(`${game}金币场,${players}人`);
  await player.press('准备');
  await holdsPiles(player);
  // With five players there is no result layer: the table waits for the next hand.
  const end = players < 5 ? `${resultButtons}/ButtonReady` : ready;
  await player.play(nextTouches, end);
  await player.tap(end);
  await holdsPiles(player);
});

// The first group has to be the room's number, since `friendsEvening` joins by it: a 7 and five
// more digits.
test('two friends open a room by its rules, play four hands, and read their bill', () =>
  friendsEvening(game, /好友场:2人,共4局\/第0局,房号(7\d{5}),底分1$/));
