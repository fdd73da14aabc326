/*
 * Tests the safe box by messages, as a client would send them. Each test gets a new server and
 * connection, so the amounts start afresh: user 1001 carries 50,000 and has 200,000 in the bank.
 * `move` and `ask` only send; `refusal` and `carried` wait for the answers.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { MDM_GR_USER, SUB_GR_USER_SIT_REQ } from '../src/base/CMD_Game';
import {
  CMD_GP_AskGold,
  CMD_GP_LogonError,
  CMD_GP_TranGameGold,
  CMD_GP_TranGameGoldR,
  MDM_GP_AUXI,
  MDM_GP_LOGON,
  SUB_GP_ASK_GOLD,
  SUB_GP_LOGON_FINISH,
  SUB_GP_MESSAGEBOX,
  SUB_GP_TRAN_GAMEGOLD,
} from '../src/base/CMD_Plaza';
import { fill } from '../src/base/record';
import { fromGbk } from '../src/base/tools/encodings';
import { attach, enterRoom, logOn, type OpenServer, openServer, PASSWORD } from './testing/evening';
import type { TestClient } from './testing/TestClient';
import { message, Packet } from './wire/packet';

/**
 * The same numbers as the positions in `STORES` of bankLine.ts.
 */
const [BANK, CARRIED] = [0, 1];
let server: OpenServer;
let client: TestClient;
beforeEach(async () => {
  server = await openServer();
  client = await server.connect('aux');
});
afterEach(() => server.close());

const refusal = async () =>
  fromGbk((await client.next(MDM_GP_LOGON, SUB_GP_MESSAGEBOX)).read(CMD_GP_LogonError).szErrorDescribe);

/**
 * The other store is the target: 1 - 0 is 1, and 1 - 1 is 0.
 */
function move(wKindID: number, lGold: number, szPassWord1 = PASSWORD) {
  const record = { dwUserID: 1001, wKindID, wToKindID: 1 - wKindID, lGold, szPassWord1 };
  client.send(MDM_GP_AUXI, SUB_GP_TRAN_GAMEGOLD, fill(CMD_GP_TranGameGold, record));
}

// The last two columns are what is left in the source and what is then in the target. The second
// row empties the bank, which is allowed.
test.each([
  [CARRIED, 20_000, 30_000, 220_000],
  [BANK, 200_000, 0, 250_000],
])('from store %i, %i', async (from, amount, left, there) => {
  move(from, amount);
  const moved = (await client.next(MDM_GP_LOGON, SUB_GP_TRAN_GAMEGOLD)).read(CMD_GP_TranGameGoldR);
  expect([moved.wKindID, moved.lGold1, moved.lGold2]).toEqual([from, left, there]);
});

// 50,001 is one more than the user carries, the smallest amount that has to fail for lack of gold.
test.each([
  ['more than there is', 50_001, PASSWORD, '金币数量不足'],
  ['nothing', 0, PASSWORD, '金币数量不足'],
  ['less than nothing', -100, PASSWORD, '金币数量不足'],
  ['with a wrong digest', 100, 'wrong', '请重新登录'],
])('%s does not move', async (_, amount, digest, text) => {
  move(CARRIED, amount, digest);
  expect(await refusal()).toBe(text);
});

const ask = () =>
  client.send(MDM_GP_AUXI, SUB_GP_ASK_GOLD, fill(CMD_GP_AskGold, { dwUserID: 1001, wKindID: CARRIED }));
const carried = async () => (await client.next(MDM_GP_LOGON, SUB_GP_ASK_GOLD)).read(CMD_GP_AskGold).lGold;

test('gold is told only at an address from which the user has logged on', async () => {
  ask();
  expect(await refusal()).toBe('请重新登录');
  // Waits for the end of the log-on, since the second question depends on it.
  await (await logOn(server, 'test01')).next(MDM_GP_LOGON, SUB_GP_LOGON_FINISH);
  ask();
  expect(await carried()).toBe(50_000);
});

test('no gold is put away from a table, where it may be lost', async () => {
  const player = await enterRoom(server, 1001);
  await attach(player.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ));
  move(CARRIED, 50_000);
  ask();
  // The refusal was sent first but is read last, so `next` has to choose messages by their ids.
  // The full 50,000 shows that nothing moved.
  expect(await carried()).toBe(50_000);
  expect(await refusal()).toBe('游戏中不能使用保险箱');
});

// The first two do not fit into 32 bits, and the last one checks the sign of a small number. The
// record is packed and read again without the server.
test.each([6.5e9, -3e9, -5])('%d gold is told whole', (lGold) => {
  const { main, sub, body } = message(MDM_GP_LOGON, SUB_GP_ASK_GOLD, fill(CMD_GP_AskGold, { lGold }));
  expect(new Packet(main, sub, body).read(CMD_GP_AskGold).lGold).toBe(lGold);
});
