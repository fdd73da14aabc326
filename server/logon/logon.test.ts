/*
 * Checks log-on from the client's side: by account, with refusals, by registration, as a guest and
 * by pass. Each test gets its own server, opened before it and closed after it. Clients send a
 * record, then wait with next for the message with the given main and sub numbers and read its
 * body.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  CMD_GP_AutoReg2,
  CMD_GP_Login3rd,
  CMD_GP_LogonError,
  CMD_GP_LogonSuccess,
  CMD_GP_RegisterAccounts2,
  MDM_GP_LOGON,
  MDM_GP_SERVER_LIST,
  SUB_GP_AUTOREG2,
  SUB_GP_LIST_SERVER,
  SUB_GP_LIST_SERVEREX,
  SUB_GP_LOGIN3RD,
  SUB_GP_LOGON_ERROR,
  SUB_GP_LOGON_FINISH,
  SUB_GP_LOGON_SUCCESS,
  SUB_GP_REGISTER_ACCOUNTS2,
} from '../../src/base/CMD_Plaza';
import { tagGameServerEx } from '../../src/base/GlobalDef';
import { DTP_USER_PASS, DTP_USER_UTF8NICKNAME, taggedFields } from '../../src/base/GlobalField';
import { fill } from '../../src/base/record';
import { fromGbk } from '../../src/base/tools/encodings';
import { logOn, type OpenServer, openServer, PASSWORD } from '../testing/evening';

let server: OpenServer;
beforeEach(async () => {
  server = await openServer();
});
afterEach(() => server.close());

test('a log-on tells the user, then the rooms, then the end', async () => {
  const client = await logOn(server, 'test01');
  const { body } = await client.next(MDM_GP_LOGON, SUB_GP_LOGON_SUCCESS);
  // The finish is awaited before the room lists, though the server sends it last; next therefore
  // has to keep messages that it passes over.
  await client.next(MDM_GP_LOGON, SUB_GP_LOGON_FINISH);

  // The body may be a window into a larger buffer, so its offset and length have to go along.
  const view = new DataView(body.buffer, body.byteOffset, body.length);
  const fields = [...taggedFields(view, CMD_GP_LogonSuccess.fieldSize, body.length)];
  const text = (id: number) => String(Buffer.from(fields.find(([field]) => field === id)![1]!));
  expect(text(DTP_USER_PASS)).toBe(PASSWORD);
  // The nickname travels as base64 text of its UTF-8 bytes, so it is decoded twice.
  expect(String(Buffer.from(text(DTP_USER_UTF8NICKNAME), 'base64'))).toBe('云卷云舒');

  // Five entries of 64 bytes each, 320 in all.
  expect((await client.next(MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVER)).body).toHaveLength(5 * 64);
  const limits = (await client.next(MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVEREX)).read(tagGameServerEx);
  expect(limits).toMatchObject({ wKindID: 205, wServerID: 1, lGoldLeast: 1000, dwGameLimitMask: 12 });
  // Clients read the rule before they know that it is GBK.
  expect(fromGbk(JSON.parse(limits.szRule).desc)).toBe('底分10');
});

// An unknown account gives 1 and a known one with a wrong digest gives 3, so the two refusals stay
// distinct.
test.each([
  ['nobody', PASSWORD, 1],
  ['test01', 'wrong', 3],
])('%s with %s is refused', async (account, digest, code) => {
  const client = await logOn(server, account, digest);
  const error = (await client.next(MDM_GP_LOGON, SUB_GP_LOGON_ERROR)).read(CMD_GP_LogonError);
  expect(error.lErrorCode).toBe(code);
});

test('a new account and a guest come in, and the account comes back', async () => {
  // Sends the same name at each call: the first makes the account, the second has to be refused.
  const register = async () => {
    const client = await server.connect('login');
    const record = fill(CMD_GP_RegisterAccounts2, { szAccounts: 'newcomer', szPassWord: PASSWORD });
    return client.send(MDM_GP_LOGON, SUB_GP_REGISTER_ACCOUNTS2, record);
  };
  const id = async (client: Awaited<ReturnType<typeof register>>) =>
    (await client.next(MDM_GP_LOGON, SUB_GP_LOGON_SUCCESS)).read(CMD_GP_LogonSuccess).dwUserID;
  const first = await id(await register());
  expect(await id(await logOn(server, 'newcomer'))).toBe(first);
  await (await register()).next(MDM_GP_LOGON, SUB_GP_LOGON_ERROR);

  const guest = await server.connect('login');
  guest.send(MDM_GP_LOGON, SUB_GP_AUTOREG2, fill(CMD_GP_AutoReg2, { szPassWord: PASSWORD }));
  expect(await id(guest)).not.toBe(first);
});

// No pass has been given out for this account, so byPass has to refuse before it gets as far as
// registering.
test("an outside account can't log on without a pass", async () => {
  const client = await server.connect('login');
  const record = fill(CMD_GP_Login3rd, { szAccounts: '13800000000', szToken: '', usertype: 100 });
  client.send(MDM_GP_LOGON, SUB_GP_LOGIN3RD, record);
  await client.next(MDM_GP_LOGON, SUB_GP_LOGON_ERROR);
});
