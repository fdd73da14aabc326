/*
 * Checks that the server survives odd input and sudden ends. One test asks for a strange web path,
 * one closes the server during a hand, and one sends random packets through every kind of door
 * before a normal logon and a normal seat must still work. Game time moves only when a test steps
 * the server's clock, so long waits cost no real time.
 */
import { expect, test, vi } from 'vitest';
import {
  CMD_GR_LogonByUserID2,
  MDM_GR_LOGON,
  MDM_GR_RECORD,
  MDM_GR_USER,
  SUB_GR_LOGON_USERID2,
  SUB_GR_USER_SIT_REQ,
} from '../src/base/CMD_Game';
import { MDM_GG_GATE } from '../src/base/CMD_Gate';
import { MDM_GP_AUXI, MDM_GP_LOGON } from '../src/base/CMD_Plaza';
import { MDM_GF_FRAME, MDM_GF_GAME } from '../src/base/GlobalFrame';
import { fill } from '../src/base/record';
import { dice } from '../src/base/testing/random';
import {
  attach,
  enterRoom,
  FRIEND_ROOM,
  GOLD_ROOM,
  getReady,
  logOn,
  nextStatus,
  openServer,
  PASSWORD,
} from './testing/evening';
import { SUB_CARD } from './testing/HighCard';
import type { TestClient } from './testing/TestClient';

const SUBS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 100, 116, 117, 200, 303, 304, 305, 306, 307, 309];
/**
 * The largest body, 2048 bytes, stays below the maxPayload of 4096 in main.ts, so size alone does
 * not end a line.
 */
const SIZES = [0, 1, 4, 7, 8, 16, 20, 32, 72, 112, 160, 196, 536, 1028, 1060, 2048];

test('an odd address is not found', async () => {
  const server = await openServer();
  // Relative to a base, the path // reads as a URL with an empty host and can't be parsed. The
  // request must still get an answer.
  expect((await fetch(`http://127.0.0.1:${server.port}//`)).status).toBe(404);
  await server.close();
});

test('a server that closes in the middle of a hand waits for nobody to return', async () => {
  const server = await openServer();
  const client = await enterRoom(server, 1001);
  client.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
  await attach(client);
  server.clock.step(7);
  await getReady(client).next(MDM_GF_GAME, SUB_CARD);
  await server.close();
  // What the ends of lines set off has come by then.
  await new Promise((resolve) => setTimeout(resolve, 50));
  // A lost line can start a new timer, such as the 10 seconds a gold table waits for a return.
  // That is why close in main.ts stops the clock only after the sockets have ended.
  expect(server.clock.count).toBe(0);
});

test('the server goes on, whatever packets clients send', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const server = await openServer();
  const below = dice(42);
  // Opens a line that has logged on and asked for a seat. Only users 1001 to 1004 are picked, so
  // the same user comes again and again, often while an earlier line is still open.
  const inside = async (port: number) => {
    const client = await server.connect(port);
    const who = fill(CMD_GR_LogonByUserID2, { dwUserID: 1001 + below(4), szPassWord: PASSWORD });
    return client.send(MDM_GR_LOGON, SUB_GR_LOGON_USERID2, who).send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
  };
  // Each entry pairs a door with main codes to send there. GOLD_ROOM comes twice: once before any
  // logon, once from inside.
  const ways: [mains: number[], open: () => Promise<TestClient>][] = [
    [[MDM_GP_LOGON], () => server.connect('login')],
    [[MDM_GP_AUXI], () => server.connect('aux')],
    [[MDM_GG_GATE], () => server.connect('gate')],
    [[MDM_GR_RECORD], () => server.connect(9009)],
    [[MDM_GR_LOGON], () => server.connect(GOLD_ROOM)],
    [[MDM_GR_USER, MDM_GF_FRAME, MDM_GF_GAME], () => inside(GOLD_ROOM)],
    [[MDM_GR_USER, MDM_GF_FRAME, MDM_GF_GAME], () => inside(FRIEND_ROOM)],
  ];
  for (let line = 0; line < 400; line++) {
    const [mains, open] = ways[line % ways.length];
    const client = await open();
    for (let i = 0; i < 12; i++) {
      // below(3) is 0, 1 or 2, and both 1 and 2 give a zero byte, so about a third of the bytes
      // are random.
      const body = Uint8Array.from({ length: SIZES[below(SIZES.length)] }, () => (below(3) ? 0 : below(256)));
      client.sendMessage({ main: mains[below(mains.length)], sub: SUBS[below(SUBS.length)], body });
    }
    if (below(2)) client.close();
    server.clock.step(below(8));
  }
  await logOn(server, 'test01').then((client) => client.next(7, 102));
  // Ends the tables that players have left behind.
  server.clock.step(3600);
  // User 1004 is among those whom `inside` picked, so this also shows that nothing left from the
  // random packets bars the way to a seat.
  const client = await enterRoom(server, 1004);
  client.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
  expect((await nextStatus(client))[0]).toBe(1004);
  await server.close();
});
