import { expect, test } from 'vitest';
import { TestClient } from '../../server/testing/TestClient';
import { fill } from '../../server/wire/packet';
import {
  CMD_GR_LogonByUserID2,
  CMD_GR_TableInfo2,
  CMD_GR_UserReqNewTable,
  MDM_GR_LOGON,
  MDM_GR_STATUS,
  MDM_GR_USER,
  SUB_GR_LOGON_FINISH,
  SUB_GR_LOGON_USERID2,
  SUB_GR_TABLE_INFO2,
  SUB_GR_USER_REQ_NEW_TABLE,
} from '../../src/base/CMD_Game';
import { md5 } from '../../src/base/tools/md5';
import { nextTouches, result, throwsDice } from './mahjongTable';
import { atTable, joinRoom, serverOfItsOwn, signedIn } from './visits';

test('hands for gold are played by touches, from the dice to the horses of a winner, and into the next one', async () => {
  const player = await atTable('广东麻将');
  await player.press('准备');
  await throwsDice(player);
  await player.shows('Canvas/PanelCaishenShow');
  // Now and then nobody wins.
  await player.play(nextTouches, 'Canvas/BuyHorseLayer');
  await player.shows(result);
  const [scores] = await player.texts(`${result}/ImageBack/EndNodePanel/0/back`);
  expect(scores).toMatch(/^杠分:[+-]\d+ 胡牌:[+-]\d+ 买马:[+-]\d+$/);
  await player.press('准备', result);
  await player.shows(result, false);
  await throwsDice(player);
});

test('friends play a hand, and agree in the middle of the next one to end: they read the bill', async () => {
  const server = await serverOfItsOwn();
  const number = await openRoom(server.port);
  const players = await Promise.all([signedIn(server, 'test01'), signedIn(server, 'test02')]);
  const [owner, friend] = players;
  await owner.press('牌局还在等您');
  await joinRoom(friend, number);
  for (const player of players) await player.press('准备');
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

/** A first line of the owner's opens the room. */
async function openRoom(port: number) {
  const client = await TestClient.connect(`ws://127.0.0.1:${port}/`, 12125);
  const logon = fill(CMD_GR_LogonByUserID2, { dwUserID: 1001, szPassWord: md5('123456') });
  client.send(MDM_GR_LOGON, SUB_GR_LOGON_USERID2, logon);
  await client.next(MDM_GR_LOGON, SUB_GR_LOGON_FINISH);
  const rule = JSON.stringify({ ma: 4, js: 4, df: 1, pwd: 4, playcount: 2, feetype: 1 });
  client.send(MDM_GR_USER, SUB_GR_USER_REQ_NEW_TABLE, fill(CMD_GR_UserReqNewTable, { rule }));
  const table = await client.next(MDM_GR_STATUS, SUB_GR_TABLE_INFO2);
  client.close();
  return table.read(CMD_GR_TableInfo2).pass;
}
