/*
 * Starts a whole server for a test and takes clients through the steps of a player: log on, enter
 * a room, open the scene, get ready. The helpers talk to the server over real sockets, while the
 * clock and the random numbers belong to the test. `enterRoom` builds on `knock`, and the client
 * it returns is what `attach`, `getReady` and `nextStatus` need.
 */
import {
  CMD_GR_LogonByUserID2,
  CMD_GR_UserStatus,
  MDM_GR_LOGON,
  MDM_GR_USER,
  SUB_GR_LOGON_FINISH,
  SUB_GR_LOGON_USERID2,
  SUB_GR_USER_STATUS,
} from '../../src/base/CMD_Game';
import { CMD_GP_LogonByAccounts2, MDM_GP_LOGON, SUB_GP_LOGON_ACCOUNTS2 } from '../../src/base/CMD_Plaza';
import { MDM_GF_FRAME, SUB_GF_INFO, SUB_GF_SCENE, SUB_GF_USER_READY } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { seededRandom } from '../../src/base/testing/random';
import { md5 } from '../../src/base/tools/md5';
import { startServer } from '../main';
import type { ServerOptions } from '../options';
import { highCard } from './HighCard';
import { StepClock } from './StepClock';
import { TestClient } from './TestClient';

/**
 * Clients send this digest, so it has to match the `testPassword` that `openServer` sets.
 */
export const PASSWORD = md5('secret');
/** The rooms of the test game. */
export const GOLD_ROOM = 12051;
export const RICH_ROOM = 12052;
export const NO_CHEAT_ROOM = 12054;
export const FRIEND_ROOM = 12055;

/** A server with a clock to step and repeatable random numbers. Closing it throws the server's own faults. */
export async function openServer(options: Partial<ServerOptions> = {}) {
  const clock = new StepClock();
  const told: string[] = [];
  const faults: unknown[] = [];
  // The given options are spread last and replace these defaults. A test that passes its own
  // `onFault` therefore leaves `faults` empty, and `close` then throws nothing from it.
  const server = await startServer({
    testPassword: 'secret',
    games: [highCard()],
    clock,
    random: seededRandom(7),
    tell: (text) => told.push(text),
    onFault: (fault) => faults.push(fault),
    ...options,
  });
  const close = async () => {
    // Closing comes first, so that the server is down even when a fault is thrown, and faults
    // during the closing count too. Only the first one is thrown.
    await server.close();
    if (faults.length > 0) throw faults[0];
  };
  return {
    ...server,
    close,
    clock,
    told,
    connect: (path: string | number) => TestClient.connect(server.address, path),
  };
}

export type OpenServer = Awaited<ReturnType<typeof openServer>>;

/**
 * Doesn't wait for the reply, so a test can expect either a welcome or a refusal.
 */
export async function logOn(server: OpenServer, szAccounts: string, szPassWord = PASSWORD) {
  const client = await server.connect('login');
  return client.send(
    MDM_GP_LOGON,
    SUB_GP_LOGON_ACCOUNTS2,
    fill(CMD_GP_LogonByAccounts2, { szAccounts, szPassWord }),
  );
}

/** Asks to be let into a room. */
export async function knock(server: OpenServer, dwUserID: number, port: number) {
  const client = await server.connect(port);
  const record = fill(CMD_GR_LogonByUserID2, { dwUserID, szPassWord: PASSWORD });
  return client.send(MDM_GR_LOGON, SUB_GR_LOGON_USERID2, record);
}

/** Logs a user on to a room. */
export async function enterRoom(server: OpenServer, userId: number, port = GOLD_ROOM) {
  const client = await knock(server, userId, port);
  // Packets that came before this one stay queued in the client and can still be asked for.
  await client.next(MDM_GR_LOGON, SUB_GR_LOGON_FINISH);
  return client;
}

/**
 * Gives user, table, chair and status as a plain list, which a test can compare in one go.
 */
export async function nextStatus(client: TestClient) {
  const { dwUserID, wTableID, wChairID, cbUserStatus } = (
    await client.next(MDM_GR_USER, SUB_GR_USER_STATUS)
  ).read(CMD_GR_UserStatus);
  return [dwUserID, wTableID, wChairID, cbUserStatus];
}

/** Opens the game scene, as a client does at a table. */
export async function attach(client: TestClient) {
  client.send(MDM_GF_FRAME, SUB_GF_INFO);
  return client.next(MDM_GF_FRAME, SUB_GF_SCENE);
}

export const getReady = (client: TestClient) => client.send(MDM_GF_FRAME, SUB_GF_USER_READY);
