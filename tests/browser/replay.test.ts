/*
 * Plays one hand live, then opens a replay twice: once to follow it to the result, once to leave
 * it early. The texts of the live result are kept and compared with those at the end of the
 * replay. Time in the replay is moved on by watch, and progress reads how far it has come.
 */
import { expect, test } from 'vitest';
import type { Player } from './driver';
import { holdsTiles, nextTouches, result } from './mahjongTable';
import { atTable, openReplay, serverOfItsOwn } from './visits';

const bar = 'Canvas/ReplayLayer';

/** Lets so many frames pass, which decide how many packets a replay shows. */
const watch = (player: Player, frames: number) =>
  player.page.evaluate((frames) => {
    for (let i = 0; i < frames; i++) window.engineHook.pass(1 / 60);
  }, frames);

/**
 * A text of 12/80 gives [12, 80]: the packets shown so far, and their total.
 */
const progress = async (player: Player) => (await player.texts(`${bar}/Text_Tip`))[0].split('/').map(Number);

test('a played hand is found in the list, plays again to its result, and is left in the middle', async () => {
  const player = await atTable('Torvan麻将', await serverOfItsOwn());
  await player.press('准备');
  await holdsTiles(player);
  await player.play(nextTouches, result);
  await player.shows(`${result}/ImageBack`);
  const amounts = await player.texts(`${result}/ImageBack`);
  await player.tap(`${result}/ImageBack/ButtonClose`);
  await player.tap('Canvas/ToolbarLayer/ButtonToolbar');
  await player.press('离开');
  await player.isIn('LobbyScene');

  await openReplay(player);
  for (const pace of ['Rew', 'fast', 'fast', 'fast', 'fast']) await player.tap(`${bar}/Button_${pace}`);
  await watch(player, 100);
  await player.tap(`${bar}/Button_Pause`);
  const [played, all] = await progress(player);
  // While paused, another 100 frames must leave the count where it was.
  await watch(player, 100);
  expect(await progress(player)).toEqual([played, all]);
  await player.tap(`${bar}/Button_Play`);
  // Allows two frames for each packet and 100 to spare: 80 packets would get 260 frames.
  await watch(player, 2 * all + 100);
  await player.shows(result);
  // 准备 is taken out of the live texts, as the replay's result has no such button. The rest must
  // agree, in the same order.
  expect(await player.texts(`${result}/ImageBack`)).toEqual(amounts.filter((text) => text !== '准备'));
  await player.tap(`${result}/ImageBack/ButtonClose`);
  await player.press('退出', bar);
  await player.isIn('LobbyScene');

  await openReplay(player);
  await watch(player, 200);
  await player.press('退出', bar);
  await player.isIn('LobbyScene');
  // After a replay that was left early, a live table must still deal, without the replay's bar.
  await player.press('Torvan麻将');
  await player.press('初级场');
  await player.press('准备');
  await holdsTiles(player);
  await player.shows(bar, false);
});
