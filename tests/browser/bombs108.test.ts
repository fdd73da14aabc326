/*
 * Plays game 108 in a browser, once by a single player at a gold table and once by two friends in
 * a room. The gold test answers the first questions by hand and cuts the line at each of them;
 * `nextTouches` then plays the hand out to `result108`. The room test passes the number read from
 * the owner's texts on to the friend, and both then go through the rounds side by side.
 */
import { expect, test } from 'vitest';
import { holdsCards, isAsked, nextTouches, ready, result108 } from './bombTable';
import type { Player } from './driver';
import { atTable, joinRoom, openRules, serverOfItsOwn, signedIn } from './visits';

const game = 'Torvan双剑';
const bill = 'Canvas/BillLayer';

/**
 * A card counts as raised when its node is active and its y is above 0.
 */
const raised = (player: Player) =>
  player.page.evaluate(() => {
    const { children } = window.engineHook.nodeAt('Canvas/cards/hand');
    return children.filter(({ active, y }) => active && y > 0).length;
  });

test('a hand for gold is played by touches into the next one, and a lost line changes nothing', async () => {
  const player = await atTable(game);
  const cutAndComeBack = async () => {
    await player.cutLine();
    await player.sees('重新连接游戏成功');
    await holdsCards(player);
  };
  await player.press('准备');

  await isAsked(player, 'nowrap');
  await cutAndComeBack();
  await isAsked(player, 'nowrap');
  await player.tap('Canvas/btnNode/nowrap');

  await isAsked(player, 'out');
  await player.tap('Canvas/btnNode/hint');
  await cutAndComeBack();
  await isAsked(player, 'out');
  await player.tap('Canvas/btnNode/hint');
  await player.pass();
  expect(await raised(player)).toBeGreaterThan(0);

  await player.play(nextTouches, result108);
  await player.tap(ready);
  await holdsCards(player);
});

test('friends open a room by its rules, play four hands, and read their bill', async () => {
  const server = await serverOfItsOwn();
  const players = await Promise.all([signedIn(server, 'test01'), signedIn(server, 'test02')]);
  const [owner, friend] = players;
  await openRules(owner, game);
  for (const choice of ['26张', '霸王', '创建房间']) await owner.press(choice);
  // From `4局 积分 26张 霸王/第0局,房号312345` the group takes 312345, by which the friend joins.
  const rules = /^4局 积分 26张 霸王\/第0局,房号(3\d{5})$/;
  await owner.sees(rules);
  const [, number] = (await owner.texts()).map((text) => rules.exec(text)).find(Boolean)!;
  await joinRoom(friend, number);
  await friend.sees(rules);
  for (let round = 1; round <= 4; round++) {
    for (const player of players) await player.tap(ready);
    await owner.sees(`第${round}局`);
    const end = round === 4 ? bill : result108;
    // Both play at once, since neither hand comes to its end without the other's turns.
    await Promise.all(players.map((player) => player.play(nextTouches, end)));
  }
  for (const player of players) {
    await player.sees(game);
    await player.press('返回大厅', bill);
    await player.isIn('LobbyScene');
  }
});
