/*
 * Checks how a bot reacts to talk and thrown gifts, and what a throw costs. The player, 1001, sits
 * in chair 0 and the bot in chair 1. Nothing a bot does after a delay happens until a test steps
 * the server's clock.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  CMD_GR_UserScore,
  MDM_GR_USER,
  SUB_GR_USER_SCORE,
  SUB_GR_USER_SIT_REQ,
} from '../../src/base/CMD_Game';
import {
  CMD_GF_Message,
  CMD_GF_SendGift,
  MDM_GF_FRAME,
  MDM_GF_GAME,
  SUB_GF_APPLYLOOK,
  SUB_GF_MESSAGE,
  SUB_GF_SENDGIFT,
} from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { fromGbk } from '../../src/base/tools/encodings';
import { SUB_C_PLAY_CHAT, SUB_C_PLAY_EMOTION, struct_play_chat } from '../../src/base/wire/talk';
import { attach, enterRoom, getReady, type OpenServer, openServer } from '../testing/evening';
import { SUB_CARD } from '../testing/HighCard';
import type { TestClient } from '../testing/TestClient';

let server: OpenServer;
let player: TestClient;

/** Each test begins with a player and a bot at a table. */
beforeEach(async () => {
  server = await openServer();
  player = await enterRoom(server, 1001);
  player.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
  await attach(player);
  // Long enough for the bot to come and sit down.
  server.clock.step(7);
});
afterEach(() => server.close());

const BOT = 900_001;
const throwAt = (touserid: number, gift: number) =>
  player.send(MDM_GF_FRAME, SUB_GF_SENDGIFT, fill(CMD_GF_SendGift, { to: 1, gift, touserid }));
const flight = async () => (await player.next(MDM_GF_FRAME, SUB_GF_SENDGIFT)).read(CMD_GF_SendGift);

test('a bot answers a player who speaks, and another one comes to look on', async () => {
  getReady(player);
  await player.next(MDM_GF_GAME, SUB_CARD);
  // The packet claims chair 1, but the server tells the phrase with the sender's real chair, 0.
  // Reading this echo first also keeps it out of the race below.
  player.send(MDM_GF_GAME, SUB_C_PLAY_CHAT, fill(struct_play_chat, { _int_chair_id: 1, _int_index: 3 }));
  const said = (await player.next(MDM_GF_GAME, SUB_C_PLAY_CHAT)).read(struct_play_chat);
  expect([said._int_chair_id, said._int_index]).toEqual([0, 3]);
  server.clock.step(4);
  const answers = [SUB_C_PLAY_CHAT, SUB_C_PLAY_EMOTION].map((sub) => player.next(MDM_GF_GAME, sub));
  // The bot may answer with a phrase or an emotion. Whichever comes first will do, since both can
  // be read for the chair with the same record.
  expect((await Promise.race(answers)).read(struct_play_chat)._int_chair_id).toBe(1);
  server.clock.step(5);
  await player.next(MDM_GF_FRAME, SUB_GF_APPLYLOOK);
});

test('a player pays for a throw, and the bot throws something back', async () => {
  throwAt(BOT, 2);
  expect(await flight()).toMatchObject({ from: 0, to: 1, gift: 2, fromuserid: 1001, touserid: BOT });
  const { dwUserID, UserScore } = (await player.next(MDM_GR_USER, SUB_GR_USER_SCORE)).read(CMD_GR_UserScore);
  expect([dwUserID, UserScore.lGold]).toEqual([1001, 49_000]);
  server.clock.step(4);
  expect(await flight()).toMatchObject({ from: 1, to: 0, fromuserid: BOT, touserid: 1001 });
});

test("nothing flies that is unknown, or that the player can't pay", async () => {
  throwAt(BOT, 8);
  // With the unknown gift above, these make 52 requests, of which 50 fly: the unknown one is
  // dropped and the last one can't be paid.
  for (let i = 0; i < 51; i++) throwAt(BOT, 1);
  // The refusal answers the last throw, so by the time it arrives the flights before it have been
  // heard and can be counted.
  const { szContent } = (await player.next(MDM_GF_FRAME, SUB_GF_MESSAGE)).read(CMD_GF_Message);
  expect(fromGbk(szContent)).toBe('金币不足，不能赠送');
  expect(player.heard.filter(({ sub }) => sub === SUB_GF_SENDGIFT).length).toBe(50);
});
