/*
 * Plays one long session through the games and compares what is alive in the lobby before and
 * after, so that a table, timer or listener left behind shows up. Each visit starts from the lobby
 * and returns to it through the back key or an exit button. The hands are played by the touches
 * that the helper of each game suggests, until its result node appears. The counts are taken only
 * once the lobby has come to rest, since work still going on would change them.
 */
import { expect, test } from 'vitest';
import type { TableScene } from '../../src/table/TableScene';
import * as bombs from './bombTable';
import type { Player } from './driver';
import * as landlord from './landlordTable';
import * as mahjong from './mahjongTable';
import { pay } from './shopping';
import * as trump from './trumpTable';
import { hitAnimal, openReplay, serverOfItsOwn, signedIn, takeSeat } from './visits';

/** The games in which a hand for gold is played, with the touches for it and the node that ends it. */
const tables: [game: string, nextTouches: () => string[], end: string][] = [
  ['Torvan麻将', mahjong.nextTouches, mahjong.result],
  ['广东麻将', mahjong.nextTouches, mahjong.result],
  ['二人斗地主', landlord.nextTouches, landlord.result],
  ['Torvan关牌', bombs.nextTouches, bombs.result],
  ['Torvan双剑', bombs.nextTouches, bombs.result108],
  ['Torvan过炸', bombs.nextTouches, bombs.result],
  ['Torvan打十', trump.nextTouches, trump.result],
];

async function playHand(player: Player, [game, nextTouches, end]: (typeof tables)[number]) {
  await takeSeat(player, game);
  await player.press('准备');
  await player.play(nextTouches, end);
  await leave(player);
}

/** Plays until a shot or a hit has changed the player's gold. */
async function playArcade(player: Player, game: string) {
  await takeSeat(player, game);
  const gold = () =>
    player.page.evaluate(() => {
      // The table is found by a method it has, as the class itself is not at hand on the page.
      const table = window.engineHook.nodeAt('Canvas').components.find((one) => 'get_self_user_data' in one);
      return (table as unknown as TableScene).get_self_user_data()?.lGold;
    });
  if (game === '捕鱼') await player.press('自动');
  const before = await gold();
  // One shot or hit may change nothing, so it goes on until the gold differs from what it was at
  // the start.
  while ((await gold()) === before) {
    if (game === '金币锤子') await hitAnimal(player);
    await player.pass();
  }
  await leave(player);
}

/** Leaves by the back key: first the result, then the table, which may ask for a confirmation. */
async function leave(player: Player) {
  const isBack = () => player.page.evaluate(() => window.engineHook.stage.sceneName === 'LobbyScene');
  // How many presses it takes depends on what is open, so it looks anew after each one and answers
  // the question if there is one.
  while (!(await isBack())) {
    if (await player.isShown('Canvas/TipNode')) await player.press('确定');
    else await player.page.keyboard.press('Escape');
    // Waits before the next press, which would else reach the lobby.
    for (let beat = 0; beat < 8 && !(await isBack()); beat++) await player.pass();
  }
}

/** Counts what lives on the stage, and all nodes that are still in memory. */
async function whatLives(player: Player) {
  for (let beat = 0; beat < 20; beat++) await player.pass();
  // The component that paints ahead switches itself off when it is done. Until then the counts
  // could still change.
  const hasPainted = () => !window.engineHook.nodeAt('Canvas/PaintAhead').components[0].enabled;
  await player.until('the panels to be painted', hasPainted, null);
  await player.step(0.1, 2);
  const { nodes, listeners, timers, updates } = await player.census();
  const session = await player.page.context().newCDPSession(player.page);
  // Without this, nodes that nothing holds any more would be counted as if they were leaked.
  await session.send('HeapProfiler.collectGarbage');
  // The prototype shared by all nodes. The query below finds each object that inherits from it,
  // whether or not it is on the stage.
  const expression = 'engineHook.nodeAt("Canvas").constructor.prototype';
  const { result } = await session.send('Runtime.evaluate', { expression });
  const { objects } = await session.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
  const count = await session.send('Runtime.callFunctionOn', {
    objectId: objects.objectId!,
    functionDeclaration: 'function () { return this.length; }',
    returnByValue: true,
  });
  // Lets go of the list of nodes, which would otherwise keep them in memory until the next count.
  await session.detach();
  return { nodes, listeners, timers, updates, inMemory: count.result.value };
}

async function turnMachine(player: Player) {
  await player.press('更多');
  await player.press('扭蛋');
  await player.tap('Canvas/Panel_machine/Button_niu');
  await player.press('确定', 'Canvas/GetAwardNode');
  await player.shows('Canvas/GetAwardNode', false);
  await leave(player);
}

async function talk(player: Player) {
  await takeSeat(player, 'Torvan麻将');
  await player.tap('Canvas/ButtonChat');
  for (const choice of ['短语', '哎呀，一手烂牌']) await player.press(choice);
  await player.shows('Canvas/SeatTalk/ChatNode2');
  await leave(player);
}

async function watchReplay(player: Player) {
  await openReplay(player);
  for (let beat = 0; beat < 50; beat++) await player.pass();
  await player.press('退出', 'Canvas/ReplayLayer');
  await player.isIn('LobbyScene');
}

test('after an evening through all games the lobby is as before, and no table is left in memory', async () => {
  const player = await signedIn(await serverOfItsOwn({ hasDailyGifts: true }));
  await player.press('点击领取');
  await player.sees('今日已签到');
  await player.tap('Canvas/DayMissionLayer/panel/close');
  await player.press('商城');
  await pay(player, '￥6');
  await player.sees('6万金币已到账');
  // Taken after the gifts and the purchase, so that what these leave in the lobby belongs to both
  // counts.
  const before = await whatLives(player);

  await talk(player);
  await playHand(player, tables[0]);
  await watchReplay(player);
  for (const table of tables.slice(1)) await playHand(player, table);
  for (const game of ['捕鱼', '金币锤子']) await playArcade(player, game);
  await turnMachine(player);
  // All five numbers have to be equal: a single node too many in memory fails the test, even if
  // the stage looks the same.
  expect(await whatLives(player)).toEqual(before);

  await player.press('设置');
  await player.press('切换账号');
  await player.isIn('LogonScene');
});
