/*
 * Plays the friend centre through real sign-ins on an open server, from requests and groups to
 * messages, presents and bots. Ann and Ben are signed in anew before each test, so ties, letters
 * and fame start empty. `ask` is used where a command has an answer, `say` where it has none, and
 * `hears` for what the gate sends unasked. Bots act by the server's clock, so those tests step it
 * past the bot's delay before they listen.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { MDM_GR_USER, SUB_GR_USER_SIT_REQ, SUB_GR_USER_STANDUP_REQ } from '../../../src/base/CMD_Game';
import {
  AGREED,
  ASKED,
  ASKS,
  COME,
  FRIEND,
  LEAVE,
  OP_LIKE,
  REFUSED,
} from '../../../src/base/facts/friendCodes';
import { attach, enterRoom, type OpenServer, openServer } from '../../testing/evening';
import { GateUser } from '../../testing/gateTalk';

let server: OpenServer;
let ann: GateUser;
let ben: GateUser;
beforeEach(async () => {
  server = await openServer();
  ann = await GateUser.signIn(server, 1001);
  ben = await GateUser.signIn(server, 1002);
});
afterEach(() => server.close());

/**
 * Reads the tie as the user's own list shows it; undefined means that there is none. The request
 * for the list also makes the neighbours send theirs, which does not matter for the tie looked up.
 */
const tieOf = async (user: GateUser, other: GateUser) => {
  const { friendlist } = await user.ask('flist');
  return friendlist.find(({ userid }: { userid: number }) => userid === other.id)?.ftype;
};

/**
 * Ends by waiting for Ann's notice, so the tie is known to both before the test goes on.
 */
async function makeFriends() {
  await ann.ask('addid', { userid: ben.id });
  await ben.ask('opreq', { userid: ann.id, opcode: AGREED });
  await ann.hears('opreq');
}

test('one asks, the other agrees, and both have a friend until one of them leaves', async () => {
  expect(await ann.ask('findid', { userid: ben.id })).toMatchObject({
    rescode: 0,
    friendinfo: { userid: 1002, nick: '山间明月' },
  });
  expect(await ann.ask('addid', { userid: ben.id })).toMatchObject({ rescode: 0 });
  expect((await ben.hears('addreq')).friendinfo.userid).toBe(ann.id);
  // One request is seen differently from its two ends: the sender has ASKED, the receiver has
  // ASKS.
  expect([await tieOf(ann, ben), await tieOf(ben, ann)]).toEqual([ASKED, ASKS]);

  const done = await ben.ask('opreq', { userid: ann.id, opcode: AGREED });
  expect(done).toEqual({ cmd: 'opreq', rescode: 0, resmsg: '' });
  expect(await ann.hears('opreq')).toEqual({ cmd: 'opreq', userid: ben.id, opcode: AGREED });
  expect([await tieOf(ann, ben), await tieOf(ben, ann)]).toEqual([FRIEND, FRIEND]);

  await ann.ask('delf', { userid: ben.id });
  // Ann alone ends the friendship, yet Ben's side is gone too, since `part` deletes both. His
  // message is then refused for want of a tie.
  expect(await tieOf(ben, ann)).toBeUndefined();
  expect((await ben.ask('fchat', { userid: ann.id, msg: '在吗' })).resmsg).toBe('对方已不是你的好友');
});

test('a refusal ends a request, and two requests are an agreement', async () => {
  await ann.ask('addid', { userid: ben.id });
  await ben.ask('opreq', { userid: ann.id, opcode: REFUSED });
  expect((await ann.hears('opreq')).opcode).toBe(REFUSED);
  // The refusal has removed the request from both sides, so a later change of mind finds nothing
  // to agree to.
  expect((await ben.ask('opreq', { userid: ann.id, opcode: AGREED })).resmsg).toBe('该好友申请已失效');

  await ann.ask('addid', { userid: ben.id });
  // Ben's request meets Ann's open one and is turned into an agreement. He gets the plain answer
  // to his own command as well as the news that both hear.
  expect(await ben.ask('addid', { userid: ann.id })).toMatchObject({ rescode: 0 });
  expect(await Promise.all([ann.hears('opreq'), ben.hears('opreq')])).toMatchObject([
    { userid: ben.id, opcode: AGREED },
    { userid: ann.id, opcode: AGREED },
  ]);
});

test.each([
  ['addid', { userid: 1001 }, '不能添加自己为好友'],
  ['addid', { userid: 1002 }, '你们已经是好友了'],
  ['findid', { userid: 77 }, '没有这位玩家'],
  ['find4num', { num: '12a4', action: COME }, '请输入4个数字'],
  ['add4num', { num: '1234' }, '请重新输入四位数字'],
  ['fchat', { userid: 1002, msg: ' ' }, '不能发送空消息'],
  ['sendgift', { userid: 1002, pid: 7 }, '您的钻石不足'],
  ['sendgift', { userid: 1002, pid: 99 }, '没有这种礼物'],
])('%s %j is refused in words', async (cmd, content, resmsg) => {
  // Needed by the rows that expect an existing friendship, and by the one with a blank message: a
  // stranger would be refused before the text is looked at.
  await makeFriends();
  expect(await ann.ask(cmd, content)).toEqual({ cmd, rescode: 1, resmsg });
});

test('users who type the same digits see each other come and go, and become friends at one touch', async () => {
  const cleo = await GateUser.signIn(server, 1003);
  const names = ({ friendlist }: { friendlist: { userid: number }[] }) =>
    friendlist.map(({ userid }) => userid);
  // The answer lists the whole group including the one who asks, so the first to come sees only
  // herself.
  expect(names(await ann.ask('find4num', { num: '2580', action: COME }))).toEqual([1001]);
  expect(names(await ben.ask('find4num', { num: '2580', action: COME }))).toEqual([1001, 1002]);
  // Those already there are told of the newcomer alone, not of the whole group again.
  expect(names(await ann.hears('find4num'))).toEqual([1002]);
  await cleo.ask('find4num', { num: '2580', action: COME });
  // Cleo's arrival has to be heard first, so that the next notice is the one about her leaving.
  await ann.hears('find4num');
  cleo.say('find4num', { num: '2580', action: LEAVE });
  expect((await ann.hears('find4num')).del).toBe(1003);

  expect((await ben.ask('add4num', { num: '2580' })).userids).toEqual([1001, 1002]);
  expect((await ann.hears('add4num')).userids).toEqual([1001, 1002]);
  // Cleo left before the touch, so she is not among the ids that were joined.
  expect([await tieOf(ann, ben), await tieOf(ann, cleo)]).toEqual([FRIEND, undefined]);
});

test('a message to a friend who is away waits for them', async () => {
  await makeFriends();
  ben.leave();
  // The server learns of the closed line a little later. A message sent before that could still go
  // to the old line instead of being kept.
  await expect
    .poll(async () => (await ann.ask('fstat')).slist.map(({ userid }: { userid: number }) => userid))
    .not.toContain(ben.id);
  expect(await ann.ask('fchat', { userid: ben.id, msg: '八点见' })).toMatchObject({ rescode: 0 });

  const back = await GateUser.signIn(server, ben.id);
  // One letter waits and no request does. Ben has not asked for `flist`, which would have brought
  // him the neighbours' requests and raised `addf`.
  expect(await back.hears('fnew')).toEqual({ cmd: 'fnew', chat: 1, addf: 0 });
  expect((await back.ask('reqchat')).chatlist).toEqual([{ userid: ann.id, msg: '八点见' }]);
  // Taking the letters deletes them, so a second request finds none.
  expect((await back.ask('reqchat')).chatlist).toEqual([]);
  expect((await ann.ask('fstat')).slist).toContainEqual({ userid: ben.id, online: 1 });
  await ann.ask('fchat', { userid: ben.id, msg: '来了' });
  // With Ben back online the message goes straight to him and is not kept.
  expect(await back.hears('fchat')).toEqual({ cmd: 'fchat', userid: ann.id, msg: '来了' });
});

test('a present brings diamonds and is shown on the card, with the votes of others', async () => {
  // Both begin with 30 diamonds and the present costs 5, so Ben has 35 and Ann is told of 25.
  expect(await ann.ask('sendgift', { userid: ben.id, pid: 3 })).toMatchObject({ todiamond: 35 });
  expect((await ann.hears('notice')).notice.diamond).toBe(25);
  await ann.ask('goodbad', { userid: ben.id, opcode: OP_LIKE });
  const { friendinfo } = await ann.ask('finfo', { userid: ben.id });
  // Presents and votes need no friendship, as `isf: 0` shows.
  expect(friendinfo).toMatchObject({ pid: 3, charm: 1, isf: 0, el: 4, gl: 5, gp: 0.4, diamond: 35 });
});

test('the neighbours send requests to a new user, accept one, and answer messages', async () => {
  const { friendlist } = await ann.ask('flist');
  // The first request for the list is what makes the neighbours ask.
  expect(friendlist).toMatchObject([{ userid: 1101, ftype: ASKS }, { ftype: ASKS }]);
  await ann.ask('opreq', { userid: 1101, opcode: REFUSED });
  // The refused neighbour does not ask again with this second list, because Company remembers whom
  // it has met; one request is left.
  expect((await ann.ask('flist')).all).toBe(1);
  await ann.ask('addid', { userid: 1101 });
  // A bot agrees after 1.5 seconds, so 2 are enough.
  server.clock.step(2);
  expect(await ann.hears('opreq')).toMatchObject({ userid: 1101, opcode: AGREED });
  await ann.ask('fchat', { userid: 1101, msg: '你好' });
  // The delay grows with the text: two characters give 1 + 0.2 = 1.2 seconds.
  server.clock.step(3);
  expect((await ann.hears('fchat')).msg).toMatch('你好');
});

test('a neighbour who is invited to a table comes, and is still a friend when it ends', async () => {
  // Brings the neighbour's request into being, without which the agreement below would be refused.
  await ann.ask('flist');
  await ann.ask('opreq', { userid: 1101, opcode: AGREED });
  const room = await enterRoom(server, ann.id);
  room.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
  await attach(room);
  // The last part of `pwd` is the chair that the bot is called to, here 1.
  ann.say('finvite', { kindid: 205, serverid: 1, userids: [1101], pwd: '205.1.1001.0.0.1' });
  // The invitation has no answer. An answer to this later command shows that it has been dealt
  // with and the bot's 2.5 seconds are running before the clock is stepped.
  await ann.ask('fstat');
  server.clock.step(3);
  await expect
    .poll(async () => (await ann.ask('fstat')).slist)
    .toContainEqual({ userid: 1101, online: 205_001 });
  room.send(MDM_GR_USER, SUB_GR_USER_STANDUP_REQ);
  // Away from the table the bot counts as online with 1, though it has no line to the gate.
  await expect.poll(async () => (await ann.ask('fstat')).slist).toContainEqual({ userid: 1101, online: 1 });
  expect((await ann.ask('flist')).friendlist).toContainEqual(
    expect.objectContaining({ userid: 1101, ftype: FRIEND }),
  );
});
