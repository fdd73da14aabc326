/*
 * Plays the fish game in a real page and judges it by the scene's own state instead of by pixels.
 * pond runs in the page and brings back a plain snapshot, until waits for a snapshot that meets a
 * condition and returns it, and touch turns pond coordinates into taps. The single test is one
 * long session, so its stages depend on their order.
 */
import { expect, test } from 'vitest';
import type { GameScene311 } from '../../src/Game311/GameScene311';
import type { Player } from './driver';
import { atTable, serverOfItsOwn, takeSeat } from './visits';
import { watching } from './watching';

/**
 * The callback is sent to the page as source text, so it can use only the page's globals, and its
 * result must be plain data. That is why each fish is cut down to its kind and position.
 */
const pond = (player: Player) =>
  player.page.evaluate(() => {
    const scene = window.engineHook.nodeAt('Canvas').getComponent('GameScene311') as GameScene311;
    const { data, keepFishes, bossComing } = scene;
    const { selfSeatId: seat, selfBulletCnt: bullets, playerGold, playerBulletLevel, isAutoFire } = data;
    return {
      seat,
      bullets,
      gold: playerGold[seat],
      level: playerBulletLevel[seat],
      isAutoFire,
      hasTarget: scene.aiming.target !== null,
      /** Fish that can be aimed at; a caught one still sinks for a moment. */
      fish: keepFishes
        .filter(({ bCaught }) => !bCaught)
        .map((fish) => {
          const { x, y } = scene.toScreen(fish.getFishPosition());
          return { kind: fish.fishType, x, y };
        }),
      warned: bossComing.node.active,
      size: scene.visibleSize,
    };
  });
type Look = Awaited<ReturnType<typeof pond>>;

const until = watching(pond);

/** Touches the water at a point, measured from the lower left corner of the pond. */
async function touch(player: Player, { size }: Look, x: number, y: number) {
  // The pond counts y upwards and the browser downwards. With a pond of 1200 by 600 in a viewport
  // of 600 by 300, the point (300, 150) is tapped at x = 150, y = 300 - 75 = 225.
  const { width, height } = player.page.viewportSize()!;
  await player.page.touchscreen.tap((x / size.width) * width, height - (y / size.height) * height);
}

test('shots cost, catches pay, the cannon aims and fires by itself, a boss comes, and no coin is lost on the way', async () => {
  const server = await serverOfItsOwn();
  const player = await atTable('捕鱼', server);
  const first = await until(player, ({ seat, fish }) => seat >= 0 && fish.length > 3);
  await touch(player, first, first.size.width / 2, first.size.height / 2);
  expect((await pond(player)).bullets).toBe(1);
  await until(player, ({ gold }) => gold !== first.gold);

  await player.tap(`Canvas/cannon${first.seat}/Button_LvUp`);
  await until(player, ({ level }) => level === 2);

  await player.press('自动');
  await until(player, ({ bullets, isAutoFire }) => isAutoFire && bullets > 2);
  const { gold } = await pond(player);
  // Waits for a catch, which raises the player's gold.
  let last = gold;
  await until(player, (look) => {
    // Compares with the look before, not with the start, since shots keep costing gold: in 1000,
    // 990, 980, 985 the last look shows a catch although it is below 1000.
    const hasWon = look.gold > last;
    last = look.gold;
    return hasWon;
  });

  await player.press('瞄准');
  // The fish swims on between the snapshot and the tap, so one near an edge could be gone by then.
  const isInside = ({ size }: Look, { x, y }: { x: number; y: number }) =>
    x > 300 && x < size.width - 300 && y > 200 && y < size.height - 200;
  const look = await until(player, (look) => look.fish.some((fish) => isInside(look, fish)));
  const { x, y } = look.fish.find((fish) => isInside(look, fish))!;
  await touch(player, look, x, y);
  expect((await pond(player)).hasTarget).toBe(true);

  await until(player, ({ warned }) => warned);
  await until(player, ({ fish }) => fish.some(({ kind }) => kind >= 33 && kind <= 35));

  await player.cutLine();
  await player.sees('重新连接游戏成功');
  await until(player, ({ fish }) => fish.length > 2);
  await player.tap('Canvas/toolbar/toolbarBtn');
  await player.tap('Canvas/toolbar/changeTableBtn');
  // The pond has to be seen empty first, or the fish of the old table would satisfy the next wait.
  await until(player, ({ fish }) => fish.length === 0);
  const moved = await until(player, ({ fish }) => fish.length > 2);
  await player.tap('Canvas/toolbar/toolbarBtn');
  await player.tap('Canvas/toolbar/exitBtn');
  await player.press('确定');
  await player.isIn('LobbyScene');
  await takeSeat(player, '捕鱼');
  expect((await until(player, ({ fish }) => fish.length > 2)).gold).toBe(moved.gold);
});
