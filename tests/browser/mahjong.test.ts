/*
 * Plays Torvan麻将 in a browser in four situations: a table for gold with a lost line, three people
 * seated together, a friend room of four rounds, and a restart of the server. The first tile in
 * the hand is the sign that a deal has arrived, the result layer the sign that a hand has ended.
 * In the first test nextTouches makes the moves; in the friend room 托管 does.
 */
import { test } from 'vitest';
import { holdsTiles, nextTouches, result } from './mahjongTable';
import { atTable, joinRoom, openRules, serverOfItsOwn, signedIn, takeSeat } from './visits';

const game = 'Torvan麻将';
test('a hand for gold is played by touches to its result and into the next one, over a lost line', async () => {
  const player = await atTable(game);
  await player.press('准备');
  await holdsTiles(player);
  // The line is cut only once tiles are held, so that the reconnection falls into a running hand.
  await player.cutLine();
  await player.sees('重新连接游戏成功');
  await holdsTiles(player);
  // The rewards that were shown with the deal close first.
  await player.until(
    'folded rewards',
    () => window.engineHook.stage.find('Canvas/MissionNode')?.scale === 0,
    null,
  );
  // The browser's back button asks before it leaves the hand. Pressed again, it takes the question back.
  for (const isAsked of [true, false]) {
    await player.page.evaluate(() => history.back());
    await player.shows('Canvas/TipNode', isAsked);
  }
  await player.play(nextTouches, result);
  await player.press('准备', result);
  await player.shows(result, false);
  await holdsTiles(player);
});

test('three people who are seated by the server at the same moment all play the hand', async () => {
  const server = await serverOfItsOwn();
  const accounts = ['test01', 'test02', 'test03'];
  const players = await Promise.all(accounts.map((account) => signedIn(server, account)));
  // No bot has time to come: the last of them begins the hand, before their own table has loaded.
  server.beat = 0.05;
  await Promise.all(players.map((player) => takeSeat(player, game, '防作弊场')));
  // The tiles are awaited first: before the deal, a missing hint would prove little.
  for (const player of players) {
    await holdsTiles(player);
    await player.shows('Canvas/ImageMatchTableHint', false);
  }
});

test('two friends and a bot let the server play their rounds, up to the bill', async () => {
  const server = await serverOfItsOwn();
  const players = await Promise.all([signedIn(server, 'test01'), signedIn(server, 'test02')]);
  const [owner, friend] = players;
  await openRules(owner);
  for (const choice of ['4局', '三人', '创建房间']) await owner.press(choice);
  await owner.sees(/^房号/);
  // Strips the label, because the bare digits are needed twice, to join the room and to find it on
  // the bill: 房号：812345 would give 812345.
  const number = (await owner.texts('Canvas/InfoNode/room'))[0].replace(/\D/g, '');
  await joinRoom(friend, number);
  await friend.isIn('GameScene205');
  for (let round = 1; round <= 4; round++) {
    // From the second round on, 准备 is sought within the result of the round before. Both players
    // press it before either waits for the number of the new round.
    for (const player of players) await player.press('准备', round === 1 ? '' : result);
    for (const player of players) {
      await player.sees(`局数：${round}`);
      await player.tap('Canvas/ToolbarLayer/ButtonToolbar');
      await player.press('托管');
    }
    // Waits for both results, since the next pass of the loop presses a button inside them.
    for (const player of players) await player.shows(result);
  }
  for (const player of players) {
    await player.press('查看账单');
    await player.sees(`房号：${number}局号`);
    await player.press('解散房间');
    await player.isIn('LobbyScene');
  }
});

test('after a restart of the server the player reads that the hand has ended, and can play again', async () => {
  const server = await serverOfItsOwn();
  // The player sits on the test's own server, because stopping the shared one would break the
  // other tests.
  const player = await atTable(game, server);
  await player.press('准备');
  await holdsTiles(player);
  await server.down();
  for (let beat = 0; beat < 30; beat++) await player.pass();
  await player.sees('尝试重新连接');
  await server.up();
  await player.sees('房间重连失败，请重新进入');
  await player.press('确定');
  await player.isIn('LobbyScene');
  // Requests that the lobby has sent before the server is back may also report an error.
  for (let beat = 0; beat < 8; beat++) await player.pass();
  // Asked only after the beats above, so that a late error has had time to show.
  if (await player.isShown('Canvas/TipNode')) await player.press('确定');
  await takeSeat(player, game);
  await player.press('准备');
  await holdsTiles(player);
});
