/*
 * Plays rooms from the client's side: test clients send packets, and the tests check the seats,
 * statuses, cards, gold and notices that come back. The state they share is `server`, opened anew
 * before each test and closed after it, and time is moved on with its clock. The helpers build on
 * one another: one seats a player, the next brings two players into a hand, and a third lets that
 * hand end while one of them is away. Reading a message uses it up, so a helper that reads one
 * more or one less changes what the expectations after it see.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  CMD_GR_LogonError,
  CMD_GR_SitFailed,
  CMD_GR_UserReqJoinTable,
  CMD_GR_UserReqLookUser,
  CMD_GR_UserScore,
  MDM_GR_LOGON,
  MDM_GR_USER,
  SUB_GR_LOGON_ERROR,
  SUB_GR_SIT_FAILED,
  SUB_GR_USER_COME,
  SUB_GR_USER_LEFT_GAME_REQ,
  SUB_GR_USER_REQ_ENTER_MATCH_ROOM,
  SUB_GR_USER_REQ_JOIN_TABLE,
  SUB_GR_USER_REQ_LOOK_USER,
  SUB_GR_USER_SCORE,
  SUB_GR_USER_SIT_AND_READY,
  SUB_GR_USER_SIT_REQ,
} from '../../src/base/CMD_Game';
import { MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVER } from '../../src/base/CMD_Plaza';
import {
  tagGameServer,
  tagUserInfoHead,
  US_FREE,
  US_LOOKON,
  US_OFFLINE,
  US_PLAY,
  US_READY,
  US_SIT,
} from '../../src/base/GlobalDef';
import {
  CMD_GF_AllowLook,
  CMD_GF_Message,
  CMD_GF_UserChat,
  MDM_GF_FRAME,
  MDM_GF_GAME,
  SMT_CLOSE_GAME,
  SUB_GF_ALLOWLOOK,
  SUB_GF_MESSAGE,
  SUB_GF_USER_CHAT,
} from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { fromGbk, toGbk } from '../../src/base/tools/encodings';
import {
  attach,
  enterRoom,
  getReady,
  knock,
  logOn,
  NO_CHEAT_ROOM,
  nextStatus,
  type OpenServer,
  openServer,
  RICH_ROOM,
} from '../testing/evening';
import { GateUser } from '../testing/gateTalk';
import { Amounts, CardShown, highCard, SUB_CARD, SUB_END, SUB_PLAY, TURN_SECONDS } from '../testing/HighCard';
import type { TestClient } from '../testing/TestClient';
import { Packet } from '../wire/packet';

/**
 * Stands in both the table and the chair field of a user who has no seat.
 */
const NOWHERE = 65535;
let server: OpenServer;
beforeEach(async () => {
  server = await openServer();
});
afterEach(() => server.close());

/**
 * Works only if users sit down in the order of their ids at an empty table 0: the chair must be
 * the id less 1001, so 1002 has to get chair 1. The client's own arrival and status are read here,
 * which leaves the arrivals of other users for the test.
 */
async function sit(userId: number) {
  const client = await enterRoom(server, userId);
  expect(await came(client)).toMatchObject({ dwUserID: userId, wTableID: NOWHERE, cbUserStatus: US_FREE });
  client.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
  expect(await nextStatus(client)).toEqual([userId, 0, userId - 1001, US_SIT]);
  await attach(client);
  return client;
}

/** Two players at one table, in the middle of a hand. */
async function playing() {
  // Statuses are read from the second client only, so that the next one a test reads from it tells
  // of something after the deal. The cards stand in chair order, the first player's at index 0.
  const first = await sit(1001);
  const second = await sit(1002);
  getReady(first);
  expect(await nextStatus(second)).toEqual([1001, 0, 0, US_READY]);
  getReady(second);
  expect(await nextStatus(second)).toEqual([1002, 0, 1, US_READY]);
  return { first, second, cards: [await card(first), await card(second)] };
}

const card = async (client: TestClient) => (await client.next(MDM_GF_GAME, SUB_CARD)).read(CardShown).card;
const end = async (client: TestClient) => (await client.next(MDM_GF_GAME, SUB_END)).read(Amounts).of;
const came = async (client: TestClient) =>
  (await client.next(MDM_GR_USER, SUB_GR_USER_COME)).read(tagUserInfoHead);
const told = async (client: TestClient) => {
  const { wMessageType, szContent } = (await client.next(MDM_GF_FRAME, SUB_GF_MESSAGE)).read(CMD_GF_Message);
  return [wMessageType, fromGbk(szContent)];
};

test('two players see each other come, and talk', async () => {
  const first = await sit(1001);
  const second = await sit(1002);
  expect(await came(first)).toMatchObject({ dwUserID: 1002, wTableID: 0, wChairID: 1, cbUserStatus: US_SIT });
  expect(await came(second)).toMatchObject({ dwUserID: 1001, wTableID: 0, wChairID: 0 });

  // The sender named in the message is false: the server puts in the true one.
  const chat = fill(CMD_GF_UserChat, { wChatLength: 5, dwSendUserID: 1002, szChatMessage: toGbk('你好') });
  // The text goes out as GBK and must come back the same, while the sender's id changes from the
  // false 1002 to 1001.
  first.send(MDM_GF_FRAME, SUB_GF_USER_CHAT, chat, 21);
  const heard = (await second.next(MDM_GF_FRAME, SUB_GF_USER_CHAT)).read(CMD_GF_UserChat);
  expect([heard.dwSendUserID, fromGbk(heard.szChatMessage)]).toEqual([1001, '你好']);
});

test('a hand is played and paid', async () => {
  const { first, second, cards } = await playing();
  first.send(MDM_GF_GAME, SUB_PLAY);
  // Two lines have no order between them. Waiting until the first play has reached the second
  // client makes sure that the turns come in order.
  await second.next(MDM_GF_GAME, SUB_PLAY);
  second.send(MDM_GF_GAME, SUB_PLAY);
  // The stake is 10 and the higher card wins it. With cards 9 and 4 the sign is 1, the hand ends
  // with [10, -10], and user 1001 goes from 50,000 to 50,010.
  const won = 10 * Math.sign(cards[0] - cards[1]);
  expect(await end(second)).toEqual([won, -won]);
  const { dwUserID, UserScore } = (await second.next(MDM_GR_USER, SUB_GR_USER_SCORE)).read(CMD_GR_UserScore);
  expect([dwUserID, UserScore.lGold]).toEqual([1001, 50_000 + won]);
});

test('a loser pays no more than they have, and the winner gets the award of the week, once', async () => {
  // The server that was opened before the test is closed first. The new one goes into the same
  // variable, so the helpers use it and it is closed after the test.
  await server.close();
  server = await openServer({ games: [{ ...highCard(), goldRules: () => ({ stake: 10_000 }) }] });
  const { first, second, cards } = await playing();
  for (const player of [first, second]) {
    player.send(MDM_GF_GAME, SUB_PLAY);
    // The second client hears its own play as well as the other one, so one wait per turn is right
    // for both players.
    await second.next(MDM_GF_GAME, SUB_PLAY);
  }
  // The raised stake takes the loss up to its limit, the 50,000 that a player starts with.
  const won = 50_000 * Math.sign(cards[0] - cards[1]);
  expect(await end(second)).toEqual([won, -won]);
  const winner = await GateUser.signIn(server, won > 0 ? 1001 : 1002);
  // The first request gives the award, and the second one is refused with code 1.
  for (const rescode of [0, 1]) expect(await winner.ask('getaward')).toMatchObject({ rescode });
  // 50,000 at the start and 50,000 won make 100,000, and the award adds 10,000. Had it been paid
  // twice, this would be 120,000.
  expect((await winner.ask('rankgold')).selfgold).toBe(110_000);
});

test('gold that is bought in a room is seen at once: on the way to a seat, and there by everybody', async () => {
  const buyer = await GateUser.signIn(server, 1001);
  // A purchase takes two calls: the order is created first, and its id is then needed for the
  // delivery that adds the gold. Each one is worth 60,000 here, so 50,000 becomes 110,000 and then
  // 170,000.
  const buy = async () => {
    const { orderid } = (await buyer.service('/pay/createorder', { proptype: 'gold', parprice: '6' }))
      .resdata;
    await buyer.service('/pay/hwdelivery', { orderid, purchaseToken: 'token' });
  };
  const gold = async (client: TestClient) => {
    const { dwUserID, UserScore } = (await client.next(MDM_GR_USER, SUB_GR_USER_SCORE)).read(
      CMD_GR_UserScore,
    );
    return [dwUserID, UserScore.lGold];
  };
  const client = await enterRoom(server, 1001);
  await buy();
  // The buyer has no seat yet, so the new score has to reach a user who is merely in the room.
  expect(await gold(client)).toEqual([1001, 110_000]);
  client.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
  await attach(client);
  // User 1001 must be seated by now, as `sit` expects chair 1 for 1002.
  const other = await sit(1002);
  await buy();
  for (const player of [client, other]) expect(await gold(player)).toEqual([1001, 170_000]);
});

test('a change of table takes two steps, which the players of the old table see as well', async () => {
  const first = await sit(1001);
  const second = await sit(1002);
  // The same request means a change of table when it comes from somebody who has a seat.
  second.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
  expect(await nextStatus(first)).toEqual([1002, NOWHERE, NOWHERE, US_FREE]);
  expect(await nextStatus(second)).toEqual([1002, NOWHERE, NOWHERE, US_FREE]);
  // The new seat is at table 1, although a chair at table 0 has just become free.
  expect(await nextStatus(second)).toEqual([1002, 1, 0, US_SIT]);
  second.send(MDM_GR_USER, SUB_GR_USER_LEFT_GAME_REQ);
  expect(await nextStatus(second)).toEqual([1002, NOWHERE, NOWHERE, US_FREE]);
});

test('a player who loses the line finds the hand again, and can enter no other room until it ends', async () => {
  const { first, second, cards } = await playing();
  first.close();
  // The seat is kept while the line is lost: table and chair stay 0, and only the status changes.
  expect(await nextStatus(second)).toEqual([1001, 0, 0, US_OFFLINE]);

  const elsewhere = await knock(server, 1001, RICH_ROOM);
  const { lErrorCode } = (await elsewhere.next(MDM_GR_LOGON, SUB_GR_LOGON_ERROR)).read(CMD_GR_LogonError);
  // The code is that of the room which still holds the seat, plus 100: 205,001 + 100.
  expect(lErrorCode).toBe(205_101);

  // Nine seconds away are too few for the server to play in the absent player's place, so the hand
  // still waits for them.
  server.clock.step(9);
  const back = await enterRoom(server, 1001);
  // The user's own arrival has to come before that of the others, and it shows the old seat with
  // the status of a running hand.
  expect(await came(back)).toMatchObject({ dwUserID: 1001, wTableID: 0, wChairID: 0, cbUserStatus: US_PLAY });
  expect(await came(back)).toMatchObject({ dwUserID: 1002, wTableID: 0, wChairID: 1 });
  expect(await nextStatus(second)).toEqual([1001, 0, 0, US_PLAY]);
  // The client acts on the table from before the loss.
  back.send(MDM_GF_GAME, SUB_PLAY);
  // Opening the table comes after the play on purpose. Until then the member is not attached, and
  // the server drops game packets.
  await attach(back);
  expect(await card(back)).toBe(cards[0]);
  // Neither the outdated play nor one made by the server in the player's absence may have reached
  // the table.
  expect(second.heard.some(({ main, sub }) => main === MDM_GF_GAME && sub === SUB_PLAY)).toBe(false);
});

test('a gold hand goes on without players who have left, or who think too long', async () => {
  const { first, second } = await playing();
  first.send(MDM_GR_USER, SUB_GR_USER_LEFT_GAME_REQ);
  await nextStatus(second);
  // For a player who left on request, two seconds are enough until the server plays in their
  // place. One who merely lost the line is given more time.
  server.clock.step(2);
  await second.next(MDM_GF_GAME, SUB_PLAY);
  // The second player does nothing either, so their turn has to run out before the hand can end.
  server.clock.step(TURN_SECONDS);
  await end(second);
  // The seat of the player who left is given up only when the hand is over.
  expect(await nextStatus(second)).toEqual([1001, NOWHERE, NOWHERE, US_FREE]);
});

/**
 * The first player has lost the line, the hand has ended without them, and the second one is ready for the
 * next.
 */
async function endedWithoutFirst() {
  const { first, second } = await playing();
  first.close();
  expect(await nextStatus(second)).toEqual([1001, 0, 0, US_OFFLINE]);
  // The first step covers the turn of the absent player, the second one that of the player who is
  // still there but does not play.
  server.clock.step(12);
  server.clock.step(TURN_SECONDS);
  await end(second);
  getReady(second);
  expect(await nextStatus(second)).toEqual([1002, 0, 1, US_READY]);
  return second;
}

test('a player who was away when the hand ended finds the seat again', async () => {
  const second = await endedWithoutFirst();
  server.clock.step(15);
  const back = await enterRoom(server, 1001);
  // The hand is over, so the player comes back seated but not ready, and has to say so before the
  // next one.
  expect(await came(back)).toMatchObject({ dwUserID: 1001, wTableID: 0, wChairID: 0, cbUserStatus: US_SIT });
  expect(await nextStatus(second)).toEqual([1001, 0, 0, US_SIT]);
  await attach(back);
  // Together with the 15 seconds before the return this makes 30. An absent player's seat is gone
  // after 23, so coming back has to end that count.
  server.clock.step(15);
  getReady(back);
  expect(await card(back)).toBeGreaterThan(0);
});

test('a player who comes back in the last second has time to open the table', async () => {
  await endedWithoutFirst();
  server.clock.step(18);
  const back = await enterRoom(server, 1001);
  // 18 and 6 seconds make 24, again more than an absent player gets. The return itself must give
  // new time, even before the table is open.
  server.clock.step(6);
  await attach(back);
  getReady(back);
  expect(await card(back)).toBeGreaterThan(0);
});

test('a player who is ready when the line is lost is so after it, and no hand begins before', async () => {
  const first = await sit(1001);
  const second = await sit(1002);
  getReady(first);
  expect(await nextStatus(second)).toEqual([1001, 0, 0, US_READY]);
  first.close();
  expect(await nextStatus(second)).toEqual([1001, 0, 0, US_OFFLINE]);
  getReady(second);
  // Both players are ready now, but the deal waits for the lost line.
  expect(await nextStatus(second)).toEqual([1002, 0, 1, US_READY]);
  const back = await enterRoom(server, 1001);
  // Ready is still the status after the return, so the card comes without another `getReady`.
  const seat = { dwUserID: 1001, wTableID: 0, wChairID: 0, cbUserStatus: US_READY };
  expect(await came(back)).toMatchObject(seat);
  await attach(back);
  expect(await card(back)).toBeGreaterThan(0);
});

test('the seat of a player who does not come back is freed, and the player no longer counted', async () => {
  // Logs on to the lobby anew for each count, as the list comes with the logon. The user test03
  // enters no room and so is not counted.
  const online = async () => {
    const client = await logOn(server, 'test03');
    const { body } = await client.next(MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVER);
    // The body can hold several records, so it is cut to the size of one, and the count is that of
    // the first room in the list.
    return new Packet(0, 0, body.subarray(0, tagGameServer.fieldSize)).read(tagGameServer).dwOnLineCount;
  };
  await endedWithoutFirst();
  server.clock.step(15);
  expect(await online()).toBe(2);
  // 15 and 8 make 23 seconds since the hand ended. That is when the absent player loses the seat
  // and the place in the count.
  server.clock.step(8);
  expect(await online()).toBe(1);
});

test('bots fill the table and play, and make room for a guest', async () => {
  const first = await sit(1001);
  server.clock.step(5);
  // Bots have ids above 900,000, which tells them from the players of these tests.
  expect((await came(first)).dwUserID).toBeGreaterThan(900_000);
  server.clock.step(2);
  getReady(first);
  await card(first);
  // The player makes no move, so the time has to cover their whole turn and the bot's play.
  server.clock.step(TURN_SECONDS + 2);
  await end(first);
  // `sit` expects chair 1 for 1002, the one the bot had, so this fails unless the bot has made
  // room.
  const guest = await sit(1002);
  expect((await came(guest)).dwUserID).toBe(1001);
});

// Chair 0 belongs to user 1001 and chair 1 to a bot, and the table has no others. Whatever chair
// is asked for, the guest must therefore end up on chair 1.
test.each([
  ['the chair that was meant, even from a bot', 1],
  ['another one, if a player sits there', 0],
  ['a chair of the table, whatever was meant', 2],
  ['a chair of the table, whatever was meant', -1],
])('an invited friend gets %s', async (_, chair) => {
  await sit(1001);
  server.clock.step(5);
  const guest = await enterRoom(server, 1002);
  // The last part of the pass is the chair that was meant. It may be taken or lie outside the
  // table, as 2 and -1 do.
  const record = fill(CMD_GR_UserReqJoinTable, { pass: `205.1.1001.0.0.${chair}` });
  guest.send(MDM_GR_USER, SUB_GR_USER_REQ_JOIN_TABLE, record);
  expect(await nextStatus(guest)).toEqual([1002, 0, 1, US_SIT]);
});

test('an onlooker sees the cards with the player’s leave only', async () => {
  const { first, cards } = await playing();
  const onlooker = await enterRoom(server, 1003);
  onlooker.send(MDM_GR_USER, SUB_GR_USER_REQ_LOOK_USER, fill(CMD_GR_UserReqLookUser, { userid: 1001 }));
  // An onlooker carries the table and chair of the player they watch.
  expect(await nextStatus(onlooker)).toEqual([1003, 0, 0, US_LOOKON]);
  await attach(onlooker);
  // Without leave the card is sent as 0, which stands for a hidden one. Once leave is given, the
  // card is sent again without a request.
  expect(await card(onlooker)).toBe(0);
  first.send(MDM_GF_FRAME, SUB_GF_ALLOWLOOK, fill(CMD_GF_AllowLook, { userid: 1003, look: 1 }));
  expect(await card(onlooker)).toBe(cards[0]);
});

test('who looks on behind a bot is told when the last player leaves', async () => {
  const first = await sit(1001);
  server.clock.step(5);
  const bot = await came(first);
  const onlooker = await enterRoom(server, 1003);
  const whom = fill(CMD_GR_UserReqLookUser, { userid: bot.dwUserID });
  onlooker.send(MDM_GR_USER, SUB_GR_USER_REQ_LOOK_USER, whom);
  await attach(onlooker);
  // The bot that is watched stays behind alone, yet the onlooker must be told, since no player is
  // left at the table.
  first.send(MDM_GR_USER, SUB_GR_USER_LEFT_GAME_REQ);
  expect(await told(onlooker)).toEqual([SMT_CLOSE_GAME, '您旁观的玩家已离开']);
});

test('players who keep others waiting are sent back to the lobby', async () => {
  // The elements are awaited one after the other, which keeps the order of seats that `sit` relies
  // on.
  const players = [await sit(1001), await sit(1002)];
  server.clock.step(25);
  for (const player of players)
    expect(await told(player)).toEqual([SMT_CLOSE_GAME, '长时间未准备，您被系统自动离开，请重新进入']);
});

test.each([
  ['a seat', SUB_GR_USER_SIT_AND_READY, undefined],
  ['an invitation', SUB_GR_USER_REQ_JOIN_TABLE, fill(CMD_GR_UserReqJoinTable, { pass: '205.4.1001.0.0.1' })],
])('in the room without choice of table, %s is taken ready', async (_, request, record) => {
  const first = await enterRoom(server, 1001, NO_CHEAT_ROOM);
  const second = await enterRoom(server, 1002, NO_CHEAT_ROOM);
  first.send(MDM_GR_USER, SUB_GR_USER_SIT_AND_READY);
  // The seat is taken and made ready in one step, with no US_SIT status in between.
  expect(await nextStatus(first)).toEqual([1001, 0, 0, US_READY]);
  second.send(MDM_GR_USER, request, record);
  await attach(second);
  // The second player never sends a ready request, so a card proves that taking the seat was
  // enough.
  expect(await card(second)).toBeGreaterThan(0);
});

test.each([
  [SUB_GR_USER_SIT_REQ, '请输入房间号加入好友房'],
  [SUB_GR_USER_REQ_ENTER_MATCH_ROOM, '该房间没有比赛'],
])('a friend room refuses request %i: %s', async (request, text) => {
  // Entering the room works. It is the request for a seat that is refused, with a text of its own
  // for each kind.
  const client = await enterRoom(server, 1001, 12055);
  client.send(MDM_GR_USER, request);
  const { szFailedDescribe } = (await client.next(MDM_GR_USER, SUB_GR_SIT_FAILED)).read(CMD_GR_SitFailed);
  expect(fromGbk(szFailedDescribe)).toBe(text);
});
