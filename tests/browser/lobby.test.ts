/*
 * Checks the lobby in a live page: what can be seen on the way to a table and back, how much is
 * painted again, how a friend's table is found, and whether the order of games lasts. The tests
 * about painting and rest compare the counters of player.census() before and after a step.
 * watchEdge and bringSecondGame are sent into the page as source text, so they can use nothing
 * from this module while they run.
 */
import { expect, onTestFinished, test } from 'vitest';
import { highCard } from '../../server/testing/HighCard';
import { SUB_GR_USER_REQ_NEW_TABLE } from '../../src/base/CMD_Game';
import { LOGON_TYPE } from '../../src/base/lobby_define';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import type { TestHook } from '../../src/engine/render/testHook';
import { Player } from '../play/Player';
import { agree, byAccount, serverOfItsOwn, signedIn, takeSeat, visit } from './visits';

const FRIENDS = 5;
/** Presses the back key. */
const goBack = ({ page }: Awaited<ReturnType<typeof signedIn>>) => page.keyboard.press('Escape');

/** Runs on the page: draws all frames from now on, and collects the colours near the left edge. */
function watchEdge() {
  const canvas = document.querySelector('canvas')!;
  const brush = canvas.getContext('2d')!;
  const seen = new Set<string>();
  const hook = window.engineHook;
  // Splits each wait into ten frames and looks at every one, so that a gap of a single frame
  // between two scenes is noticed too. A wait of 0.5 seconds becomes ten steps of 0.05.
  hook.pass = (seconds) => {
    for (let frame = 0; frame < 10; frame++) {
      hook.step(seconds / 10);
      // One pixel is read at half height. Its four values are joined to text such as 12,63,58,255,
      // the same form as nothing below.
      seen.add(brush.getImageData(9, canvas.height / 2, 1, 1).data.join());
    }
  };
  Object.assign(window, { coloursSeen: () => [...seen] });
}
/**
 * Evaluated in the page as an expression. As a string it needs no type for a property that Window
 * doesn't declare.
 */
const coloursSeen = 'window.coloursSeen()';
/** The colour of the page behind all scenes. */
const nothing = '12,63,58,255';

/** Runs on the page: adds an empty scene in place of a second game. */
function bringSecondGame() {
  let hook: TestHook;
  // The setter runs at the moment when the page assigns its hook, so the scene is defined before
  // the code after that assignment goes on.
  Object.defineProperty(window, 'engineHook', {
    get: () => hook,
    set(value: TestHook) {
      hook = value;
      hook.stage.defineScene('GameScene108', () => ({ name: 'Canvas' }));
    },
  });
}

test('from the log-on to a table and back there is always something to see, and the lobby then rests', async () => {
  const player = await visit(await serverOfItsOwn());
  await agree(player);
  // Replaces a method of the page's hook, so the page has to be loaded already. A reload would
  // undo it.
  await player.page.evaluate(watchEdge);
  await byAccount(player, '123456');
  await player.press('Torvan麻将');
  await player.press('初级场');
  await player.isIn('GameScene205');
  await player.sees('初级场 底分10');
  await goBack(player);
  await player.isIn('LobbyScene');
  await player.press('Torvan麻将');
  await player.press('高级场');
  await player.sees('您的金币少于');
  await player.press('取消');
  await goBack(player);
  await player.press('好友场');
  const colours = await player.page.evaluate<string[]>(coloursSeen);
  expect(colours).not.toContain(nothing);
  // Guards the line above, which would also hold if no colour had been collected.
  expect(colours.length).toBeGreaterThan(2);
  await player.step(60, 120);
  // The lobby counts as resting if the number of drawn frames stays the same over further time and
  // no action is left running.
  const { drawn } = await player.census();
  await player.step(30, 60);
  expect(await player.census()).toMatchObject({ drawn, actions: 0 });
});

test('the second way to a table and back paints next to nothing', async () => {
  const player = await signedIn(await serverOfItsOwn());
  // Returns the counter's total, not the share of one trip. Only the difference of two calls
  // measures the second trip: 500 and then 506 would mean 6.
  const painted = async () => {
    await takeSeat(player, 'Torvan麻将');
    await player.sees('准备');
    await player.step(1, 5);
    await goBack(player);
    await player.isIn('LobbyScene');
    await player.step(1, 5);
    return (await player.census()).painted;
  };
  const first = await painted();
  // The clock and the delay of the line may have changed.
  expect((await painted()) - first).toBeLessThan(10);
});

test('the panels that most players open are painted before they open', async () => {
  const player = await signedIn(await serverOfItsOwn());
  // The component switches itself off when its work is done. Opening a panel earlier would count
  // painting that was still to come.
  const isDone = () => !window.engineHook.nodeAt('Canvas/PaintAhead').components[0].enabled;
  await player.until('the panels to be painted', isDone, null);
  await player.step(1, 5);
  // The last two show what the server has told.
  for (const panel of ['商城', '每日', '更多']) {
    const { painted } = await player.census();
    await player.press(panel);
    await player.step(1, 5);
    expect((await player.census()).painted - painted, panel).toBeLessThan(10);
    await goBack(player);
    await player.step(1, 5);
  }
});

test('a friend’s table is found by its number', async () => {
  const server = await serverOfItsOwn();
  const player = await signedIn(server);
  // This player has no browser. It runs in the test's own process, so its table can be set up and
  // read through g_the_game_room.
  const host = await new Player().open(server.port);
  onTestFinished(() => host.close());
  await host.logOn(LOGON_TYPE.LOGON_KIND_LOCAL, 'test02', '123456');
  host.enter(FRIENDS);
  g_the_game_room.set_action_type(SUB_GR_USER_REQ_NEW_TABLE, 0, '');
  await host.hears('scene');
  // Read only after the host has heard its scene, when the table and its number exist.
  const number = g_the_game_room._the_table_info2.pass;
  await player.press('好友场');
  await player.press('输入 6 位房间号');
  await player.tap(`Canvas/KeyboardLayer/panel/key${number[0]}`);
  // A computer's keys do the same as those on the screen.
  for (const key of ['7', 'Backspace', ...number.slice(1)]) await player.page.keyboard.press(key);
  await player.sees(new RegExp(`房号[:：]?${number}`));
  await host.hears('1001 comes');
});

test('the player’s order of games is still there after a reload', async () => {
  // The number 108 has to match the scene GameScene108 that bringSecondGame adds.
  const kinds = [highCard(), { ...highCard(108), name: '双剑' }];
  const player = await signedIn(await serverOfItsOwn({ games: kinds }));
  // An init script works from the next load on, and games() reloads before it reads, so even the
  // first list is made with both scenes.
  await player.page.addInitScript(bringSecondGame);
  const games = async () => {
    await player.reload();
    await player.isIn('LobbyScene');
    return player.texts('Canvas/middle/rooms/content');
  };
  expect(await games()).toEqual(['比大小', '双剑']);
  await player.tap('Canvas/ButtonRoomSort');
  await player.press('双剑');
  await player.press('确定');
  expect(await games()).toEqual(['双剑', '比大小']);
});
