/*
 * Talks to a running server through a test client and checks what keeps a connection going and
 * what ends it. A request for gold and its answer serve as proof that both sides still understand
 * each other. Time passes by steps of the server's clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  CMD_GP_AskGold,
  MDM_GP_AUXI,
  MDM_GP_LOGON,
  SUB_GP_ASK_GOLD,
  SUB_GP_MESSAGEBOX,
} from '../../src/base/CMD_Plaza';
import { MDM_KN_COMMAND, SOCKET_PACKAGE, SUB_KN_DETECT_SOCKET } from '../../src/base/GlobalDef';
import { type OpenServer, openServer } from '../testing/evening';
import type { TestClient } from '../testing/TestClient';

let server: OpenServer;
let client: TestClient;
beforeEach(async () => {
  // A line warns on the console when it refuses a packet, which many of these tests provoke.
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  server = await openServer();
  client = await server.connect('aux');
});
afterEach(() => server.close());

const ask = () => client.send(MDM_GP_AUXI, SUB_GP_ASK_GOLD, new CMD_GP_AskGold());
const answer = () => client.next(MDM_GP_LOGON, SUB_GP_MESSAGEBOX);

test('the keys stay in step, whatever the sizes of packets', async () => {
  // Sizes that leave the last word of four bytes incomplete show whether both sides pad it alike
  // when they make the next key. SOCKET_PACKAGE is the longest body allowed.
  for (const size of [0, 1, 2, 3, 5, SOCKET_PACKAGE]) {
    client.sendMessage({ main: 1, sub: 1, body: new Uint8Array(size).fill(size) });
    ask();
    await answer();
  }
});

test('heartbeats come at once and every five seconds, and a silent line ends', async () => {
  // Heartbeats start with the client's first packet, since that brings the key.
  ask();
  const beat = async () => (await client.next(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET)).body.length;
  expect(await beat()).toBe(8);
  server.clock.step(5);
  expect(await beat()).toBe(8);
  // Longer than the 30 seconds of silence that a line bears.
  server.clock.step(35);
  await client.closed();
  // The server may hear of it a moment after the client.
  await expect.poll(() => server.clock.count).toBe(0);
});

test.each<[string, (bytes: Uint8Array) => Uint8Array]>([
  ['cut short', (bytes) => bytes.subarray(0, 20)],
  ['changed', (bytes) => bytes.fill(bytes[13] ^ 1, 13, 14)],
  ['of another version', (bytes) => bytes.fill(67, 3, 4)],
  ['empty', () => new Uint8Array(0)],
])('a packet %s ends the line, not the server', async (_, spoil) => {
  const { sendBytes } = client;
  client.sendBytes = (bytes) => sendBytes.call(client, spoil(bytes));
  ask();
  await client.closed();
  client = await server.connect('aux');
  ask();
  await answer();
});

test('a packet that is too long for other clients ends the line', async () => {
  ask();
  // The request before it has brought the key, so this body is over the limit by exactly one byte.
  client.sendMessage({ main: 1, sub: 1, body: new Uint8Array(SOCKET_PACKAGE + 1) });
  await client.closed();
});

test('a record cut before its numbers ends the line', async () => {
  client.send(MDM_GP_AUXI, SUB_GP_ASK_GOLD, new CMD_GP_AskGold(), 10);
  await client.closed();
});
