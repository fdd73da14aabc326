/*
 * Tests the recording of hands from play to replay. The first two tests play a real hand on a
 * server through `playHand`, then ask for it over the record line or the lists of the gate. The
 * others fill a `World` or a bare `Rounds` by hand, to check who may see a hand and how many are
 * kept. The server is opened anew for each test, so no hand carries over.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  CMD_GR_RecordBatch,
  CMD_GR_ReqRecord,
  CMD_GR_RespRecord,
  MDM_GR_INFO,
  MDM_GR_LOGON,
  MDM_GR_RECORD,
  MDM_GR_STATUS,
  MDM_GR_USER,
  SUB_GR_LOGON_SUCCESS,
  SUB_GR_SERVER_INFO,
  SUB_GR_START_GAMECLIENT,
  SUB_GR_TABLE_STATUS,
  SUB_GR_USER_COME,
  SUB_GR_USER_SCORE,
  SUB_GR_USER_SIT_REQ,
  SubCmdRecord,
} from '../../src/base/CMD_Game';
import {
  CMD_GF_SendGift,
  MDM_GF_FRAME,
  MDM_GF_GAME,
  SUB_GF_OPTION,
  SUB_GF_SCENE,
  SUB_GF_SENDGIFT,
} from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { openWorld } from '../openWorld';
import { attach, enterRoom, getReady, type OpenServer, openServer } from '../testing/evening';
import { GateUser } from '../testing/gateTalk';
import { SUB_CARD, SUB_END, SUB_PLAY, TURN_SECONDS } from '../testing/HighCard';
import { StepClock } from '../testing/StepClock';
import type { TestClient } from '../testing/TestClient';
import type { Line } from '../wire/Line';
import { bytesOf, type Message, message, Packet } from '../wire/packet';
import { Rounds } from './Rounds';
import { recordLine } from './recordLine';

let server: OpenServer;
beforeEach(async () => {
  server = await openServer();
});
afterEach(() => server.close());

/**
 * Plays one hand in a gold room and returns the key it is stored under. `during` runs once the
 * cards are dealt, while the hand is still open.
 */
async function playHand(during = async (_player: TestClient) => {}) {
  const player = await enterRoom(server, 1001);
  player.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
  await attach(player);
  server.clock.step(8);
  // The clock is not stepped again until the cards are out, so this second is also the start of
  // the hand, from which `Recorder` takes the key.
  const dwRoundKey = server.clock.now();
  getReady(player);
  await player.next(MDM_GF_GAME, SUB_CARD);
  await during(player);
  // The player makes no move; the time for the turn runs out and the hand finishes without them.
  server.clock.step(TURN_SECONDS + 2);
  await player.next(MDM_GF_GAME, SUB_END);
  return dwRoundKey;
}

test('a played round comes back packet by packet, and begins with a log-on', async () => {
  const dwRoundKey = await playHand();
  const record = await server.connect(9009);
  // Gold rooms have no table number, so the hand is stored with pass 0.
  const request = { nUserid: 1001, nPass: 0, nKind: 205, dwRoundKey };
  record.send(MDM_GR_RECORD, SubCmdRecord.SUB_GR_REQ_RECORD, fill(CMD_GR_ReqRecord, request));
  const batch = (await record.next(MDM_GR_RECORD, SubCmdRecord.SUB_GR_RECORD_BATCH)).read(CMD_GR_RecordBatch);
  const packets: number[][] = [];
  for (let i = 0; i < batch.count; i++) {
    const { body } = await record.next(MDM_GR_RECORD, SubCmdRecord.SUB_GR_RESP_RECORD);
    // Filled up to 1032 bytes, the 8 of the header and the 1024 a stored body may have, so that
    // the whole record can be read from a shorter packet.
    const whole = Buffer.concat([body, Buffer.alloc(1032 - body.length)]);
    const { CmdInfo, CommandInfo } = new Packet(0, 0, whole).read(CMD_GR_RespRecord).data.Head;
    // The inner header states the size of the inner body alone, so its own 8 bytes are taken off.
    expect(CmdInfo.wDataSize).toBe(body.length - 8);
    packets.push([CommandInfo.wMainCmdID, CommandInfo.wSubCmdID]);
  }
  // The first five are the log-on that `Recorder` puts in front: two arrivals because two sit at
  // the table, the player's own before the other. The order matters, since a client plays them
  // back as they come.
  expect(packets).toEqual([
    [MDM_GR_LOGON, SUB_GR_LOGON_SUCCESS],
    [MDM_GR_INFO, SUB_GR_SERVER_INFO],
    [MDM_GR_USER, SUB_GR_USER_COME],
    [MDM_GR_USER, SUB_GR_USER_COME],
    [MDM_GR_STATUS, SUB_GR_START_GAMECLIENT],
    [MDM_GF_FRAME, SUB_GF_OPTION],
    [MDM_GF_FRAME, SUB_GF_SCENE],
    [MDM_GR_STATUS, SUB_GR_TABLE_STATUS],
    [MDM_GF_GAME, SUB_CARD],
    [MDM_GF_GAME, SUB_PLAY],
    [MDM_GF_GAME, SUB_PLAY],
    [MDM_GF_GAME, SUB_END],
    [MDM_GR_USER, SUB_GR_USER_SCORE],
    [MDM_GR_USER, SUB_GR_USER_SCORE],
    [MDM_GR_STATUS, SUB_GR_TABLE_STATUS],
  ]);
});

test('a round is listed with what all players won by playing, apart from rounds among friends', async () => {
  const msec = await playHand(async (player) => {
    // The gift costs gold during the hand. It must not show in the scores below, which stay at -10
    // and 10.
    player.send(MDM_GF_FRAME, SUB_GF_SENDGIFT, fill(CMD_GF_SendGift, { to: 1, touserid: 900_001 }));
    await player.next(MDM_GF_FRAME, SUB_GF_SENDGIFT);
  });
  const user = await GateUser.signIn(server, 1001);
  const names = { account0: '云卷云舒', account1: '清风徐来', account2: '', account3: '' };
  const row = { kindid: 205, passwd: 0, msec, ...names, score0: -10, score1: 10 };
  const page = { pageNum: 0, pageSize: 5 };
  expect(await user.ask('get_goldroom_his', page)).toMatchObject({ totalCount: 1, pageNum: 0, list: [row] });
  // The same hand must be missing from the list of rounds among friends.
  expect(await user.ask('frecordlist', page)).toMatchObject({ totalCount: 0, list: [] });
});

test.each([
  ['its player', 1001, 'home', SubCmdRecord.SUB_GR_RECORD_BATCH],
  ['a user who did not play', 1002, 'home', SubCmdRecord.SUB_GR_RECORD_ERROR],
  ['somebody where its player has never logged on', 1001, 'elsewhere', SubCmdRecord.SUB_GR_RECORD_ERROR],
])('%s asks for a round, and gets it or not', (_, nUserid, address, answer) => {
  const { world } = openWorld({ clock: new StepClock() });
  // Both users are known at "home". So the second case fails because the user has no such round,
  // and the third because of the address alone.
  for (const id of [1001, 1002]) world.users.remember(world.users.find(id)!, 'home');
  const player = { id: 1001, nickname: '', amount: 0, packets: [message(MDM_GF_GAME, SUB_END)] };
  world.rounds.add({ key: 5, kind: 205, pass: 0, players: [player] });
  const answers: number[] = [];
  // `recordLine` needs no more of a line than its address and `send`; the answers are kept by
  // sub-command.
  const line = { address, send: ({ sub }: Message) => answers.push(sub) } as Partial<Line> as Line;
  // This sets `line.handlers`, so it has to run before they are read.
  recordLine(world, line);
  const ask = line.handlers[MDM_GR_RECORD] as Record<number, (packet: Packet) => void>;
  const wish = bytesOf(fill(CMD_GR_ReqRecord, { nUserid, nKind: 205, dwRoundKey: 5 }));
  ask[SubCmdRecord.SUB_GR_REQ_RECORD](new Packet(0, 0, wish));
  // Only the first answer counts: a granted request goes on with the packet and the end batch, a
  // refused one stops at the error.
  expect(answers[0]).toBe(answer);
});

test('weeks of short visits leave only the last thousand rounds', () => {
  const rounds = new Rounds();
  // A round is listed only for players who have packets, so an empty list here would leave every
  // user without rounds.
  const packets = [message(MDM_GF_GAME, SUB_END)];
  const visit = (id: number) =>
    rounds.add({ key: id, kind: 205, pass: 0, players: [{ id, nickname: '', amount: 0, packets }] });
  for (let id = 1; id <= 1500; id++) visit(id);
  // Of 1500 rounds the first 500 are dropped; users 500 and 501 stand on either side of that
  // limit.
  expect([1, 500, 501, 1500].map((id) => rounds.of(id).length)).toEqual([0, 0, 1, 1]);
});
