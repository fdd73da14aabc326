/*
 * Starts a real server for each test and lets whole clients talk to it over the network: they log
 * on, meet at a table, lose the line and watch a round again. Each client loads its own copy of
 * the modules. A test sends something from one client and waits until the other hears of it, and
 * these waits keep the steps in order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startServer } from '../../server/main';
import { highCard, SUB_CARD, SUB_END, SUB_PLAY } from '../../server/testing/HighCard';
import { LOGON_TYPE } from '../../src/base/facts/lobbyEnums';
import { US_READY } from '../../src/base/GlobalDef';
import { HTTP_GET_CODE } from '../../src/base/globalData/webPaths';

const GOLD = 1;
/**
 * Collects what the server writes to the console. It is not emptied between tests, so only the
 * newest entry counts.
 */
const told: string[] = [];
/**
 * Port 0 lets the system choose a free one. A restart passes the old port instead.
 */
const open = (port = 0) =>
  startServer({
    port,
    games: [highCard()],
    testPassword: 'secret',
    botsAfter: 1000,
    tell: (text) => told.push(text),
  });

let server: Awaited<ReturnType<typeof open>>;
let players: { close(): void }[];
beforeEach(async () => {
  server = await open();
  players = [];
});
afterEach(async () => {
  // Clients go first, so that none of them notices a lost line when the server closes.
  for (const player of players) player.close();
  await server.close();
});

/** A client with sessions of its own, like one in another browser. */
async function newPlayer() {
  // Without this, the import would return the modules already loaded, and all players would share
  // one session.
  vi.resetModules();
  const { Player } = await import('./Player');
  const player = new Player();
  // Noted before it opens, so that it is closed after the test even when opening fails.
  players.push(player);
  return player.open(server.port);
}

async function signedIn(account: string) {
  const player = await newPlayer();
  await player.logOn(LOGON_TYPE.LOGON_KIND_LOCAL, account, 'secret');
  return player;
}

/** Two players at one table of the gold room. */
async function pair() {
  const first = await signedIn('test01');
  const second = await signedIn('test02');
  first.enter(GOLD);
  // The first player must be at the table before the second enters; both then share it.
  await first.hears('scene');
  second.enter(GOLD);
  await second.hears('scene');
  return { first, second };
}

test('a phone logs on with the code that the console shows', async () => {
  const player = await newPlayer();
  await player.web(HTTP_GET_CODE, { phone: '13800000000', type: '2' });
  // The code is the last six characters of the newest line on the console.
  await player.logOn(LOGON_TYPE.LOGON_KIND_3RD_MOBILE, '13800000000', told.at(-1)!.slice(-6));
  expect(player.data._the_user_data._str_mobile).toBe('13800000000');
});

test('two players meet, talk, play, leave and meet again', async () => {
  const { first, second } = await pair();
  // In these events 1001 is the first player and 1002 the second.
  await first.hears('1002 comes');
  second.say('你好，再来一局');
  await first.hears('1002: 你好，再来一局');

  first.send_ready_data(null, 0);
  await second.hears(`1001 is ${US_READY}`);
  second.send_ready_data(null, 0);
  // One player after the other gets a card, plays, and waits until a play is heard. Whose turn it
  // is does not matter, because an early card is passed over.
  for (const player of [first, second]) {
    await player.hears(`game ${SUB_CARD}`);
    player.send_data3(SUB_PLAY);
    // The server passes over a card that comes before the player's turn.
    await player.hears(`game ${SUB_PLAY}`);
  }
  await first.hears(`game ${SUB_END}`);
  await second.hears(`game ${SUB_END}`);

  // The second player changes seats without leaving the game: the first sees them go, and they get
  // a new scene. Only then do they leave and enter again.
  second.re_sit_down(false);
  await first.hears('1002 goes');
  await second.hears('scene');
  second.leave_game();
  second.enter(GOLD);
  await first.hears('1002 comes');
});

test('the server goes down and comes up again, and both players are back', async () => {
  const { first, second } = await pair();
  // The clients come back to the address they know, so the new server needs the same port.
  const { port } = server;
  await server.close();
  await first.hears('line lost');
  server = await open(port);
  await Promise.all([first, second].map((player) => player.hears('scene')));
  // The scene alone is not enough: the gate has to accept the first player again too before the
  // talk goes on.
  await first.until(() => first.gate.m_bIsAuthSuccess, 'the gate again');
  second.say('回来了');
  await first.hears('1002: 回来了');
});

test('a played round can be watched again', async () => {
  const { first, second } = await pair();
  for (const player of [first, second]) player.send_ready_data(null, 0);
  for (const player of [first, second]) {
    await player.hears(`game ${SUB_CARD}`);
    player.send_data3(SUB_PLAY);
    // The server passes over a card that comes before the player's turn.
    await player.hears(`game ${SUB_PLAY}`);
  }
  await first.hears(`game ${SUB_END}`);
  first.leave_game();

  let rounds: { kindid: number; passwd: number; msec: number }[] = [];
  // The callback is set before the question is sent, so that the answer cannot come too early.
  first.gate.AddCallback('get_goldroom_his', {
    OnWSMessage: (_, answer) => {
      rounds = answer.list;
    },
  });
  first.gate.send(JSON.stringify({ cmd: 'get_goldroom_his', type: 'friend', pageNum: 0, pageSize: 5 }));
  await first.until(() => rounds.length > 0, 'the list of rounds');
  first.replay(rounds[0].kindid, rounds[0].passwd, rounds[0].msec);
  // The replay has to bring the same events as the round itself, in this order, from sitting down
  // to the end.
  for (const event of ['at a table', 'scene', `game ${SUB_CARD}`, `game ${SUB_PLAY}`, `game ${SUB_END}`]) {
    await first.hears(event);
  }
});
