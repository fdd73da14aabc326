/*
 * Plays a gold hand with a raised card, a lost line and a spell under the server's control, and
 * then a room for two friends. After each disturbance the gold test waits for the player's turn
 * again before it goes on, and `nextTouches` ends the hand.
 */
import { test } from 'vitest';
import { friendsEvening, isAsked, nextTouches, resultButtons } from './bombTable';
import type { Player } from './driver';
import { holdsCards } from './landlordTable';
import { atTable } from './visits';

const game = 'Torvan关牌';
const trustee = 'Canvas/ButtonCancelTuoGuan';

/** Taps the last card of the hand, and waits until it is raised. */
async function raiseLast(player: Player) {
  const card = 'Canvas/pokerui/hand/card16';
  await player.shows(card);
  const { x, y } = await player.page.evaluate((card) => window.engineHook.place(card), card);
  await player.page.touchscreen.tap(x, y);
  const isRaised = (card: string) => {
    const { y, height } = window.engineHook.nodeAt(card);
    // At height 180 a raised card stands at y 30, and a y between 29 and 31 passes, so the wait
    // ends when the card has all but reached its place.
    return Math.abs(y - height / 6) < 1;
  };
  await player.until('a raised card', isRaised, card);
}

test('a hand for gold: a lost line, the server takes over and gives back, the result, and the next hand', async () => {
  const player = await atTable(game);
  await player.press('准备');
  await isAsked(player, 'out');
  await raiseLast(player);

  await player.cutLine();
  await player.sees('重新连接游戏成功');
  await isAsked(player, 'out');
  await holdsCards(player);

  await player.tap('Canvas/ToolbarLayer/ButtonToolbar/button');
  await player.tap('Canvas/ToolbarLayer/bar/ButtonRobot/button');
  await player.shows(trustee);
  // This button is there while the server plays; touching it gives the turn back.
  await player.tap(trustee);
  await isAsked(player, 'out');

  await player.play(nextTouches, `${resultButtons}/ButtonReady`);
  await player.tap(`${resultButtons}/ButtonReady`);
  await holdsCards(player);
});

test('two friends open a room by its rules, play four hands, and read their bill', () =>
  friendsEvening(game, /2人 有大必压 黑桃3先出 赢家先出\/第0局,房号(0\d{5})$/));
