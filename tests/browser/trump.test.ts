/*
 * Plays hands of GameScene119 in the browser, each test against a server of its own. Time on that
 * server and on all its open pages moves by `server.beat` whenever a player waits, so a larger
 * beat shortens long stretches of play. The first test lets `nextTouches` choose the moves; the
 * second leaves them to the server and only gets both players ready for each round.
 */
import { expect, test } from 'vitest';
import type { GameScene119 } from '../../src/Game119/GameScene119';
import type { Player } from './driver';

import { bury, game, nextTouches, result, thrown } from './trumpTable';
import { atTable, joinRoom, openRules, serverOfItsOwn, signedIn } from './visits';

/** Taps every card of the hand, and returns how many of them are raised. */
async function touchAll(player: Player) {
  // Runs on the page, so it can use nothing from the test around it. The pair is cards held, then
  // cards raised.
  const count = () => {
    const { m_pCardLayer } = window.engineHook.nodeAt('Canvas').getComponent('GameScene119') as GameScene119;
    return [m_pCardLayer.getAllCards().length, m_pCardLayer.getSelectCard().length] as const;
  };
  const [all] = await player.page.evaluate(count);
  for (let place = 0; place < all; place++) {
    const path = `Canvas/CardLayer/HandNode_2/card${place}`;
    const { x, y } = await player.page.evaluate((path) => window.engineHook.place(path), path);
    await player.page.touchscreen.tap(x, y);
  }
  return player.page.evaluate(count);
}

test('trump is called in the deal, eight cards are buried, throws are refused or stand, up to the result', async () => {
  const server = await serverOfItsOwn();
  const player = await atTable(game, server);
  await player.play(nextTouches, bury);
  await player.sees('请选8张底牌扣下，已选0张');
  expect(await touchAll(player)).toEqual([33, 33]);
  await player.sees('已选33张');
  // A tap toggles a card, so the second pass lowers all 33 again and `nextTouches` can choose its
  // own eight.
  expect(await touchAll(player)).toEqual([33, 0]);
  server.beat = 1.5;
  await player.play(nextTouches, 'Canvas/Image_shuai_lost');
  await player.play(nextTouches, thrown);
  await player.play(nextTouches, result);
  await player.press('准备');
  await player.shows(result, false);
});

test('two friends let the server play their rounds, up to the bill', async () => {
  const server = await serverOfItsOwn();
  const players = await Promise.all([signedIn(server, 'test01'), signedIn(server, 'test02')]);
  const [owner, friend] = players;
  await openRules(owner, game);
  for (const choice of ['4局', '创建房间']) await owner.press(choice);
  await owner.sees(/房号\d{6}/);
  const [line] = (await owner.texts()).filter((text) => /房号\d{6}/.test(text));
  await joinRoom(friend, line.slice(-6));
  await friend.isIn('GameScene119');
  for (let round = 1; round <= 4; round++) {
    for (const player of players) await player.press('准备');
    for (const player of players) {
      await player.sees(`第${round}局`);
      await player.tap('Canvas/ToolbarLayer/ButtonToolbar');
      await player.press('托管');
    }
    server.beat = 3;
    // No touches are needed here. Waiting for the first player moves the second one's page on as
    // well, since they share the server's clock.
    for (const player of players) await player.play(() => [], result);
    server.beat = 0.5;
  }
  for (const player of players) {
    await player.press('返回大厅');
    await player.isIn('LobbyScene');
  }
});
