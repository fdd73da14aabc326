import { expect, test } from 'vitest';
import { openRules, serverOfItsOwn, signedIn } from './visits';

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
  await player.sees(/5\d[02468]\d{3}/);
});
