/*
 * Talks to the gate as a client does: over a line with numbered message types, and with web
 * requests sent through that line. The tests cover the configuration, logging on, signed requests,
 * activities, and the code for a phone. Each starts with a new server and one connected client
 * that has not logged on, so those that need a user call signIn first. Answers are read in the
 * order in which they arrive, and several tests rest on that order.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { AT_CONNECT, AT_ERROR, AT_MSG, WT_CONFIG } from '../../src/base/CMD_Gate';
import {
  CMD_GP_Login3rd,
  MDM_GP_LOGON,
  SUB_GP_LOGIN3RD,
  SUB_GP_LOGON_FINISH,
} from '../../src/base/CMD_Plaza';
import { fill } from '../../src/base/record';
import { md5 } from '../../src/base/tools/md5';
import { type OpenServer, openServer, PASSWORD } from '../testing/evening';
import { askWeb, heard, say, signed } from '../testing/gateTalk';
import type { TestClient } from '../testing/TestClient';

/** Bots have no password. */
const A_BOT = 1101;
let server: OpenServer;
let client: TestClient;
beforeEach(async () => {
  server = await openServer();
  client = await server.connect('gate');
});
afterEach(() => server.close());

/**
 * Greets the gate, then logs on. The default is looked up at each call, so it is the client of the
 * current test.
 */
async function signIn(to = client) {
  say(to, AT_CONNECT);
  expect(await heard(to)).toEqual([AT_CONNECT, '']);
  say(to, AT_MSG, { cmd: 'login', userid: 1001, passwd: PASSWORD });
  const [, answer] = await heard(to);
  expect(answer).toMatchObject({
    cmd: 'userdata',
    userdata: { BodyGold: 50_000, bankgold: 200_000, IsInGame: 0 },
  });
}

const ask = (url: string, type?: number) => askWeb(client, url, type);

test('the configuration comes before any log-on', async () => {
  const configuration = (kind: number) => ask(`mobile/config.php?kindid=${kind}`, WT_CONFIG);
  expect(await configuration(205)).toMatchObject({ rescode: 0, resdata: [] });
  expect((await configuration(298)).extrainfo).toContain('"roomlist":"110,311"');
});

test('a user signs in, hears of new gold after the answer, and of a log-on elsewhere, which outlives the old line', async () => {
  await signIn();
  expect(await ask(signed('/game/signup'))).toMatchObject({ rescode: 0, resdata: { changegold: 1000 } });
  // The first day's 1000 on top of 50,000 makes 51,000. The notice is read after the answer and so
  // must follow it.
  expect((await heard(client))[1]).toEqual({
    cmd: 'notice',
    notice: { gift: 1000, gold: 51_000, ticket: 5, diamond: 30 },
  });
  expect((await ask(signed('/game/signup'))).resmsg).toBe('今天已经签到过了');

  const other = await server.connect('gate');
  say(other, AT_CONNECT);
  await heard(other);
  say(other, AT_MSG, { cmd: 'login', userid: 1001, passwd: PASSWORD });
  // The second log-on pushes the first out, and the old line is told so.
  expect((await heard(client))[1]).toEqual({ cmd: 'relogin' });
  await heard(other);

  // The old line closes after the new one has taken its place. Its end must not remove the user's
  // new entry, or the announcement would reach nobody.
  client.close();
  await client.closed();
  await server.settle();
  server.announce('八点维护');
  // Its answer would come first if the announcement had passed this line over.
  say(other, AT_CONNECT);
  expect((await heard(other))[1]).toMatchObject({ cmd: 'flobbychat' });
});

test('a wrong digest, a bot’s account, nonsense and unknown commands open nothing', async () => {
  for (const [userid, passwd] of [
    [1001, 'wrong'],
    [A_BOT, ''],
  ]) {
    say(client, AT_MSG, { cmd: 'login', userid, passwd });
    expect(await heard(client)).toEqual([AT_ERROR, '']);
  }
  // None of these may bring an answer: signIn expects the greeting to be the next thing heard, so
  // a stray reply would fail it. "constructor" is a name that plain objects inherit, and must not
  // pass for a command.
  for (const content of [null, [], { cmd: 'constructor' }, { cmd: 'refinfo' }])
    say(client, AT_MSG, content as object);
  await signIn();
});

test('an unsigned request is refused, an unknown one as well', async () => {
  // The query is changed after signing, so the signature no longer fits it.
  expect(await ask(signed('/game/notice').replace('kindid=205', 'kindid=206'))).toMatchObject({
    rescode: 403,
  });
  // Here the signature fits, and only the path is unknown.
  expect(await ask(signed('/game/unheard'))).toMatchObject({ rescode: 404 });
});

test.each([
  ['205', true],
  ['298', false],
])('edition %s has a capsule machine, and the activity that leads there: %s', async (kindid, isThere) => {
  const { resdata } = await ask(signed('/active/activelist', { kindid }));
  const urls = resdata.map(({ url }: { url: string }) => url);
  expect([urls.includes('openroom'), urls.includes('gashapon')]).toEqual([true, isThere]);
});

test.each([
  [PASSWORD, 0],
  ['wrong', 1],
])('an account is checked: %s', async (password, rescode) => {
  expect(await ask(signed('/game/userlogin', { userid: 'test01', password, ismd5: '1' }))).toMatchObject({
    rescode,
  });
});

test('a phone logs on with the code that the console shows', async () => {
  const phone = '13800000000';
  await ask(signed('/game/shortmessage', { phone, type: '2' }));
  // The code is the six digits at the end of the last line that the server has told its console.
  const [code] = /\d{6}$/.exec(server.told.at(-1)!)!;
  const check = (token: string) => ask(signed('/login/login', { token, sdkid: '100', 'ext[phone]': phone }));
  // A wrong code does not use up the right one, which is accepted next.
  expect(await check('000')).toMatchObject({ rescode: 1 });
  expect(await check(code)).toMatchObject({ rescode: 0, resdata: { userid: phone } });

  const logon = await server.connect('login');
  // The same code serves again at the log-on server, this time as its digest, so the web check
  // before must have left it valid.
  const record = fill(CMD_GP_Login3rd, { szAccounts: phone, szToken: md5(code), usertype: 100 });
  logon.send(MDM_GP_LOGON, SUB_GP_LOGIN3RD, record);
  await logon.next(MDM_GP_LOGON, SUB_GP_LOGON_FINISH);
});
