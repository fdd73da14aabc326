/*
 * Opens friend tables through the rule pages and checks that the table shows a fitting number and
 * the chosen rules.
 */
import { test } from 'vitest';
import { openRules, serverOfItsOwn, signedIn } from './visits';

test('a friend room has the rules that its owner has touched', async () => {
  const owner = await signedIn(await serverOfItsOwn());
  await openRules(owner);
  for (const choice of ['8局', '二人', '自摸加番', '金币', '2分', '创建房间']) await owner.press(choice);
  // The number has six digits, with a 4 first and an odd third digit: 471234 fits, 472234 does
  // not.
  await owner.sees(/^房号:4\d[13579]\d{3}$/);
  await owner.sees('8局 金币 底分2 二人 自摸加番');
});

// In both rows the third digit is even.
test.each([
  ['广东麻将', ['二人', '6马'], /8\d[02468]\d{3}/, '4局 积分 二人 买6马'],
  ['三人斗地主', ['二人', '8局'], /5\d[02468]\d{3}/, '8局 积分'],
])('the friend plaza leads to the rules of %s, and on to its table', async (game, choices, number, rules) => {
  const owner = await signedIn(await serverOfItsOwn());
  await owner.press('好友场');
  await owner.press('选好规则，邀请好友');
  await owner.press(game);
  await owner.press('确定');
  for (const choice of [...choices, '创建房间']) await owner.press(choice);
  await owner.sees(number);
  await owner.sees(rules);
});
