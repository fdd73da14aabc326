/*
 * Takes friend tables from opening to bill on a test server, with their numbers, fees, votes, lost
 * lines and bots. User 1001 owns the table and sits in chair 0; the guest, 1002, takes chair 1.
 * Successive calls of `next` yield successive packets of a kind, so the order of the waits
 * matters, and in several tests the arrival of a packet is the whole check. Hands, votes and bots
 * move on in time only when a test steps the clock.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  CMD_GR_SitFailed,
  CMD_GR_TableInfo2,
  CMD_GR_UserReqJoinTable,
  CMD_GR_UserReqLookUser,
  CMD_GR_UserReqNewTable,
  CMD_GR_UserScore,
  MDM_GR_STATUS,
  MDM_GR_USER,
  SUB_GR_SIT_FAILED,
  SUB_GR_TABLE_INFO2,
  SUB_GR_USER_COME,
  SUB_GR_USER_REQ_JOIN_TABLE,
  SUB_GR_USER_REQ_LOOK_USER,
  SUB_GR_USER_REQ_NEW_TABLE,
  SUB_GR_USER_SCORE,
} from '../../src/base/CMD_Game';
import { tagUserInfoHead, US_LOOKON, US_READY } from '../../src/base/GlobalDef';
import {
  CMD_GF_DiamondFee,
  CMD_GF_Message,
  CMD_GF_PlayerDismissState,
  CMD_GF_RespDissTable,
  MDM_GF_FRAME,
  MDM_GF_GAME,
  SUB_GF_DIAMOND_FEE,
  SUB_GF_MESSAGE,
  SUB_GF_PLAYER_DISMISS_STATE,
  SUB_GF_REQ_DISS_TABLE,
  SUB_GF_RESP_DISS_TABLE,
} from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { fromGbk } from '../../src/base/tools/encodings';
import {
  attach,
  enterRoom,
  FRIEND_ROOM,
  GOLD_ROOM,
  getReady,
  knock,
  nextStatus,
  type OpenServer,
  openServer,
} from '../testing/evening';
import { GateUser } from '../testing/gateTalk';
import { Amounts, SUB_BILL, SUB_CARD, SUB_END, SUB_PLAY, TURN_SECONDS } from '../testing/HighCard';
import type { TestClient } from '../testing/TestClient';

let server: OpenServer;
beforeEach(async () => {
  server = await openServer();
});
afterEach(() => server.close());

const info = async (client: TestClient) =>
  (await client.next(MDM_GR_STATUS, SUB_GR_TABLE_INFO2)).read(CMD_GR_TableInfo2);

async function openTable(rule = '{"js":4,"df":1,"feetype":1}') {
  const owner = await enterRoom(server, 1001, FRIEND_ROOM);
  owner.send(MDM_GR_USER, SUB_GR_USER_REQ_NEW_TABLE, fill(CMD_GR_UserReqNewTable, { rule }));
  const table = await info(owner);
  await attach(owner);
  return { owner, table, pass: table.pass };
}

/**
 * Doesn't wait for the answer, because some tests expect a seat and others a refusal.
 */
async function join(pass: string) {
  const guest = await enterRoom(server, 1002, FRIEND_ROOM);
  return guest.send(MDM_GR_USER, SUB_GR_USER_REQ_JOIN_TABLE, fill(CMD_GR_UserReqJoinTable, { pass }));
}

async function openPair(rule?: string) {
  const { owner, pass } = await openTable(rule);
  const guest = await join(pass);
  await attach(guest);
  return { owner, guest };
}

/**
 * Expects the players in the order of their turns and returns what each chair won.
 */
async function playRound(players: TestClient[]) {
  for (const player of players) getReady(player);
  for (const player of players) {
    await player.next(MDM_GF_GAME, SUB_CARD);
    player.send(MDM_GF_GAME, SUB_PLAY);
    // Everyone reads this move before the next player acts. Otherwise an unread move would be
    // taken for a later one.
    for (const witness of players) await witness.next(MDM_GF_GAME, SUB_PLAY);
  }
  return (await players[0].next(MDM_GF_GAME, SUB_END)).read(Amounts).of;
}

const states = async (client: TestClient) => {
  // One entry for each of the two chairs; the rest of the array is cut off.
  const packet = await client.next(MDM_GF_FRAME, SUB_GF_PLAYER_DISMISS_STATE);
  return packet.read(CMD_GF_PlayerDismissState).state.slice(0, 2);
};
const answer = (client: TestClient, opcode: number) =>
  client.send(MDM_GF_FRAME, SUB_GF_RESP_DISS_TABLE, fill(CMD_GF_RespDissTable, { opcode }));

// The number starts with the digit of the game, 4, and that of the room, 5. The third digit is
// even for a fee in diamonds and odd for gold. Rules that are missing or out of range fall back:
// `js` becomes 4 unless it is 8, so 1e9 gives 4 rounds, and text that holds no rules gives the
// usual values.
test.each([
  ['{"js":8,"df":7,"feetype":1}', 8, 1, /^45[02468]\d{3}$/],
  ['{"js":4,"df":2,"feetype":2}', 4, 2, /^45[13579]\d{3}$/],
  ['{"js":1e9,"__proto__":{"df":1}}', 4, 1, /^45[02468]\d{3}$/],
  ['no rules', 4, 1, /^45[02468]\d{3}$/],
])('a table for %s', async (rule, rounds, fee, number) => {
  const { table } = await openTable(rule);
  expect([table.nJS, table.nFeeType, table.dwTableOwner]).toEqual([rounds, fee, 1001]);
  expect(table.pass).toMatch(number);
});

test('friends join by number or invitation, play their rounds and get the bill', async () => {
  const { owner, pass } = await openTable();
  // An invitation is a longer text that ends with the number of the table.
  const guest = await join(`205.5.1001.0.0.1.${pass}`);
  expect((await info(guest)).pass).toBe(pass);
  await attach(guest);
  const sums = [0, 0];
  // Four rounds, as `js` is 4 in the usual rule. The bill must equal the sum of the single
  // results, chair by chair.
  for (let round = 0; round < 4; round++) {
    const amounts = await playRound([owner, guest]);
    for (const chair of [0, 1]) sums[chair] += amounts[chair];
  }
  const fee = (await owner.next(MDM_GF_FRAME, SUB_GF_DIAMOND_FEE)).read(CMD_GF_DiamondFee);
  // A short table costs 2 diamonds; one of 8 rounds would cost 3.
  expect(fee).toMatchObject({ diamond: 2, orig: 2 });
  expect((await guest.next(MDM_GF_GAME, SUB_BILL)).read(Amounts).of).toEqual(sums);

  // The table ended with its last round, so its number no longer leads anywhere.
  const late = await join(pass);
  await late.next(MDM_GR_USER, SUB_GR_SIT_FAILED);
});

test('the fee in gold is taken after the first round only, and the table is told at once', async () => {
  const { owner, guest } = await openPair('{"feetype":2}');
  await playRound([owner, guest]);
  const score = async () => (await guest.next(MDM_GR_USER, SUB_GR_USER_SCORE)).read(CMD_GR_UserScore);
  // The end of the round sends a score for each chair, first the owner's and then the guest's. The
  // third score is the owner's again, now less the fee of 10,000.
  const [before, , after] = [await score(), await score(), await score()];
  expect([before.dwUserID, after.dwUserID]).toEqual([1001, 1001]);
  expect(before.UserScore.lGold - after.UserScore.lGold).toBe(10_000);
  const [won] = await playRound([owner, guest]);
  const user = await GateUser.signIn(server, 1001);
  // The gold differs from the balance after the fee by just the second round's result, so no
  // second fee was taken.
  expect((await user.ask('rankgold')).selfgold).toBe(after.UserScore.lGold + won);
});

test('a friend with too little gold for the stakes can look on, but not sit down', async () => {
  const owner = await GateUser.signIn(server, 1001);
  // A base score of 30 asks for 30 * 2000 = 60,000 gold, and the owner needs 10,000 more for the
  // fee. The owner therefore changes diamonds into gold first.
  await owner.web('/exchange/diamondToGold', { diamond: '4' });
  const { pass } = await openTable('{"df":30,"feetype":2}');
  const friend = await join(pass);
  friend.send(MDM_GR_USER, SUB_GR_USER_REQ_LOOK_USER, fill(CMD_GR_UserReqLookUser, { userid: 1001 }));
  // An onlooker is listed with the chair of the watched player, here the owner's chair 0.
  expect(await nextStatus(friend)).toEqual([1002, 0, 0, US_LOOKON]);
});

test('one refusal keeps the table, consent of all ends it', async () => {
  const { owner, guest } = await openPair();
  await playRound([owner, guest]);
  owner.send(MDM_GF_FRAME, SUB_GF_REQ_DISS_TABLE);
  // The chair that asked shows 2. The guest's entry is 1 while the answer is open and turns to 3
  // with the refusal.
  expect(await states(guest)).toEqual([2, 1]);
  answer(guest, 0);
  expect(await states(guest)).toEqual([2, 3]);
  // Who was away meanwhile may still see the vote.
  const back = await enterRoom(server, 1001, FRIEND_ROOM);
  await attach(back);
  expect(await states(back)).toEqual([2, 3]);
  // No vote is running now, so this consent must not count. The next request starts afresh, with
  // the guest's answer open again.
  answer(guest, 1);
  back.send(MDM_GF_FRAME, SUB_GF_REQ_DISS_TABLE);
  expect(await states(guest)).toEqual([2, 1]);
  answer(guest, 1);
  await back.next(MDM_GF_GAME, SUB_BILL);
});

test('a friend who tries another room between two rounds keeps the seat', async () => {
  const { owner, guest } = await openPair();
  await playRound([owner, guest]);
  // Whether the other room lets the guest in is not checked here, only that trying does not cost
  // the seat.
  await knock(server, 1002, GOLD_ROOM);
  await server.settle();
  const back = await enterRoom(server, 1002, FRIEND_ROOM);
  const seat = (await back.next(MDM_GR_USER, SUB_GR_USER_COME)).read(tagUserInfoHead);
  expect([seat.wTableID, seat.wChairID]).toEqual([0, 1]);
});

test('no time is lost while the players vote', async () => {
  const { owner, guest } = await openPair();
  for (const player of [owner, guest]) getReady(player);
  await guest.next(MDM_GF_GAME, SUB_CARD);
  // Leaves one second of the turn.
  server.clock.step(TURN_SECONDS - 1);
  owner.send(MDM_GF_FRAME, SUB_GF_REQ_DISS_TABLE);
  await states(guest);
  // Far longer than the rest of the turn, but the game's clock stands still during the vote.
  server.clock.step(20);
  answer(guest, 0);
  expect(await states(owner)).toEqual([2, 1]);
  expect(await states(owner)).toEqual([2, 3]);
  // No move has been made for the owner yet. The one second left runs out only with the step
  // below, and then the move comes without the owner's doing.
  expect(owner.heard.some(({ main, sub }) => main === MDM_GF_GAME && sub === SUB_PLAY)).toBe(false);
  server.clock.step(1);
  await owner.next(MDM_GF_GAME, SUB_PLAY);
});

/** Lets time pass. Each packet keeps a line open: silent ones are ended. */
async function letPass(seconds: number, ...clients: TestClient[]) {
  // Steps of 20 seconds, so 120 seconds take six rounds of packets. A client that isn't passed in
  // sends nothing and may lose its line.
  for (let passed = 0; passed < seconds; passed += 20) {
    for (const client of clients) await attach(client);
    server.clock.step(20);
  }
}

test('silence is consent', async () => {
  const { owner, guest } = await openPair();
  await playRound([owner, guest]);
  guest.send(MDM_GF_FRAME, SUB_GF_REQ_DISS_TABLE);
  await states(owner);
  // Both lines stay open, but the owner gives no answer. The packets that keep the lines alive
  // must not count as one.
  await letPass(120, owner, guest);
  await owner.next(MDM_GF_GAME, SUB_BILL);
});

/** Gets ready and starts a hand with a bot, which comes some time after the player is ready. */
async function playWithBot(player: TestClient) {
  getReady(player);
  // Skips earlier statuses. The server must know that the player is ready before the clock moves,
  // or the time would pass before the bot's wait begins.
  while ((await nextStatus(player))[3] !== US_READY);
  server.clock.step(20);
  server.clock.step(2);
  await player.next(MDM_GF_GAME, SUB_CARD);
}

test('a bot plays when no friend comes, and makes room for one between the rounds', async () => {
  const { owner, pass } = await openTable();
  await playWithBot(owner);
  const guest = await join(pass);
  // The bot's chair can't be taken over while the hand is running, so the friend is turned away.
  const { szFailedDescribe } = (await guest.next(MDM_GR_USER, SUB_GR_SIT_FAILED)).read(CMD_GR_SitFailed);
  expect(fromGbk(szFailedDescribe)).toBe('牌局正在进行，请在本局结束后加入');

  owner.send(MDM_GF_GAME, SUB_PLAY);
  await owner.next(MDM_GF_GAME, SUB_PLAY);
  server.clock.step(2);
  await owner.next(MDM_GF_GAME, SUB_END);
  // The same client asks again after the hand. The bot now gives up its chair, and the round below
  // is played by the two people alone.
  guest.send(MDM_GR_USER, SUB_GR_USER_REQ_JOIN_TABLE, fill(CMD_GR_UserReqJoinTable, { pass }));
  await attach(guest);
  await playRound([owner, guest]);
});

test('bots agree to end the table', async () => {
  const { owner } = await openTable();
  await playWithBot(owner);
  owner.send(MDM_GF_FRAME, SUB_GF_REQ_DISS_TABLE);
  // Nobody answers and the clock isn't stepped, so the bill depends on the bot's consent alone.
  // The vote may end the table in the middle of a hand.
  await owner.next(MDM_GF_GAME, SUB_BILL);
});

test('before the first round a guest can leave, and the owner closes the table', async () => {
  const { owner, guest } = await openPair();
  const told = async (client: TestClient) =>
    fromGbk((await client.next(MDM_GF_FRAME, SUB_GF_MESSAGE)).read(CMD_GF_Message).szContent);
  // The same request that starts a vote later on takes effect at once before the first round: from
  // the guest it means leaving, from the owner closing the table.
  guest.send(MDM_GF_FRAME, SUB_GF_REQ_DISS_TABLE);
  expect(await told(guest)).toBe('您已离开房间');
  owner.send(MDM_GF_FRAME, SUB_GF_REQ_DISS_TABLE);
  expect(await told(owner)).toBe('房间已解散');
});

test('a table that its last guest leaves long after the owner has gone does not stay for ever', async () => {
  const { owner, guest } = await openPair();
  owner.close();
  // Only the guest sends packets, so the table outlives the owner's line for 700 seconds.
  await letPass(700, guest);
  guest.send(MDM_GF_FRAME, SUB_GF_REQ_DISS_TABLE);
  await guest.next(MDM_GF_FRAME, SUB_GF_MESSAGE);
  server.clock.step(600);
  // There is no `expect`: a table that still held the owner's seat would keep the owner from
  // entering another room, and this call would fail.
  await enterRoom(server, 1001);
});
