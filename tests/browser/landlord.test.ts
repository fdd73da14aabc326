import { test } from 'vitest';
import { holdsCards, nextTouches, result, sitDown } from './landlordTable';
import { serverOfItsOwn, signedIn } from './visits';

test.each([3, 2] as const)(
  '%i players: a hand for gold is played by touches into the next one, over lost lines, and with a rest',
  async (players) => {
    const player = await signedIn(await serverOfItsOwn());
    const cuts: (() => Promise<void>)[] = [];
    await player.page.routeWebSocket(/./, (line) => {
      line.connectToServer();
      cuts.push(() => line.close());
    });
    const cutAndComeBack = async () => {
      await cuts.at(-1)!();
      await player.sees('重新连接游戏成功');
      await holdsCards(player);
    };
    await player.reload();
    await player.isIn('LobbyScene');
    await sitDown(player, players);
    await player.press('准备');
    await holdsCards(player);
    await cutAndComeBack();
    await player.play(nextTouches, 'Canvas/btnNode/out');
    await cutAndComeBack();
    await player.tap('Canvas/ToolbarLayer/ButtonToolbar');
    await player.press('托管');
    await player.press('取消托管');
    await player.shows('Canvas/CancelTuo', false);
    await player.play(nextTouches, result);
    await player.press('准备', result);
    await player.shows(result, false);
    await holdsCards(player);
  },
);
