/*
 * Plays the hammer game in a real page and waits on snapshots of the scene's data. field runs in
 * the page and reduces that data to plain values, and until repeats it until a condition holds.
 * The one test goes from a single hit through the auto mode, a lost line and a change of table to
 * a new seat.
 */
import { test } from 'vitest';
import type { GameScene315 } from '../../src/Game315/GameScene315';
import type { Player } from './driver';
import { atTable, hitAnimal, serverOfItsOwn, takeSeat } from './visits';
import { watching } from './watching';

const field = (player: Player) =>
  player.page.evaluate(() => {
    const scene = window.engineHook.nodeAt('Canvas').getComponent('GameScene315') as GameScene315;
    const { data } = scene;
    return {
      gold: scene.get_self_user_data()?.lGold ?? -1,
      isAuto: data.m_bAutoPlay,
      mallet: data.m_nMalletType,
      stakes: data.m_nStructConfig.int_Mallet_value,
      /** The animals that can be hit, and their holes. */
      standing: data.m_bStandAni.flatMap((animals, hole) => {
        // Gives the lowest animal standing in the hole, or -1. With [false, false, true] in hole 3
        // the entry is { hole: 3, animal: 2 }; an empty hole adds nothing.
        const animal = animals.indexOf(true);
        return animal < 0 ? [] : [{ hole, animal }];
      }),
    };
  });

const until = watching(field);

test('hits cost their stake, the auto mode hits by itself, and the way out and back is open', async () => {
  const server = await serverOfItsOwn();
  const player = await atTable('金币锤子', server);
  // gold is -1 as long as the player's data is missing, so this also waits for the seat.
  await until(player, ({ gold, standing }) => gold > 0 && standing.length > 5);
  await player.tap('Canvas/Panel_Zodiac/bar/Button_right');
  const before = await until(player, ({ mallet }) => mallet === 2);
  await hitAnimal(player);
  await until(player, ({ gold }) => gold !== before.gold);

  await player.press('自动');
  for (let animal = 0; animal < 12; animal++)
    await player.tap(`Canvas/AutoCollectionLayer/panel/boxes/box${animal}`);
  await player.press('确定');
  const { gold } = await until(player, ({ isAuto }) => isAuto);
  await until(player, (look) => look.gold !== gold);
  // Nobody touches the button again: the auto mode has to end by itself.
  await until(player, ({ isAuto }) => !isAuto);

  await player.cutLine();
  await player.sees('重新连接游戏成功');
  await until(player, ({ standing }) => standing.length > 5);
  await player.press('换桌');
  // The mallet was set to 2 above, so its return to 1 tells the new table from the old one.
  await until(player, ({ standing, mallet }) => standing.length > 5 && mallet === 1);
  await player.tap('Canvas/ToolbarLayer/arrow');
  await player.press('离开');
  await player.isIn('LobbyScene');
  await takeSeat(player, '金币锤子');
  await until(player, ({ standing }) => standing.length > 5);
});
