/*
 * Plays through what depends on the edition that a deployment's settings name: the title, the
 * rooms on offer, what is remembered between visits, and how unreadable settings are dealt with.
 * The tests change the settings on a server of their own or answer the request for them directly,
 * then log on and press through the pages like a player. Each change of edition needs a reload to
 * take effect.
 */
import { expect, test } from 'vitest';
import { open } from './driver';
import { agree, byAccount, openRules, serverOfItsOwn, signedIn, visit } from './visits';

test.each([
  [298, 'Olbrek'],
  [299, 'Tarnis'],
])('edition %i is %s, whose players open a room for two', async (edition, name) => {
  const player = await signedIn(await serverOfItsOwn(), 'test01', edition);
  expect(await player.page.title()).toBe(name);
  await openRules(player, '二人斗地主');
  await player.sees('二人房只收钻石');
  for (const choice of ['8局', '创建房间']) await player.press(choice);
  await player.isIn('GameScene110');
  // Six digits that begin with 5 and have an even third one: 512345 fits, 513245 does not.
  await player.sees(/5\d[02468]\d{3}/);
});

test('where only the game for two has friend rooms, the activity for friends leads there', async () => {
  const player = await signedIn(await serverOfItsOwn(), 'test01', 298);
  for (const choice of ['更多', '活动', '好友开房']) await player.press(choice);
  await player.tap('Canvas/ActiveLayer/panel/picture');
  await player.tap('Canvas/FriendLayer/SelectGameLayer/panel/list/view/rows/110');
  await player.tap('Canvas/FriendLayer/SelectGameLayer/panel/Button_OK');
  await player.press('创建房间');
  await player.isIn('GameScene110');
});

test('what one edition has remembered stays its own when its address becomes another one', async () => {
  const server = await serverOfItsOwn();
  // Object.assign returns the server's own object, so setting the edition further down changes
  // what that server holds.
  const settings = Object.assign(server.settings, { edition: 298 });
  const player = await visit(server);
  await agree(player);
  await byAccount(player, '123456');
  await player.press('比赛场');
  await player.shows('Canvas/middle/matchField');

  settings.edition = 205;
  await player.reload();
  await agree(player);
  await byAccount(player, '123456');
  await player.sees('Torvan麻将');

  settings.edition = 298;
  await player.reload();
  await player.shows('Canvas/middle/matchField');
});

test('a deployment that can’t be read at once is asked again, and an edition that does not exist is told', async () => {
  const player = await open('?try-renderer=canvas', undefined, { expected: /502|404/ });
  // Each request takes the next answer, so the page has to ask three times before it can start.
  const answers = [
    { status: 502, body: '' },
    { status: 200, body: '<html>Log on to this network</html>' },
    { status: 200, body: '{ "edition": 298 }' },
  ];
  await player.page.route('**/settings.json', (route) => route.fulfill(answers.shift()));
  await player.page.reload();
  await player.sees('网络连接异常，正在重试…');
  await player.sees('游戏设置无法读取，正在重试…');
  await player.isIn('LogonScene');
  await expect.poll(() => player.page.title()).toBe('Olbrek');
  // An empty list proves that no answer was skipped.
  expect(answers).toEqual([]);

  // The list is empty by now, and the page opened next needs an answer of its own.
  answers.push({ status: 404, body: '' });
  await player.page.goto(player.page.url().replace('?', '?try-edition=206&'));
  await player.sees('没有编号为 206 的版本');
  expect(await player.page.locator('body > i').isVisible()).toBe(false);
});
