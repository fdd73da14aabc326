/*
 * Plays 广东麻将 in a browser, once for gold until a winner's horses appear, and once between two
 * friends who end their room early. The dice are thrown before the deal here, so the gold test
 * uses throwsDice to reach the first tile. openRoom yields the number by which the friend joins,
 * and which both read again on the bill.
 */
import { expect, test } from 'vitest';
import type { Player } from './driver';
import { nextTouches, result, throwsDice } from './mahjongTable';
import { atTable, joinRoom, serverOfItsOwn, signedIn } from './visits';

test('hands for gold are played by touches, from the dice to the horses of a winner, and into the next one', async () => {
  const player = await atTable('广东麻将');
  await player.press('准备');
  await throwsDice(player);
  await player.shows('Canvas/PanelCaishenShow');
  // Plays on through hands without a winner, until the horses are shown.
  await player.play(nextTouches, 'Canvas/BuyHorseLayer');
  await player.shows(result);
  const [scores] = await player.texts(`${result}/ImageBack/EndNodePanel/0/back`);
  // Each amount needs a sign, even a zero: 杠分:+0 胡牌:+12 买马:-4 matches, while 杠分:0 would not.
  expect(scores).toMatch(/^杠分:[+-]\d+ 胡牌:[+-]\d+ 买马:[+-]\d+$/);
  await player.press('准备', result);
  await player.shows(result, false);
  await throwsDice(player);
});

test('friends play a hand, and agree in the middle of the next one to end: they read the bill', async () => {
  const server = await serverOfItsOwn();
  const players = await Promise.all([signedIn(server, 'test01'), signedIn(server, 'test02')]);
  const [owner, friend] = players;
  const number = await openRoom(owner);
  await joinRoom(friend, number);
  for (const player of players) await player.press('准备');
  // Both play at the same time. One after the other, the first would wait for moves that the
  // second has not begun to make.
  await Promise.all(players.map((player) => player.play(nextTouches, result)));
  for (const player of players) await player.press('准备', result);
  await owner.sees('局数2/4');
  await owner.tap('Canvas/ImageBottom/ButtonDiss');
  await owner.press('申请解散');
  await friend.press('同意');
  for (const player of players) {
    await player.sees(`房号：${number}局号`);
    await player.press('解散房间', result);
    await player.isIn('LobbyScene');
  }
});

/** Opens a friend room from the friend plaza, and returns its number. */
async function openRoom(owner: Player) {
  const ways = ['好友场', '选好规则，邀请好友', '广东麻将', '确定', '二人', '创建房间'];
  for (const way of ways) await owner.press(way);
  // Six digits, of which the first is 8 and the third is even: 812345 matches, 813333 does not.
  const number = /8\d[02468]\d{3}/;
  await owner.sees(number);
  // Returns the digits alone, without any text around them. The `!` relies on the wait above,
  // which has already seen such a number.
  return (await owner.texts()).map((text) => number.exec(text)).find(Boolean)![0];
}
