/*
 * Tests what users do with their accounts, through a running server and its clients: names and
 * signatures, the bound phone and the password, the picture, and the rankings. Each test gets a
 * server of its own with user 1001 signed in at the gate, so gold spent or a phone bound in one
 * test doesn't reach the next. Effects are checked from outside where possible, by a second user,
 * a new log-on or a fetch.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { MDM_GR_USER, SUB_GR_USER_SIT_REQ } from '../../src/base/CMD_Game';
import { MDM_GP_LOGON, SUB_GP_LOGON_ERROR, SUB_GP_LOGON_SUCCESS } from '../../src/base/CMD_Plaza';
import { md5 } from '../../src/base/tools/md5';
import { attach, enterRoom, logOn, type OpenServer, openServer, PASSWORD } from '../testing/evening';
import { GateUser } from '../testing/gateTalk';

const PHONE = '13812345678';
const OTHER_PHONE = '13912345678';
let server: OpenServer;
let user: GateUser;
beforeEach(async () => {
  server = await openServer();
  user = await GateUser.signIn(server, 1001);
});
afterEach(() => server.close());

/** The newest code on the console, which shows only parts of the phone number. */
function codeSent() {
  // Both phone numbers of these tests differ only in the third digit, which is masked, so the same
  // pattern fits either. The code is the newest line, so it has to be read before the server tells
  // anything else.
  const [, phone, code] = /(\S+): (\d{6})$/.exec(server.told.at(-1)!)!;
  expect(phone).toBe('13****5678');
  return code;
}

async function getCode(phone = PHONE) {
  await user.web('/game/shortmessage', { phone, type: '1' });
  return codeSent();
}

// A new name costs 1000 gold, and a signature costs nothing. A refused name leaves both the old
// name and the gold as they were.
test.each<[changes: Record<string, string>, rescode: number, nick: string, gold: number]>([
  [{ nickname: '清风' }, 0, '清风', 49_000],
  [{ nickname: '清 风' }, 1, '云卷云舒', 50_000],
  [{ nickname: '山间明月' }, 1, '云卷云舒', 50_000],
  [{ signature: '打牌是为了交朋友' }, 0, '云卷云舒', 50_000],
])('%o: others read it unless it was refused', async (changes, rescode, nick, gold) => {
  const query = Object.fromEntries(
    Object.entries(changes).map(([name, text]) => [name, encodeURIComponent(text)]),
  );
  // The second request repeats the first and gets the same answer, but the gold expected below
  // shows that a new name is paid for once.
  for (const _ of ['ask', 'ask again']) {
    expect((await user.web('/game/editnickname', query))[0]).toBe(rescode);
  }
  const other = await GateUser.signIn(server, 1002);
  expect((await other.ask('finfo', { userid: 1001 })).friendinfo).toMatchObject({ nick, gold });
  expect(await user.ask('reqsig')).toMatchObject({ rescode: 0, sig: changes['signature'] ?? '' });
});

// Both users sit down first. The change comes in over the gate, and Ben must hear of it on his
// line to the room, where the name travels as base64 inside a packet.
test('players at the same table get a new name at once', async () => {
  const [ben, ann] = [await enterRoom(server, 1002), await enterRoom(server, 1001)];
  for (const one of [ben, ann]) {
    one.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
    await attach(one);
  }
  await user.web('/game/editnickname', { nickname: encodeURIComponent('清风') });
  const name = Buffer.from('清风').toString('base64');
  await expect.poll(() => ben.heard.some(({ body }) => Buffer.from(body).includes(name))).toBe(true);
});

test('a user binds one phone, sets a new password by it, and logs on with that by account or phone', async () => {
  // The service takes a password only as a digest of 32 hex digits.
  const password = md5('another');
  const reset = (code: string) => user.web('/game/userresetpwd', { phone: PHONE, code, password });
  // Nobody has bound the phone yet, so the reset is refused for that reason even though the code
  // is right.
  expect(await reset(await getCode())).toEqual([1, '该手机号未绑定账号']);
  const bind = (code: string, phone = PHONE) => user.web('/game/phonebinding', { phone, code });
  expect(await bind('000')).toEqual([1, '验证码错误或已过期']);
  expect(await bind(await getCode())).toEqual([0, '']);
  expect(await bind(await getCode(OTHER_PHONE), OTHER_PHONE)).toEqual([1, '您已绑定手机']);
  // The same code is used twice on purpose: the first reset spends it, so the second must fail.
  const code = await getCode();
  expect(await reset(code)).toEqual([0, '']);
  expect(await reset(code)).toEqual([1, '验证码错误或已过期']);
  // The old password has to stop working before the new one is tried, by account name and by
  // phone.
  await (await logOn(server, 'test01', PASSWORD)).next(MDM_GP_LOGON, SUB_GP_LOGON_ERROR);
  for (const account of ['test01', PHONE]) {
    await (await logOn(server, account, password)).next(MDM_GP_LOGON, SUB_GP_LOGON_SUCCESS);
  }
});

test('a picture is taken only from its owner, and all clients get its address', async () => {
  const host = server.address.replace('ws:', 'http:');
  // A JPEG begins with the bytes ff d8 ff; the rest is arbitrary, since the picture only has to
  // come back unchanged.
  const jpeg = new Blob([Uint8Array.of(0xff, 0xd8, 0xff, 1, 2, 3)]);
  const send = async (password: string, face = jpeg) => {
    const body = new FormData();
    for (const [name, value] of Object.entries({ numid: '1001', password })) body.append(name, value);
    body.append('face', face, 'upload.jpg');
    return (await fetch(`${host}v2/game/uploadhead?kindid=205`, { method: 'POST', body })).json();
  };
  expect(await send('wrong')).toMatchObject({ rescode: 1 });
  expect(await send(PASSWORD, new Blob(['<svg>']))).toMatchObject({ rescode: 1 });
  expect(await send(PASSWORD, new Blob([new Uint8Array(600_000)]))).toMatchObject({ rescode: 1 });
  expect(await send(PASSWORD)).toMatchObject({ rescode: 0 });
  const { userid, faceurl } = await user.hears('req_faceurl');
  expect(userid).toBe(1001);
  // The host ends with a slash already, so the first character of the address is cut off.
  const shown = await fetch(host + faceurl.slice(1));
  expect(Buffer.from(await shown.arrayBuffer())).toEqual(Buffer.from(await jpeg.arrayBuffer()));
});

// Pages count from 0 and places from 1. Place 10 is therefore row 9 of page 0, and place 11 is row
// 0 of page 1.
test('rankings come in pages and tell the user’s place; without winnings there is no award', async () => {
  const { all, selfrank, ranklist } = await user.ask('rankgold', { page: 0 });
  expect(ranklist).toHaveLength(10);
  const last = await user.ask('rankgold', { page: Math.ceil(all / 10) - 1 });
  // With 25 users the last page has 5 rows; with 30 the remainder is 0 and the page is full, hence
  // the 10.
  expect(last.ranklist).toHaveLength(all % 10 || 10);
  const own = await user.ask('rankgold', { page: Math.floor((selfrank - 1) / 10) });
  expect(own.ranklist[(selfrank - 1) % 10]).toMatchObject({ userid: 1001, gold: 50_000 });
  // Place 0 means that the user is not in the ranking.
  expect(await user.ask('rankweek', { page: 0 })).toMatchObject({ selfrank: 0, selfgold: 0 });
  expect(await user.ask('getaward')).toMatchObject({ rescode: 1 });
});
