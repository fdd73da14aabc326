/*
 * Plays the gate's side of a conversation with a `class_web_socket` and checks what the client
 * sends, shows and passes on. A typical test calls `init`, accepts the newest entry of `lines`,
 * lets the gate speak through `gateSays` or `webReplies`, and then runs `frames`, because texts
 * are worked off during `update`. What the client sent is read back with `sent` or from the line
 * itself, and dialogs end up in `boxes`. The global data and the user are shared by all tests, so
 * `beforeEach` puts the fields it lists back to known values before it makes a new channel.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { JavaNativeCallBack } from '../../android/JavaNativeCallBack';
import { stage } from '../../engine';
import type { PlatformName } from '../../platform/profile';
import { pretend } from '../../platform/testing';
import {
  AT_CLOSE,
  AT_CONNECT,
  AT_ERROR,
  AT_MSG,
  AT_MSG_BLOCK,
  AT_MSG_END,
  AT_MSG_START,
  CMD_GATE_Web,
  CMD_GATE_WS,
  MDM_GG_GATE,
  SUB_GG_GATE_WEB,
  SUB_GG_GATE_WEB_RESP,
  SUB_GG_GATE_WS,
  SUB_GG_GATE_WS_RESP,
  WT_CONFIG,
} from '../CMD_Gate';
import {
  g_the_global_data,
  MSG_GET_CONFIG_FINISH,
  MSG_UPDATE_SELF_GOLD,
  SCENE_LOGON,
  SCENE_ROOM,
} from '../class_global_data';
import { CMD_KN_DetectSocket, MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET } from '../GlobalDef';
import type { WebReply } from '../gate/gate';
import { NotificationCenter } from '../NotificationCenter';
import { type FarEnd, listen } from '../socket/testing';
import { speech } from '../tools/speech';
import { class_web_socket } from './class_web_socket';

const { _the_user_data: user } = g_the_global_data;
let channel: class_web_socket;
/**
 * Grows by one with each connection that the client opens, so the last entry is the current line
 * and the length counts the attempts.
 */
let lines: FarEnd[];
let boxes: { text: string; yes?: () => void }[];
let finished = 0;
// Registered once for all tests, which is why `beforeEach` sets the counter back instead of adding
// the observer again.
NotificationCenter.addObserver(MSG_GET_CONFIG_FINISH, user, () => finished++);

beforeEach(() => {
  pretend('browser');
  // Two clocks matter here. The silence of a line follows the faked system time, moved by
  // `advanceTimersByTime`, while waiting requests and pauses follow the seconds given to `update`.
  // Moving one leaves the other where it was.
  vi.useFakeTimers();
  // Each `fetch` gets this same answer, whatever address it asks for.
  vi.stubGlobal('fetch', async () => new Response('{"rescode":0,"realip":"1.2.3.4"}'));
  Object.assign(g_the_global_data, {
    _str_login_addr: 'ws://here/',
    _str_config_url: 'mobile/config.php?{KINDID}',
    _bool_OpenAntiAttack: false,
    _int_game_version: 300,
    _str_release_server_version: '300',
  });
  Object.assign(user, { _int_user_id: 7, _str_password_md5: 'digest', _long_gold: 0 });
  boxes = [];
  // Plain assignments, which `restoreAllMocks` does not undo. Both functions read the variable
  // `boxes` when called, so they fill the present test's list.
  speech.tell = (text) => void boxes.push({ text });
  speech.ask = (text, yes) => void boxes.push({ text, yes });
  finished = 0;
  lines = listen();
  channel = new class_web_socket();
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  // Some tests pretend to be an app; this takes the platform back before anything else runs.
  pretend('browser');
});

/**
 * `Int32Array` uses the byte order of the machine, which has to be little-endian to agree with the
 * `getInt32(0, true)` in `sent`.
 */
const ints = (...values: number[]) => new Uint8Array(Int32Array.from(values).buffer);
const bytes = (text: string) => new TextEncoder().encode(text);

/** The gate sends a message on the JSON side. */
function gateSays(action: number, text: string | Uint8Array = '', flag = 0, line = lines.at(-1)!) {
  // Bytes are accepted as well as text, so that a test can cut a message in the middle of a
  // character.
  const piece = typeof text === 'string' ? bytes(text) : text;
  // The last number is the length in bytes, not in characters: '好' counts as 3.
  line.say(MDM_GG_GATE, SUB_GG_GATE_WS_RESP, ints(action, flag, 7, piece.length), piece);
}

function webReplies(id: number, text: string, flag = 0) {
  // Three numbers of four bytes stand before the text, the 12 bytes that `takeWebReply` expects.
  // Here the flag comes first and the id second.
  const body = bytes(text);
  lines.at(-1)!.say(MDM_GG_GATE, SUB_GG_GATE_WEB_RESP, ints(flag, id, body.length), body);
}

/**
 * `ignoreBOM: true` leaves a byte order mark in the decoded text. Without it the decoder would
 * swallow the mark, and the heartbeat test could not notice one that was sent.
 */
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/** The client's messages on the JSON side: texts, or the numbers of other actions. */
function sent(line = lines.at(-1)!) {
  return line.received
    .filter(({ sub }) => sub === SUB_GG_GATE_WS)
    .map(({ body }) => {
      // The body may be a view into a larger buffer, so its own offset has to be passed on.
      const action = new DataView(body.buffer, body.byteOffset).getInt32(0, true);
      // The text starts after 32 bytes, and `-1` cuts off the zero that ends it.
      return action === AT_MSG ? decoder.decode(body.subarray(32, -1)) : action;
    });
}

/**
 * With the default step 60 frames make one second. The system time stays still.
 */
function frames(count: number, seconds = 1 / 60) {
  for (let i = 0; i < count; i++) channel.update(seconds);
}

/**
 * The opening takes effect as soon as it arrives, whereas the user data wait for a frame; so one
 * frame completes the log-on, provided that no other message is queued before it.
 */
function logOn() {
  gateSays(AT_CONNECT);
  gateSays(AT_MSG, '{"cmd":"userdata","userdata":{"gift":1,"ticket":2,"IsInGame":0,"BodyGold":"50"}}');
  frames(1);
}

/**
 * Uses `lines[0]`, so it suits the first connection of a test. After a reconnection the tests
 * accept the newest line and call `logOn` themselves.
 */
function start() {
  channel.init();
  lines[0].accept();
  logOn();
}

test('a connected user is logged on to the JSON side and knows what he owns', () => {
  start();
  expect(lines[0].url).toBe('ws://here/gate');
  // The opening goes out when the line stands, and the login follows once the gate has confirmed
  // the opening.
  expect(sent()).toEqual([AT_CONNECT, '{"cmd":"login","userid":7,"passwd":"digest"}']);
  expect([channel.m_bIsAuthSuccess, user._int_gift, user._int_ticket, user._long_gold]).toEqual([
    true,
    1,
    2,
    50,
  ]);
});

test('texts travel with their own length and one zero', () => {
  start();
  channel.send('{"msg":"中é"}');
  const record = lines[0].read(new CMD_GATE_WS());
  // `{"msg":"` takes 8 bytes, 中 3, é 2 and `"}` 2, together 15. With the 32 bytes in front and the
  // closing zero the body has 48.
  expect([record.nLen, lines[0].last.body.length]).toEqual([15, 48]);
  expect(record.logoninfo).toMatchObject({ clienttype: 2, areaid: 4, version: 300 });
  // The limit of 1023 counts bytes: 1023 letters x just fit, while 342 characters of three bytes
  // make 1026 and are refused with a dialog.
  expect([channel.send('x'.repeat(1023)), channel.send('中'.repeat(342))]).toEqual([true, false]);
  expect(boxes).toEqual([{ text: '内容太长，请删减后再发送' }]);
});

test('letters of every kind arrive', () => {
  start();
  // The emoji lie outside the basic plane, so each takes two units in a string but four bytes in
  // UTF-8, and the family is several of them joined by invisible characters.
  const msg = '晚上见😀👨‍👩‍👧é';
  channel.send(JSON.stringify({ msg }));
  expect(JSON.parse(String(sent().at(-1)))).toEqual({ msg });
});

test('messages are handled one in a frame and in order; long ones come whole', () => {
  start();
  const heard: unknown[] = [];
  channel.AddCallback('x', { OnWSMessage: (_, message, inner) => heard.push([message.n, inner]) });
  const long = bytes('{"cmd":"x","n":"中文"}');
  gateSays(AT_MSG, '{"cmd":"x","n":1}');
  // Sixteen bytes precede 中, so the first piece ends after one of its three bytes and the next
  // piece holds the other two. Decoding piece by piece would spoil the character; the bytes must
  // be joined first.
  gateSays(AT_MSG_START, long.subarray(0, 17));
  gateSays(AT_MSG_BLOCK, long.subarray(17, 19));
  // An unknown action between the pieces must neither be heard nor disturb the message being
  // collected.
  gateSays(99, 'of a newer gate');
  gateSays(AT_MSG_END, long.subarray(19));
  // A block and an end without a start belong to nothing. The end is valid JSON by itself, so `n`
  // 0 would show up below if it were taken for a message.
  gateSays(AT_MSG_BLOCK, 'lost');
  gateSays(AT_MSG_END, '{"cmd":"x","n":0}');
  frames(1);
  expect(heard).toEqual([[1, null]]);
  frames(5);
  expect(heard).toEqual([
    [1, null],
    ['中文', null],
  ]);
});

// `constructor` is a name that every plain object inherits, so a careless lookup by command would
// find a function. The last case has a known command with a body of the wrong type.
test.each(['no json', 'null', '5', '[]', '{}', '{"cmd":"constructor"}', '{"cmd":"userdata","userdata":5}'])(
  '%s does no harm',
  (text) => {
    start();
    const errors = vi.spyOn(console, 'error');
    gateSays(AT_MSG, text);
    gateSays(AT_MSG, '{"cmd":"heart","delay":80}');
    frames(2);
    // The heartbeat reports 80 and half of it is kept. It also proves that the queue went on after
    // the bad message.
    expect(g_the_global_data.m_nDelay).toBe(40);
    expect(errors).not.toHaveBeenCalled();
  },
);

test('a heartbeat goes back as it came, without a byte order mark, once the user is known', () => {
  const heart = '{ "cmd":"heart", "delay":80 }';
  channel.init();
  lines[0].accept();
  gateSays(AT_MSG, heart);
  frames(1);
  // Before the log-on the heartbeat gets no reply; the opening is all that went out.
  expect(sent()).toEqual([AT_CONNECT]);
  logOn();
  gateSays(AT_MSG, `\ufeff${heart}`);
  frames(1);
  // The unusual spaces in `heart` show that the text itself goes back, not a newly written JSON of
  // the same content.
  expect(sent().at(-1)).toBe(heart);
});

test('a notice tells only what has changed', () => {
  start();
  const told: number[] = [];
  NotificationCenter.addObserver(MSG_UPDATE_SELF_GOLD, told, () => told.push(user._long_gold));
  // The log-on already set the gold to 50, so of 50, 70 and 70 just the first 70 is news. The
  // notice names no gifts, and their number stays 1.
  for (const gold of [50, 70, 70]) gateSays(AT_MSG, `{"cmd":"notice","notice":{"gold":${gold},"pay":3}}`);
  frames(3);
  expect([told, user._int_gift, user._int_pay]).toEqual([[70], 1, 3]);
});

// The client has version 300. A chat line from user 0 is held back while the business version is
// 299 and shown at 300; one from user 5 appears at 299 too. A refusal opens a dialog instead.
test.each([
  ['{"rescode":0,"chat":{"userid":5,"nick":null,"msg":"hi"}}', 299, ['hi'], []],
  ['{"rescode":0,"chat":{"userid":0,"msg":"hi"}}', 299, [], []],
  ['{"rescode":0,"chat":{"userid":0,"msg":"hi"}}', 300, ['hi'], []],
  ['{"rescode":3,"resmsg":"no"}', 300, [], ['no']],
])('lobby chat %s at business version %i', (text, business, shown, refused) => {
  start();
  g_the_global_data.m_qBCData.clear();
  g_the_global_data._str_release_server_version = String(business);
  // `replace` with a string changes the first match alone, so the command lands in the outer
  // object.
  gateSays(AT_MSG, text.replace('{', '{"cmd":"flobbychat",'));
  frames(1);
  expect(g_the_global_data.m_qBCData.values().map(({ _str_msg }) => _str_msg)).toEqual(shown);
  expect(boxes.map((box) => box.text)).toEqual(refused);
});

test('what a page asks without a line, or by one that breaks, is asked by the next; what changes something is not', () => {
  const ask = (command: string, page: number) =>
    channel.sendCommand(command, `{"cmd":"${command}","page":${page}}`);
  const asked = () => sent().filter((one) => /page/.test(String(one)));
  // Four seconds cover the pause of three between attempts, so a fresh line is there to be
  // accepted.
  const comeBack = () => {
    lines.at(-1)!.drop();
    frames(4, 1);
    lines.at(-1)!.accept();
    logOn();
  };
  const page = { OnWSMessage() {} };
  channel.SetWSCallBack(page);
  // `Questions` keeps the last text of each command, so page 1 replaces page 0. `buypm` is no
  // question and fails without a line.
  expect([ask('pmlist', 0), ask('pmlist', 1), ask('buypm', 0)]).toEqual([true, true, false]);
  start();
  expect(asked()).toEqual(['{"cmd":"pmlist","page":1}']);
  gateSays(AT_MSG, '{"cmd":"pmlist"}');
  frames(1);
  // Both go out on the standing line. When it breaks, the unanswered `pmhis` is asked again but
  // `buypm` is not, as it might be carried out twice.
  expect([ask('pmhis', 0), ask('buypm', 0)]).toEqual([true, true]);
  comeBack();
  expect(asked()).toEqual(['{"cmd":"pmhis","page":0}']);
  // Taking the page away ends its question. Time is not the reason: from the question to the last
  // line some 12 seconds pass, less than the 20 it may wait.
  channel.SetWSCallBack(null);
  comeBack();
  channel.SetWSCallBack(page);
  comeBack();
  expect(asked(), 'nobody waits any more').toEqual([]);
});

test('a name with a line break arrives in one line, whatever list it stands in', () => {
  start();
  const heard = vi.fn();
  channel.SetWSRankCallBack({ OnWSMessage: (_, message) => heard(message) });
  const text = 'first\nsecond';
  gateSays(AT_MSG, JSON.stringify({ cmd: 'rankgold', resmsg: text, list: [{ nick: text, account0: text }] }));
  frames(1);
  const name = 'first second';
  // The names in the list lose their line break, while `resmsg` keeps its own.
  expect(heard.mock.lastCall).toMatchObject([{ resmsg: text, list: [{ nick: name, account0: name }] }]);
});

test('features get their commands for as long as they are registered', () => {
  const [first, second] = [{ OnWSMessage() {} }, { OnWSMessage() {} }];
  channel.SetWSFriendCallBack(first);
  channel.AddCallback('fchat', second);
  // Does nothing, because `fchat` now belongs to `second`. A feature that leaves late thus cannot
  // remove its successor.
  channel.DelCallback('fchat', first);
  expect([channel.m_mapCallback.find('flist'), channel.m_mapCallback.find('fchat')]).toEqual([first, second]);
  // Passing null clears the friend commands whoever holds them, here also the `fchat` of `second`.
  channel.SetWSFriendCallBack(null);
  expect(channel.m_mapCallback.size()).toBe(0);
});

/** Hears what is meant for the friend centre, and writes it down. */
function friendCentre() {
  const heard: string[] = [];
  const centre = {
    OnWSMessage: (cmd: string, { userid, msg, chat }: Record<string, unknown>) =>
      void heard.push([cmd, userid, msg, chat].filter((value) => value !== undefined).join(' ')),
  };
  return { centre, heard };
}

const tell = (...messages: object[]) => {
  for (const message of messages) gateSays(AT_MSG, JSON.stringify(message));
  // One frame for each message, since a frame handles one.
  frames(messages.length);
};

test('news that nobody hears yet wait for their hearer, in order; answers do not', () => {
  start();
  const { centre, heard } = friendCentre();
  // Equal `fchat` and `fsound` messages all count, as the message object itself is their key. The
  // two `finvite` of user 5 share a key, so the later one replaces the first and moves behind that
  // of user 6. The two with `rescode` name no user, and `flist` is no news, so none of these is
  // kept.
  tell(
    { cmd: 'fnew', chat: 1 },
    { cmd: 'finvite', userid: 5, msg: 'to the first table' },
    { cmd: 'fchat', userid: 5, msg: 'a' },
    { cmd: 'fchat', userid: 5, msg: 'a' },
    { cmd: 'fsound', userid: 5 },
    { cmd: 'fsound', userid: 5 },
    { cmd: 'finvite', userid: 6 },
    { cmd: 'finvite', userid: 5, msg: 'to the second table' },
    { cmd: 'fchat', rescode: 0 },
    { cmd: 'opreq', rescode: 0 },
    { cmd: 'flist', all: 0 },
  );
  lines[0].drop();
  frames(4, 1);
  lines[1].accept();
  logOn();
  // Replaces the first `fnew`, which survived the reconnection, and goes to the end of the queue.
  tell({ cmd: 'fnew', chat: 2 });
  channel.SetWSFriendCallBack(centre);
  // Arrives when the hearer is already there, yet must wait its turn: the kept news go first, one
  // in a frame.
  gateSays(AT_MSG, '{"cmd":"fchat","userid":5,"msg":"b"}');
  frames(1);
  expect(heard).toEqual(['fchat 5 a']);
  frames(9);
  expect(heard.slice(1)).toEqual([
    'fchat 5 a',
    'fsound 5',
    'fsound 5',
    'finvite 6',
    'finvite 5 to the second table',
    'fnew 2',
    'fchat 5 b',
  ]);
});

test('news wait while their hearer is away, for the same user only, and not without end', () => {
  start();
  const { centre, heard } = friendCentre();
  const letters = (count: number) =>
    tell(...Array.from({ length: count }, (_, i) => ({ cmd: 'fchat', msg: i, userid: 5 })));
  const hear = () => {
    channel.SetWSFriendCallBack(centre);
    frames(1000);
    channel.SetWSFriendCallBack(null);
    // Returns what was heard and empties the list for the next round.
    return heard.splice(0);
  };
  letters(1);
  expect(hear()).toEqual(['fchat 5 0']);
  letters(2);
  expect(hear()).toEqual(['fchat 5 0', 'fchat 5 1']);
  letters(600);
  const late = hear();
  // Of 600 letters the oldest 100 were pushed out, which leaves 100 to 599.
  expect([late.length, late.at(-1)]).toEqual([500, 'fchat 5 599']);
  letters(1);
  // News are kept for one user. With another id the store is cleared before anything is handed
  // out.
  user._int_user_id = 8;
  expect(hear()).toEqual([]);
});

test('a page out of sight, which has no frames, answers heartbeats and hears its friends at once', () => {
  start();
  const heard: string[] = [];
  channel.SetWSFriendCallBack({ OnWSMessage: (_, { msg }) => void heard.push(msg) });
  gateSays(AT_MSG, '{"cmd":"fchat","msg":"1"}');
  // A large lag stands for a page without frames. The first message is still queued at this point;
  // the next arrival has to deliver both, in order, with no call of `update`.
  vi.spyOn(stage, 'lag', 'get').mockReturnValue(5);
  gateSays(AT_MSG, '{"cmd":"fchat","msg":"2"}');
  gateSays(AT_MSG, '{"cmd":"heart"}');
  expect([heard, sent().at(-1)]).toEqual([['1', '2'], '{"cmd":"heart"}']);
});

test('a panel that was destroyed with its scene gets no more messages', () => {
  start();
  const panel = { isValid: true, heard: 0, OnWSMessage: () => panel.heard++ };
  channel.SetWSFriendCallBack(panel);
  for (const isValid of [true, false]) {
    panel.isValid = isValid;
    gateSays(AT_MSG, '{"cmd":"flist"}');
    frames(1);
  }
  expect(panel.heard).toBe(1);
});

test('web replies reach their requesters, and an error in one does not stop the others', () => {
  start();
  const heard: unknown[] = [];
  const take = (_: null, reply: WebReply) => heard.push({ ...reply });
  channel.sendWeb('v2/first', heard, () => {
    throw new Error('in trouble');
  });
  channel.sendWeb('v2/second', heard, take, undefined, 'tag');
  channel.sendWeb('v2/third', null, take);
  const { nAskid, nLen, szUrl } = lines[0].read(new CMD_GATE_Web());
  // Ids count from 0, so the third request has id 2. Its body is cut to the text: 36 bytes in
  // front, 8 of address and one zero make 45.
  expect([nAskid, nLen, szUrl, lines[0].last.body.length]).toEqual([2, 8, 'v2/third', 45]);
  const errors = vi.spyOn(console, 'error').mockImplementationOnce(() => {});
  // The second reply with id 1 finds nothing, as `answer` removes a request before telling its
  // receiver. Id 2 has no target to tell, and id 9 was never given out.
  for (const id of [0, 1, 1, 2, 9]) webReplies(id, '好');
  expect(heard).toEqual([{ flag: 0, result: '好', tag: 'tag' }]);
  expect(errors).toHaveBeenCalledOnce();
  expect(channel.m_mapWebCallback.size()).toBe(0);
});

test('a web request that gets no reply says so once', () => {
  const heard: string[] = [];
  const ask = (name: string, url = name) =>
    channel.sendWeb(url, heard, (_, { flag }) => void heard.push(`${name} ${flag}`));
  ask('gate down');
  // Without a line a request may wait 6 seconds. After 5 it is still silent, and the sixth ends
  // it.
  frames(5, 1);
  expect(heard).toEqual([]);
  frames(2, 1);
  start();
  ask('too long', 'x'.repeat(1024));
  ask('silent');
  // An address of 1024 characters is one too long and ends with the next frame. After 14 seconds
  // `silent` still has one of its 15 left.
  frames(14, 1);
  expect(heard).toEqual(['gate down 1', 'too long 1']);
  frames(2, 1);
  ask('cut off');
  lines[0].drop();
  frames(2);
  expect(heard.slice(2)).toEqual(['silent 1', 'cut off 1']);
});

test.each(['browser', 'ios'] as const)(
  'what is asked without a line goes out with the next one: %s',
  (name) => {
    pretend(name);
    start();
    lines[0].drop();
    const heard: WebReply[] = [];
    channel.sendWeb('v2/meanwhile', heard, (_, reply) => void heard.push(reply));
    frames(4, 1);
    lines.at(-1)!.accept();
    expect(lines.at(-1)!.read(new CMD_GATE_Web()).szUrl).toBe('v2/meanwhile');
    // Being sent raises the limit from 6 to 15 seconds, counted from the request and not from the
    // sending: 4 + 10 = 14, so the reply is just in time.
    frames(10, 1);
    webReplies(0, '好');
    expect(heard).toMatchObject([{ flag: 0, result: '好' }]);
  },
);

test('when the line breaks, what only asks goes out once more, and nothing that changes something', () => {
  start();
  const heard: string[] = [];
  // The first two count as mere questions, the second thanks to `getCnf=1`; the same address
  // without it counts as a change.
  const urls = [
    'v2/game/notice?a=1',
    'v2/game/signup?a=1&getCnf=1&b=2',
    'v2/game/signup?a=1',
    'v2/pay/x?a=1',
  ];
  for (const url of urls) channel.sendWeb(url, heard, (_, { flag }) => void heard.push(`${url} ${flag}`));
  const comeBack = () => {
    lines.at(-1)!.drop();
    frames(4, 1);
    lines.at(-1)!.accept();
    return lines.at(-1)!.received.filter(({ sub }) => sub === SUB_GG_GATE_WEB).length;
  };
  expect([comeBack(), heard]).toEqual([2, [`${urls[2]} 1`, `${urls[3]} 1`]]);
  expect(lines.at(-1)!.read(new CMD_GATE_Web())).toMatchObject({ nAskid: 1, szUrl: urls[1] });
  webReplies(0, '');
  // A repeat is allowed once. The first request was answered, and the second is given up at the
  // second break instead of going out a third time.
  expect([comeBack(), heard.slice(2)]).toEqual([0, [`${urls[0]} 0`, `${urls[1]} 1`]]);
});

test('a long frame does not use up the time for a reply', () => {
  start();
  const heard: WebReply[] = [];
  channel.sendWeb('v2/first', heard, (_, reply) => void heard.push(reply));
  // Counts as one second, the most that `LONGEST_FRAME` lets a frame add; otherwise 45 would
  // exceed the limit of 15.
  channel.update(45);
  webReplies(0, '好');
  expect(heard).toMatchObject([{ flag: 0, result: '好' }]);
});

test.each(['browser', 'ios'] as const)(
  'a server that is down is asked every three seconds, and the user is logged on again: %s',
  (name) => {
    pretend(name);
    start();
    lines[0].drop();
    expect(channel.m_bIsAuthSuccess).toBe(false);
    for (let i = 0; i < 60 * 60; i++) {
      frames(1);
      // Each attempt fails at once, so only the pause sets the pace: about 20 attempts in 60
      // seconds.
      if (channel.m_bIsConnecting) lines.at(-1)!.drop();
    }
    expect(lines.length).toBeGreaterThan(18);
    expect(lines.length).toBeLessThan(22);
    // One frame more than the 180 of three seconds, so that rounding of the sixtieths cannot leave
    // the pause unfinished.
    frames(181);
    lines.at(-1)!.accept();
    logOn();
    expect(channel.m_bIsAuthSuccess).toBe(true);
  },
);

test('a line that the gate closes is replaced at once, though not twice within three seconds', () => {
  start();
  const afterLoss = (wait = 0) => {
    frames(wait, 1);
    lines.at(-1)!.drop();
    return lines.length;
  };
  expect(afterLoss()).toBe(2);
  expect(afterLoss(), 'the attempt failed').toBe(2);
  frames(3, 1);
  lines[2].accept();
  logOn();
  expect([channel.m_bIsAuthSuccess, afterLoss()]).toEqual([true, 4]);
  lines[3].accept();
  // This line stood for just 2 seconds after the last immediate replacement, so the loss has to
  // wait for the usual pause.
  expect(afterLoss(2)).toBe(4);
  frames(3, 1);
  expect(lines).toHaveLength(5);
});

test.each<[string, PlatformName, end: () => void]>([
  ['the client ends', 'browser', () => gateSays(AT_MSG, '{}', 5)],
  ['the gate closes to an app', 'ios', () => lines[0].drop()],
])('a line that %s is replaced after three seconds', (_, name, end) => {
  pretend(name);
  start();
  end();
  frames(2, 1);
  expect(lines).toHaveLength(1);
  frames(1, 1);
  expect(lines).toHaveLength(2);
});

test('while the user changes accounts, a new line opens no JSON side for the old one', () => {
  g_the_global_data.m_bIsSwitching = true;
  channel.init();
  lines[0].accept();
  // Put back before the check: the flag is global and `beforeEach` does not reset it, so a failure
  // here would otherwise spoil later tests.
  g_the_global_data.m_bIsSwitching = false;
  expect(sent()).toEqual([]);
});

test('an address that takes the call and says nothing is given up after ten seconds, or as the player says', () => {
  channel.init();
  frames(60 * 9);
  expect(lines).toHaveLength(1);
  // Makes 14 seconds in all, enough for the limit of ten and the pause of three after it.
  frames(60 * 5);
  expect([lines[0].isClosed, lines.length]).toEqual([true, 2]);
  channel.hurry();
  expect([lines[1].isClosed, lines.length]).toEqual([true, 3]);
  lines[2].accept();
  logOn();
  // On a line that works and has its user logged on, hurrying changes nothing.
  channel.hurry();
  expect([channel.m_bIsAuthSuccess, lines.length]).toEqual([true, 3]);
});

test('a line on which no word ever comes is given up, too', () => {
  channel.init();
  lines[0].accept();
  vi.advanceTimersByTime(20_000);
  frames(1);
  expect(lines).toHaveLength(1);
  vi.advanceTimersByTime(1000);
  frames(2, 1);
  expect([lines[0].isClosed, lines.length]).toEqual([true, 2]);
});

test('what is asked on a line that has died unseen goes out with a new one', () => {
  start();
  lines[0].say(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, new CMD_KN_DetectSocket());
  // No frame runs after this, so it is the request itself that must notice the silence and open
  // the new line.
  vi.advanceTimersByTime(21_000);
  channel.sendWeb('v2/first', null, () => {});
  channel.SetWSFriendCallBack({ OnWSMessage() {} });
  channel.sendCommand('flist', '{"cmd":"flist"}');
  expect([lines[0].isClosed, lines.length]).toEqual([true, 2]);
  lines[1].accept();
  logOn();
  expect(lines[1].received.some(({ sub }) => sub === SUB_GG_GATE_WEB)).toBe(true);
  expect(sent()).toContain('{"cmd":"flist"}');
});

// `seconds` is the wait until the next opening, `end` the action that closes the JSON side, and
// `answer` the flag with which the gate replies to the first reopening, left out where it does not
// reply.
test.each<[string, seconds: number, end: number, answer?: number]>([
  ['is closed', 5, AT_CLOSE],
  ['fails', 5, AT_ERROR],
  ['is refused', 5, AT_CLOSE, 1],
  ['is opened and then silent', 15, AT_CLOSE, 0],
])(
  'a JSON side that %s is opened again, and then asked what it has not answered',
  (_, seconds, end, answer) => {
    start();
    channel.SetWSRecordListCallBack({ OnWSMessage() {} });
    const { line } = channel;
    channel.sendCommand('frecordlist', '{"cmd":"frecordlist"}');
    gateSays(end);
    if (answer !== undefined) {
      frames(5, 1);
      gateSays(AT_CONNECT, '', answer);
    }
    // The connection is the same, yet `line` has changed with the loss of the JSON side.
    expect([channel.m_bIsAuthSuccess, channel.line === line]).toEqual([false, false]);
    expect([channel.sendCommand('buypm', '{}'), channel.sendCommand('pmhis', '{}')]).toEqual([false, true]);
    const openings = () => sent().filter((message) => message === AT_CONNECT).length;
    const before = openings();
    frames(seconds - 1, 1);
    expect(openings()).toBe(before);
    frames(1, 1);
    expect(openings()).toBe(before + 1);
    logOn();
    expect([channel.m_bIsAuthSuccess, sent().at(-1)]).toEqual([true, '{"cmd":"frecordlist"}']);
    frames(30, 1);
    expect(openings()).toBe(before + 1);
  },
);

test('an answer to the log-on that is read only after the JSON side was closed logs nobody on', () => {
  channel.init();
  lines[0].accept();
  gateSays(AT_CONNECT);
  gateSays(AT_MSG, '{"cmd":"userdata","userdata":{}}');
  // The closing acts on arrival, while the user data before it are still queued; they must count
  // for nothing when a frame reads them.
  gateSays(AT_CLOSE);
  frames(2);
  expect(channel.m_bIsAuthSuccess).toBe(false);
});

test('a request that waited in vain on a silent line ends once, and the next one takes a new line', () => {
  start();
  lines[0].say(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, new CMD_KN_DetectSocket());
  const heard: number[] = [];
  const ask = () => channel.sendWeb('v2/login', heard, (_, { flag }) => void heard.push(flag));
  ask();
  // Both clocks move together to 15 seconds. Silence alone would not end the line until after 20,
  // so it is the overdue request that has it replaced.
  for (let second = 0; second < 15; second++) {
    vi.advanceTimersByTime(1000);
    frames(1, 1);
  }
  expect([heard, lines[0].isClosed]).toEqual([[1], true]);
  ask();
  lines[1].accept();
  webReplies(1, '');
  frames(30, 1);
  expect(heard).toEqual([1, 0]);
});

test('after a silence on a line that still stands, the user is logged on anew', () => {
  start();
  lines[0].say(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, new CMD_KN_DetectSocket());
  vi.advanceTimersByTime(21_000);
  // The word comes before any frame could see the silence, but the gap of 21 seconds still leads
  // to a new line.
  lines[0].say(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, new CMD_KN_DetectSocket());
  frames(2, 1);
  expect([lines[0].isClosed, lines.length]).toEqual([true, 2]);
  lines[1].accept();
  logOn();
  expect(channel.m_bIsAuthSuccess).toBe(true);
});

test('what a friend said while the phone slept is heard, although the line is replaced', () => {
  start();
  lines[0].say(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, new CMD_KN_DetectSocket());
  const heard: string[] = [];
  channel.SetWSFriendCallBack({ OnWSMessage: (_, { msg }) => void heard.push(msg) });
  vi.advanceTimersByTime(60_000);
  frames(1, 60);
  for (const msg of ['1', '2']) gateSays(AT_MSG, `{"cmd":"fchat","msg":"${msg}"}`);
  frames(2, 1);
  expect([heard, lines[0].isClosed, lines.length]).toEqual([['1', '2'], true, 2]);
});

test('a dead line that seems to stand is given up also while nobody asks anything: friends may', () => {
  start();
  lines[0].say(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, new CMD_KN_DetectSocket());
  // Exactly 20 seconds are still allowed; the second after that is too much.
  vi.advanceTimersByTime(20_000);
  frames(1);
  expect(lines[0].isClosed).toBe(false);
  vi.advanceTimersByTime(1000);
  frames(2, 1);
  expect([lines[0].isClosed, lines.length]).toEqual([true, 2]);
});

test('a user whose account logged on elsewhere is asked, and comes back when he agrees', () => {
  start();
  gateSays(AT_MSG, '{"cmd":"relogin"}', 5);
  expect(lines[0].isClosed).toBe(true);
  frames(1);
  expect(boxes[0].text).toBe('您的帐号在其他设备登录，是否重新登录？');
  boxes[0].yes!();
  lines[1].accept();
  expect(sent()).toEqual([AT_CONNECT]);
});

test.each([
  ['at once', 0, 0],
  ['while the page is out of sight', 20, 0],
  ['long after its JSON side', 20, 1],
])(
  'a device that gave way to another does not throw it out when the gate closes the line %s',
  (_, seconds, framesBetween) => {
    start();
    vi.spyOn(stage, 'lag', 'get').mockReturnValue(seconds);
    gateSays(AT_MSG, '{"cmd":"relogin"}');
    if (seconds > 0) gateSays(AT_CLOSE);
    frames(framesBetween, seconds);
    lines[0].drop();
    // In the first case `seconds` is 0, and frames of no length would never use up the pause.
    frames(4, Math.max(1, seconds));
    lines[1].accept();
    frames(20, 1);
    // A new line may stand for web requests, but no JSON side is opened on it, since that would
    // log the other device off in turn.
    expect([sent(lines[0]).filter((message) => message === AT_CONNECT), sent()]).toEqual([[AT_CONNECT], []]);
    boxes.length = 0;
    // Who goes on here is asked again, but not at the next log-on, and then gets what he wanted.
    for (const scene of [SCENE_LOGON, SCENE_ROOM]) {
      g_the_global_data.set_curr_scene(scene);
      channel.sendWeb('v2/anything', channel, () => {});
      expect(boxes).toHaveLength(scene === SCENE_LOGON ? 0 : 1);
    }
    channel.SetWSFriendCallBack({ OnWSMessage() {} });
    channel.sendCommand('flist', '{"cmd":"flist"}');
    // The second dialog came from `flist`; agreeing opens a line at once, and the question that
    // raised it is sent after the login.
    boxes[1].yes!();
    lines[2].accept();
    logOn();
    expect(sent()).toEqual([AT_CONNECT, '{"cmd":"login","userid":7,"passwd":"digest"}', '{"cmd":"flist"}']);
  },
);

test('the configuration is fetched first, and again when the line breaks before it comes', () => {
  channel.m_bGetConfig = true;
  channel.init();
  lines[0].accept();
  const request = lines[0].read(new CMD_GATE_Web());
  expect(request).toMatchObject({ nWebType: WT_CONFIG, szUrl: 'mobile/config.php?kindid=0' });
  lines[0].drop();
  frames(181);
  lines[1].accept();
  expect([finished, lines[1].last.sub]).toEqual([0, SUB_GG_GATE_WEB]);
  // The first request had id 0 and was dropped from the list with its line, so the renewed one has
  // id 1.
  webReplies(1, '{"rescode":0,"resdata":[]}');
  expect([finished, boxes]).toEqual([1, []]);
});

test('a server that refuses the client says why and lets it go no further', () => {
  channel.m_bGetConfig = true;
  channel.init();
  lines[0].accept();
  webReplies(0, '{"rescode":5,"resmsg":"x"}');
  // A refusal returns before `MSG_GET_CONFIG_FINISH` is posted, so the start does not go on.
  expect([finished, boxes[0].text]).toEqual([0, 'x5']);
});

test('an app without a list of addresses asks for the server by name at once', () => {
  const host = pretend('android');
  Object.assign(g_the_global_data, {
    _bool_OpenAntiAttack: true,
    _str_ip_list: '',
    _str_login_addr: 'game.host',
  });
  channel.init();
  expect(host.calls.filter(([method]) => method === 'connect').map(([, address]) => address)).toEqual([
    'game.host',
  ]);
});

test('an app tries its next address when one says nothing', () => {
  const host = pretend('android');
  Object.assign(g_the_global_data, { _bool_OpenAntiAttack: true, _str_ip_list: '10.0.0.1,10.0.0.2' });
  channel.init();
  frames(14, 1);
  const called = host.calls.filter(([method]) => method === 'connect').map(([, address]) => address);
  // Sorted, so that the test does not depend on which address is tried first.
  expect(called.sort()).toEqual(['10.0.0.1', '10.0.0.2']);
});

test('an app that reaches none of its addresses goes on with the server by name', () => {
  const host = pretend('android');
  Object.assign(g_the_global_data, {
    _bool_OpenAntiAttack: true,
    _str_ip_list: '10.0.0.1,10.0.0.2',
    _str_login_addr: 'game.host',
  });
  const calls = () => host.calls.filter(([method]) => method === 'connect');
  // The fourth entry of the latest `connect` call names the connection that the app reports on.
  const refuse = () => JavaNativeCallBack.native_socket_on_connect('1', String(calls().at(-1)![3]));
  // Needed for the end of the test: `OnGetConfigTimeout` leaves early unless the configuration is
  // still to be fetched.
  channel.m_bGetConfig = true;
  channel.init();
  refuse();
  refuse();
  expect(
    calls()
      .map(([, address]) => address)
      .sort(),
  ).toEqual(['10.0.0.1', '10.0.0.2']);
  // 2.8 seconds are too few to give up the wait for the configuration; the next frame makes 4.2,
  // and the client turns to the server's name.
  frames(2, 1.4);
  expect(finished).toBe(0);
  frames(1, 1.4);
  expect([finished, calls().at(-1)!.slice(1, 3)]).toEqual([1, ['game.host', 9006]]);
});
