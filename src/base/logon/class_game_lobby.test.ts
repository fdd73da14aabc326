/*
 * Drives a log-on session against far ends that play the server: a test opens a line, reads the
 * request that the session sent and says packets back. The results are looked up in the global
 * data, in the calls that the layer heard and in whether the line was closed. Session, layer and
 * lines are new for each test, but the global data is shared by them, so the setup resets the
 * parts that the tests build on.
 */
import { beforeEach, expect, test } from 'vitest';
import { JavaNativeCallBack } from '../../android/JavaNativeCallBack';
import { pretend } from '../../platform/testing';
import {
  CMD_GP_AutoReg2,
  CMD_GP_Login3rd,
  CMD_GP_LogonByAccounts2,
  CMD_GP_LogonSuccess,
  CMD_GP_RegisterAccounts2,
  CMD_GP_RespVersion,
  MDM_GP_LOGON,
  MDM_GP_SERVER_LIST,
  MDM_GP_SYSTEM,
  SUB_GP_LIST_KIND,
  SUB_GP_LIST_SERVER,
  SUB_GP_LIST_SERVER_APPEND,
  SUB_GP_LIST_SERVEREX,
  SUB_GP_LOGON_ERROR,
  SUB_GP_LOGON_FINISH,
  SUB_GP_LOGON_SUCCESS,
  SUB_GP_RESPVERSION,
} from '../CMD_Plaza';
import { g_the_global_data } from '../class_global_data';
import { tagGameKind, tagGameServer, tagGameServerEx } from '../GlobalDef';
import {
  DTP_BUSINESS_VERSION,
  DTP_USER_DIAMOND,
  DTP_USER_NICKNAME,
  DTP_USER_PASS,
  DTP_USER_REGACCOUNTS,
  DTP_USER_UTF8NICKNAME,
} from '../GlobalField';
import { LOGON_TYPE } from '../lobby_define';
import { fill } from '../record';
import { type FarEnd, listen } from '../socket/testing';
import { base64_encode } from '../tools/base64';
import { fromGbk, toGbk } from '../tools/encodings';
import { md5 } from '../tools/md5';
import { class_game_lobby } from './class_game_lobby';
import { class_game_logon_callback } from './class_game_logon_callback';

const {
  LOGON_KIND_TEMP,
  LOGON_KIND_LOCAL,
  LOGON_KIND_REGNONICK,
  LOGON_KIND_3RD_WEIXIN,
  LOGON_KIND_3RD_MOBILE,
} = LOGON_TYPE;
const { _the_user_data: user } = g_the_global_data;

/** A log-on layer that records the session's calls. */
class Layer extends class_game_logon_callback {
  heard: string[] = [];

  on_socket_connect(code: number) {
    this.heard.push(`connect ${code}`);
  }
  on_socket_receive(main: number, sub: number) {
    this.heard.push(`${main}/${sub}`);
    // The session doesn't use this result: it handles the packet itself afterwards in either case.
    return true;
  }
  on_socket_close(reason: number) {
    this.heard.push(`close ${reason}`);
  }
  override on_check_version(minimum: number, newest: number) {
    this.heard.push(`version ${minimum} to ${newest}`);
  }
}

let session: class_game_lobby;
let layer: Layer;
let lines: FarEnd[];

beforeEach(() => {
  pretend('browser');
  // Each connection that the session opens adds its far end to this array, so the newest one is
  // last.
  lines = listen();
  Object.assign(g_the_global_data, { _int_kindid: 205, _int_game_version: 300, _dw_real_ip: 0x04030201 });
  Object.assign(g_the_global_data, {
    _str_login_addr: 'ws://here/',
    _int_login_port: 9002,
    _bool_OpenAntiAttack: false,
  });
  user.reset();
  g_the_global_data._vector_room_data = [];
  session = new class_game_lobby();
  layer = new Layer();
});

/**
 * Begins a log-on as anna and accepts the newest line, upon which the session sends its request.
 * The far end is returned, to read that request from and to answer through.
 */
function logOn(kind: number, password = 'secret', checkVersion = true) {
  session.init_game_lobby('', 9002, 'anna', password, kind, layer, checkVersion);
  return lines.at(-1)!.accept();
}

/**
 * The four bytes of a 32-bit number as four characters: 301 becomes the codes 45, 1, 0, 0 on a
 * little-endian machine.
 */
const word = (value: number) => String.fromCharCode(...new Uint8Array(Int32Array.of(value).buffer));

/** The bytes of optional fields: size, id and text of each, one character per byte. */
function fields(...list: [id: number, text: string][]) {
  // Size and id take two bytes each, low byte first, and the size counts the text alone: 'anna'
  // has the size 4, 0. Letters must have codes up to 255, which is why Chinese names are passed
  // through toGbk or base64 first.
  const head = (id: number, text: string) => [text.length & 255, text.length >> 8, id & 255, id >> 8];
  const bytes = (text: string) => Array.from(text, (letter) => letter.charCodeAt(0));
  return Uint8Array.from(list.flatMap(([id, text]) => [...head(id, text), ...bytes(text)]));
}

function welcome(line: FarEnd, ...list: [number, string][]) {
  // 3e9 is more than a signed 32-bit number can hold, so gold that is cut to that width would be
  // noticed.
  const record = fill(CMD_GP_LogonSuccess, { dwUserID: 1001, iGold: 3e9, wFaceID: 2 });
  line.say(MDM_GP_LOGON, SUB_GP_LOGON_SUCCESS, record, fields(...list));
}

// Columns: kind, password, expected sub id, an empty record of the expected type, and its expected
// fields. A typed password goes out as its digest, while one that is already a digest goes out
// unchanged. For the vouched kinds, usertype is the distance of the kind from
// LOGON_KIND_3RD_START.
test.each([
  [
    LOGON_KIND_LOCAL,
    'secret',
    5,
    new CMD_GP_LogonByAccounts2(),
    { szAccounts: 'anna', szPassWord: md5('secret') },
  ],
  [LOGON_KIND_LOCAL, md5('kept'), 5, new CMD_GP_LogonByAccounts2(), { szPassWord: md5('kept') }],
  [LOGON_KIND_REGNONICK, 'secret', 6, new CMD_GP_RegisterAccounts2(), { szAccounts: 'anna', szNickName: '' }],
  [LOGON_KIND_3RD_WEIXIN, 'token', 8, new CMD_GP_Login3rd(), { szToken: md5('token'), usertype: 7 }],
  [LOGON_KIND_3RD_MOBILE, '1234', 8, new CMD_GP_Login3rd(), { szAccounts: 'anna', usertype: 100 }],
])('a log-on of kind %i with %s', (kind, password, sub, record, expected) => {
  const line = logOn(kind, password);
  expect(line.url).toBe('ws://here/login');
  expect([line.last.main, line.last.sub, line.last.body.length]).toEqual([
    MDM_GP_LOGON,
    sub,
    record.fieldSize,
  ]);
  // Reading fills the record in place, so the checks below see what was really sent.
  const { logoninfo } = line.read(record);
  expect(record).toMatchObject({ ...expected, dwClientIP: 0x04030201 });
  expect(record.szLocalMac).toBe(g_the_global_data.get_client_serial());
  expect(logoninfo).toMatchObject({ clienttype: 2, areaid: 4, kindid: 205, version: 300 });
});

// The second account already consists of GBK bytes, one per character, and must not be encoded a
// second time. Only a name with a character above code 255 is encoded.
test.each([
  ['typed', '安娜'],
  ['kept by an earlier version', toGbk('安娜')],
])('a Chinese account goes out in GBK, and the device keeps it as it reads: %s', (_, account) => {
  session.init_game_lobby('', 9002, account, 'secret', LOGON_KIND_LOCAL, layer);
  const line = lines.at(-1)!.accept();
  expect(fromGbk(line.read(new CMD_GP_LogonByAccounts2()).szAccounts)).toBe('安娜');
  welcome(line, [DTP_USER_REGACCOUNTS, toGbk('安娜')]);
  expect(g_the_global_data.get_local_accout()).toEqual(['安娜', md5('secret')]);
});

test('a guest gets a password of nine digits, another one each time', () => {
  const digests = [1, 2].map(() => {
    const { szPassWord } = logOn(LOGON_KIND_TEMP, '').read(new CMD_GP_AutoReg2());
    // The password is drawn when the line opens, so the session has it only after the accept in
    // logOn. The pattern also requires leading zeros for small numbers.
    expect(session._str_password).toMatch(/^\d{9}$/);
    expect(szPassWord).toBe(md5(session._str_password));
    return szPassWord;
  });
  // Two draws agree by chance about once in a billion runs.
  expect(digests[0]).not.toBe(digests[1]);
});

test('an unknown kind of log-on sends nothing', () => {
  // The line does open, but no request exists for this kind. That needs 100 to be no greater than
  // LOGON_KIND_3RD_START, or it would count as vouched.
  expect(logOn(100).received).toEqual([]);
});

test('the welcome fills the record of the user, whose account the device keeps', () => {
  const line = logOn(LOGON_KIND_LOCAL);
  // The last two fields must change nothing: 999 has no reader, and a name of 33 letters is over
  // the limit, so 'anna' from the first field stays.
  welcome(
    line,
    [DTP_USER_REGACCOUNTS, 'anna'],
    [DTP_USER_NICKNAME, toGbk('安娜')],
    [DTP_USER_DIAMOND, word(-1)],
    [DTP_BUSINESS_VERSION, word(301)],
    [DTP_USER_PASS, 'digest'],
    [999, 'unknown'],
    [DTP_USER_REGACCOUNTS, 'x'.repeat(33)],
  );
  expect(user).toMatchObject({
    _int_user_id: 1001,
    _str_account: 'anna',
    _str_nick_name_utf8: '安娜',
    _int_diamond: -1,
    _long_gold: 3e9,
    _int_face_id: 2,
    _str_password_md5: 'digest',
    _str_password: 'secret',
  });
  // The server's digest wins over the digest of the password that was typed.
  expect(g_the_global_data.get_local_accout()).toEqual(['anna', 'digest']);
  expect(g_the_global_data.get_business_version()).toBe(301);
  // Line breaks in a name become spaces.
  welcome(logOn(LOGON_KIND_LOCAL), [DTP_USER_UTF8NICKNAME, base64_encode('安娜\n🙂')]);
  expect(user._str_nick_name_utf8).toBe('安娜 🙂');
});

test.each([
  [LOGON_KIND_LOCAL, md5('secret'), ['anna', md5('secret')]],
  [LOGON_KIND_3RD_WEIXIN, '', ['', '']],
])(
  'kind %i without name and digest from the server keeps the own ones, and no other user’s',
  (kind, digest, kept) => {
    // A reset leaves this digest in place, so the welcome has to clear it. Otherwise it would pass
    // for one from the server and be stored with the new account.
    user._str_password_md5 = 'of another user';
    welcome(logOn(kind));
    expect([user._str_password_md5, g_the_global_data.get_local_accout()]).toEqual([digest, kept]);
  },
);

test.each([LOGON_KIND_TEMP, LOGON_KIND_REGNONICK, LOGON_KIND_3RD_WEIXIN])(
  'after a log-on of kind %i the device shows nothing of the user before',
  (kind) => {
    g_the_global_data.switch_db(7);
    // Stored while user 7 is current. The welcome switches to user 1001, for whom the same key
    // must have no value.
    g_the_global_data.set_rule_value(205, `of 7, before kind ${kind}`);
    welcome(logOn(kind));
    expect(g_the_global_data.get_rule_value(205, 'none')).toBe('none');
  },
);

test('the room list: names for known games, rooms in order, limits for the first of that id', () => {
  const line = logOn(LOGON_KIND_LOCAL);
  // The welcome has to come first, because it empties the room list.
  welcome(line);
  const kind = (wKindID: number, name: string) => fill(tagGameKind, { wKindID, szKindName: toGbk(name) });
  const room = (wServerID: number, wStationID: number) =>
    fill(tagGameServer, {
      wKindID: 205,
      wServerID,
      wStationID,
      wServerPort: 7000 + wServerID,
    });
  const limits = fill(tagGameServerEx, {
    wKindID: 205,
    wServerID: 2,
    lGoldLeast: 500,
    szRule: 'r',
  });
  line.say(MDM_GP_SERVER_LIST, SUB_GP_LIST_KIND, kind(205, '麻将'), kind(888, '别的'));
  line.say(MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVER, room(1, 0), room(2, 5));
  // The same room once more: it is added again, not merged with the first one.
  line.say(MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVER_APPEND, room(2, 5));
  line.say(MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVEREX, limits);
  // No room 9 is listed. Its limits are dropped without ending the line, so the finish can still
  // arrive.
  line.say(MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVEREX, Object.assign(limits, { wServerID: 9 }));
  line.say(MDM_GP_LOGON, SUB_GP_LOGON_FINISH);
  expect([g_the_global_data.m_MapGameName.find(205), g_the_global_data.m_MapGameName.has(888)]).toEqual([
    '麻将',
    false,
  ]);
  // Station 0 is raised to 1, and of the two entries for room 2 only the first has the limits.
  expect(
    g_the_global_data._vector_room_data.map((data) => [
      data._int_room_id,
      data._int_station,
      data._int_port,
      data._int_min_gold,
      data._str_rule,
    ]),
  ).toEqual([
    [1, 1, 7001, 0, ''],
    [2, 5, 7002, 500, 'r'],
    [2, 5, 7002, 0, ''],
  ]);
  // The finish packet is the last thing heard: no close event follows when the session itself
  // closes the line.
  expect([line.isClosed, layer.heard.at(-1)]).toEqual([true, '7/102']);
});

// The client has version 300. Between 299 and 301 it is refused only if the newest version is
// checked too, but a minimum of 301 refuses it even without that check.
test.each([
  [299, 300, true, false],
  [299, 301, true, true],
  [299, 301, false, false],
  [301, 301, false, true],
])('versions %i to %i with check %s: refused %s', (minver, maxver, isChecked, isRefused) => {
  const line = logOn(LOGON_KIND_LOCAL, 'secret', isChecked);
  line.say(MDM_GP_SYSTEM, SUB_GP_RESPVERSION, fill(CMD_GP_RespVersion, { minver, maxver }));
  expect([line.isClosed, layer.heard.includes(`version ${minver} to ${maxver}`)]).toEqual([
    isRefused,
    isRefused,
  ]);
});

// None of these sizes fits its message. The limits, for example, need at least 68 bytes and get
// 67.
test.each([
  [MDM_GP_LOGON, SUB_GP_LOGON_SUCCESS, 111],
  [MDM_GP_SERVER_LIST, SUB_GP_LIST_KIND, 85],
  [MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVER, 63],
  [MDM_GP_SERVER_LIST, SUB_GP_LIST_SERVEREX, 67],
  [MDM_GP_SYSTEM, SUB_GP_RESPVERSION, 7],
])('message %i/%i of %i bytes ends the line, and the layer hears of it', (main, sub, size) => {
  const line = logOn(LOGON_KIND_LOCAL);
  line.say(main, sub, new Uint8Array(size));
  // The layer hears the packet before the session judges its body, so the packet comes before the
  // close.
  expect(layer.heard).toEqual(['connect 0', `${main}/${sub}`, 'close 1002']);
  expect(line.isClosed).toBe(true);
});

test('a layer that tries again at once keeps its new line', () => {
  const line = logOn(LOGON_KIND_LOCAL);
  // Begins another log-on while the first line's packet is still being handled. If the session
  // went on with that packet, the error would close the new line instead of the old one.
  layer.on_socket_receive = () => {
    logOn(LOGON_KIND_TEMP);
    return true;
  };
  line.say(MDM_GP_LOGON, SUB_GP_LOGON_ERROR, new Uint8Array(4));
  expect(lines.map(({ isClosed }) => isClosed)).toEqual([true, false]);
});

test('in the app each address has 60 frames, the last one ten times as many, and the layer hears when none is left', () => {
  const host = pretend('android');
  Object.assign(g_the_global_data, {
    _bool_OpenAntiAttack: true,
    _str_ip_list: '10.0.0.1,10.0.0.2,10.0.0.3',
  });
  session.init_game_lobby('', 9002, '', '', LOGON_KIND_TEMP, layer);
  const tried = () => host.calls.filter(([method]) => method === 'connect');
  JavaNativeCallBack.native_socket_on_connect('111', String(tried()[0][3]));
  // The first address has just failed through the native callback, so these 60 frames belong to
  // the second, after which the third is tried.
  for (let i = 0; i < 60; i++) session.update();
  expect([tried().length, layer.heard]).toEqual([3, []]);
  // The last address has 10 × 60 = 600 frames: after 599 it is still waited for, and one more
  // gives up.
  for (let i = 0; i < 599; i++) session.update();
  expect(layer.heard).toEqual([]);
  session.update();
  expect(new Set(tried().map(([, address]) => address)).size).toBe(3);
  expect(layer.heard).toEqual(['close 0']);
});
