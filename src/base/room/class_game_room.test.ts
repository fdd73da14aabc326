/*
 * Drives the one shared room object through simulated connections and checks the packets it sends
 * and the events its owner hears. Most tests call `inside` to get a connection with the welcome
 * almost complete, choose an action, and then let `finish` end the welcome, which makes the room
 * report success and act. Room and global data outlive each test, so `beforeEach` signs in again
 * and sets the owner anew, and tests that change globals or stubs put them back themselves.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import {
  CMD_GR_LogonByUserID2,
  CMD_GR_LogonError,
  CMD_GR_Message,
  CMD_GR_ServerInfo,
  CMD_GR_SitFailed,
  MDM_GR_INFO,
  MDM_GR_SYSTEM,
  MDM_GR_USER,
  SMT_CLOSE_ROOM,
  SUB_GR_LOGON_ERROR,
  SUB_GR_MESSAGE,
  SUB_GR_SERVER_INFO,
  SUB_GR_SIT_FAILED,
  SUB_GR_USER_REQ_ENTER_MATCH_ROOM,
  SUB_GR_USER_REQ_JOIN_TABLE,
  SUB_GR_USER_REQ_LOOK_USER,
  SUB_GR_USER_REQ_NEW_TABLE,
  SUB_GR_USER_SIT_REQ,
  SUB_GR_USER_STATUS,
} from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import { ListeningScene } from '../frame/testing';
import { ROOMMODE_NOCHEAT, tagUserData, US_SIT } from '../GlobalDef';
import { IPC_MAIN_CONCTROL, IPC_SUB_CLOSE_FRAME } from '../GlobalFrame';
import { struct_match_req_data } from '../lobby_define';
import { fill } from '../record';
import type { FarEnd } from '../socket/testing';
import { toGbk } from '../tools/encodings';
import type { RoomOwner } from './callbacks';
import { g_the_game_room as room } from './class_game_room';
import { tagUserDataEx } from './People';
import { changes, comes, enter, finish, ME, signIn, welcome } from './testing';

/**
 * Grows as the room opens connections, so the newest one is last.
 */
let lines: FarEnd[];
let heard: unknown[];
/**
 * The closures look up `heard` at each call. A test can therefore assign a new array and the same
 * owner goes on recording there.
 */
const owner: RoomOwner = {
  on_enter_room_start: () => heard.push('start'),
  on_enter_room_finish: (...outcome) => heard.push(outcome),
  StartGame: () => heard.push('game'),
};

/** A connection on which the room has sent all of its welcome except the end. */
function inside(place = {}, data = {}) {
  enter(data);
  const line = lines.at(-1)!.accept();
  welcome(line, place);
  // Forgets the start event, so a test sees just what happens after the welcome.
  heard = [];
  return line;
}

/**
 * Turns each byte into one character and cuts the zero padding of a fixed-length field. That is
 * enough for plain ASCII contents.
 */
const text = (body: Uint8Array) => String.fromCharCode(...body).replace(/\0+$/, '');

beforeEach(() => {
  lines = signIn();
  heard = [];
  // Needed for each test, because the start of a game sets the room's callback to null.
  room.set_game_room_callback(owner);
});

describe('the way in', () => {
  test('the client says who it is', () => {
    g_the_global_data._the_user_data._str_password_md5 = 'digest';
    enter();
    expect([lines[0].url, heard]).toEqual(['ws://here/9200', ['start']]);
    // Accepting the connection is what makes the room send its log-on, so the last packet is that
    // one.
    const { main, sub, body } = lines[0].accept().last;
    expect([main, sub, body.length]).toEqual([1, 3, 72]);
    expect(lines[0].read(new CMD_GR_LogonByUserID2())).toMatchObject({ dwUserID: ME, szPassWord: 'digest' });
  });

  // Bodies are written as hex with the low byte first: the parameter 9 of the onlooker's request
  // becomes 09000000. The action is set between the welcome and its end, when the room can't act
  // on it yet.
  test.each<[string, [type: number, param: number, data: string], object, string, number]>([
    ['any table', [0, 0, ''], {}, 'ffff0000000000', 1],
    ['a fair room', [0, 0, ''], { _int_room_mode: ROOMMODE_NOCHEAT }, '07000000', 9],
    ['watch somebody', [SUB_GR_USER_REQ_LOOK_USER, 9, ''], {}, '09000000', 5],
  ])('%s', (_, action, data, body, sub) => {
    const line = inside({}, data);
    room.set_action_type(...action);
    finish(line);
    expect(line.last).toMatchObject({ main: 2, sub });
    expect(Buffer.from(line.last.body).toString('hex')).toBe(body);
    expect(heard).toEqual([[0, '', 0]]);
    // The action is used up, so a later entry doesn't repeat it.
    expect(room._int_action_type).toBe(0);
  });

  test('a friend table: by its number, or a new one with the rules last chosen', () => {
    let line = inside();
    room.set_action_type(SUB_GR_USER_REQ_JOIN_TABLE, 0, '213456');
    finish(line);
    // The number takes 6 of the 32 bytes; `text` removes the zeros behind it.
    expect([line.last.sub, line.last.body.length, text(line.last.body)]).toEqual([7, 32, '213456']);
    expect(room._str_invite_users).toBe('');

    // The key has to equal the `_int_game_id` of the room entered next, since that is how the
    // rules are found.
    g_the_global_data.m_mapRuleData.add(205, '{"js":8}');
    line = inside({}, { _int_game_id: 205, _int_station: 5 });
    room.set_action_type(SUB_GR_USER_REQ_NEW_TABLE, 0, '8,9');
    finish(line);
    // The rules begin after 4 bytes, which leaves 1024 of the 1028 for their text.
    expect([line.last.sub, line.last.body.length]).toEqual([6, 1028]);
    expect(text(line.last.body.subarray(4))).toBe('{"js":8}');
    // The third argument is a list of invited users for a new table, but a table number when
    // joining, where the list stays empty.
    expect(room._str_invite_users).toBe('8,9');
  });

  test('leaving the room during the entry drops its request, and the next room gets its own', () => {
    enter();
    room.set_action_type(SUB_GR_USER_SIT_REQ, 0, '');
    // Closes the room while the first connection is still unanswered and a request is waiting.
    room.close_room();
    room.set_game_room_callback(owner);
    const line = inside();
    finish(line);
    // A single success: nothing is left of the first entry to add another outcome.
    expect(heard).toEqual([[0, '', 0]]);
    // No action was chosen for this second entry, so this request is what the room sends by
    // itself.
    expect(line.last).toMatchObject({ main: 2, sub: SUB_GR_USER_SIT_REQ });
  });

  test('a user who still has a seat returns to it instead of making a request', () => {
    const line = inside({ wTableID: 3, wChairID: 1 });
    // Counted before the end of the welcome, so that any request sent after it would show.
    const said = line.received.length;
    room.set_action_type(SUB_GR_USER_REQ_JOIN_TABLE, 0, '213456');
    finish(line);
    // The order is part of the check: the entry is reported first, then the game starts.
    expect([heard, line.received.length]).toEqual([[[0, '', 0], 'game'], said]);
    // The waiting request is dropped rather than kept for later, and the game's scene takes over
    // from the owner.
    expect([room._int_action_type, room._ptr_game_room_callback]).toEqual([0, null]);
  });

  // In both cases the entry itself succeeds and a second outcome follows, with code 2
  // (`CODE_LOGON_ERROR`). The friend table gives -5, which is `FRIEND_TABLE_GONE`, and keeps the
  // connection; the seat gives 0 and closes it.
  test.each([
    ['a friend table that is gone', 0, 5, [2, '好友房重连失败，请重新进入', -5], false],
    ['a seat that is gone', SUB_GR_USER_SIT_REQ, 1, [2, '房间重连失败，请重新进入', 0], true],
  ])('%s', (_, action, _int_station, outcome, isClosed) => {
    const line = inside({}, { _int_station });
    room.set_action_type(action, 0, '');
    finish(line);
    expect(heard).toEqual([[0, '', 0], outcome]);
    expect(line.isClosed).toBe(isClosed);
  });

  // The log-on error passes on the code from its packet. For the seat the expected code is
  // `SEAT_REFUSED`, which the handler supplies itself.
  test.each([
    ['log-on', 1, SUB_GR_LOGON_ERROR, new CMD_GR_LogonError(), 'szErrorDescribe', 205103],
    ['seat', 2, SUB_GR_SIT_FAILED, new CMD_GR_SitFailed(), 'szFailedDescribe', -666],
  ])('the server refuses the %s and says why', (_, main, sub, refusal, field, code) => {
    const line = inside();
    room.set_action_type(SUB_GR_USER_REQ_JOIN_TABLE, 0, '213456');
    line.say(main, sub, Object.assign(refusal, { lErrorCode: code, [field]: toGbk('金币不足(100)') }));
    // The server hangs up after a refusal. This must not add a second failure to the one already
    // told.
    line.drop();
    expect(heard).toEqual([[2, '金币不足(100)', code]]);
    expect([line.isClosed, room._int_action_type]).toEqual([true, 0]);
  });
});

describe('lines', () => {
  // An empty text also switches the list off. The setting is global, so the test that uses it has
  // to reset it at the end.
  const listed = (addresses: string) =>
    Object.assign(g_the_global_data, { _bool_OpenAntiAttack: addresses !== '', _str_ip_list: addresses });

  test('every address gets its chance; when all have failed, that is told once', () => {
    listed('ws://a/,ws://b/,ws://c/');
    enter();
    // The first address fails at once, while the second never answers and is given up during the
    // updates. Together that makes three connections.
    lines[0].drop();
    for (let i = 0; i < 100; i++) room.update();
    expect(lines).toHaveLength(3);
    expect(lines.map(({ url }) => url[5]).sort()).toEqual(['a', 'b', 'c']);
    // The last address gets more time, because there is no other one to try.
    for (let i = 0; i < 100; i++) room.update();
    expect(heard).toEqual(['start']);
    // A failing socket reports an error and then its close; the owner must hear of just one
    // failure.
    lines[2].onerror();
    lines[2].drop();
    // Code 1 is `CODE_NOCONNECT`, and 1006 is the WebSocket code for a connection that ended
    // without a proper close.
    expect(heard).toEqual(['start', [1, '连接游戏服务失败', 1006]]);
    listed('');
  });

  test('a lost connection is reported to the owner who is entering', () => {
    inside().drop(1001);
    // Code 4 is `CODE_CONNECT_CLOSE`; the close code of the socket is passed on as the error code.
    expect(heard).toEqual([[4, '与服务器断开连接', 1001]]);
  });

  // The first packet is too short to read and ends in the handler's false. The second reads well
  // but names table 99 in a room of 10, which throws. An empty notice means that no alert is
  // expected.
  test.each([
    ['too short', (line: FarEnd) => line.say(MDM_GR_USER, SUB_GR_USER_STATUS, new Uint8Array(11)), ''],
    [
      'impossible',
      (line: FarEnd) => comes(line, 8, { wTableID: 99 }),
      '数据处理异常，请及时截图联系客服！(2-100-248-1-8), e=no table 99',
    ],
  ])('a packet that is %s ends the line, and not in silence', (_, say, notice) => {
    // Alerts go into the same list as the owner's events, so their order can be checked too.
    vi.stubGlobal('alert', (text: string) => heard.push(text));
    // Keeps the expected error out of the test output.
    const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
    const line = inside();
    say(line);
    expect(line.isClosed).toBe(true);
    // What support needs to read is said last: screens show the newest message.
    expect(heard).toEqual([[4, '与服务器断开连接', 1002], ...(notice ? [notice] : [])]);
    errors.mockRestore();
    vi.unstubAllGlobals();
  });

  // The last case compares the result with undefined to return true, so the packet still goes on
  // to the session after the room has been closed.
  test.each<[string, Partial<RoomOwner>]>([
    ['it has entered', { on_enter_room_finish: () => room.close_room() }],
    ['its game begins', { StartGame: () => room.close_room() }],
    ['a packet comes', { on_socket_receive_before: () => room.close_room() === undefined }],
  ])('who leaves the room at the moment when %s reads no failure', (_, leaves) => {
    const alert = vi.fn();
    vi.stubGlobal('alert', alert);
    // The own user has a seat, so the end of the welcome also leads to `StartGame`, which one of
    // the cases needs.
    const line = inside({ wTableID: 2, wChairID: 1 });
    room.set_game_room_callback({ ...owner, ...leaves });
    finish(line);
    // The connection is closed, yet no alert appears, although the room was left in the middle of
    // handling a packet.
    expect([line.isClosed, alert.mock.calls]).toEqual([true, []]);
    vi.unstubAllGlobals();
  });

  test('an owner that enters another room from within a packet keeps its new line', () => {
    const line = inside();
    room.set_game_room_callback({ ...owner, on_socket_receive_after: () => enter() });
    // One byte is too short for the server info, so the session has reason to end the line. By
    // then the owner has opened another, and that one must stay open.
    line.say(MDM_GR_INFO, SUB_GR_SERVER_INFO, new Uint8Array(1));
    expect([line.isClosed, lines.length, lines[1].isClosed]).toEqual([true, 2, false]);
  });
});

describe('users and tables', () => {
  // The own user came first with the welcome, so their empty name leads each list.
  const names = () => room._map_user_data_ex.values().map(({ utf8nick }) => utf8nick);

  test('names come in GBK, or in base64 with every letter there is', () => {
    // Builds a tag from two 16-bit numbers, length and id, low byte first, followed by the bytes.
    // The high bytes are fixed at 0, so this works for lengths and ids below 256.
    const tag = (id: number, bytes: number[]) => [bytes.length, 0, id, 0, ...bytes];
    const gbk = [...toGbk('小明')].map((letter) => letter.charCodeAt(0));
    const line = inside();
    // The zero at the end must not become part of the name.
    comes(line, 8, {}, tag(10, [...gbk, 0]) as never);
    // Both kinds of name are sent, and the base64 one from tag 13 wins over the GBK one from tag
    // 10.
    comes(line, 9, {}, [...tag(10, gbk), ...tag(13, [...Buffer.from(btoa('x'))])] as never);
    // A name of 33 bytes isn't taken over, so the expected name is empty.
    comes(line, 10, {}, tag(10, Array(33).fill(65)) as never);
    expect(names()).toEqual(['', '小明', 'x', '']);
  });

  test('a change of place leaves the old seat and takes the new one; an onlooker is no player', () => {
    const line = inside();
    comes(line, 8, { wTableID: 2, wChairID: 1 });
    // The same chair as user 8, but without a conflict: 0x14 masked with 15 leaves 4, the status
    // of an onlooker.
    comes(line, 9, { wTableID: 2, wChairID: 1, cbUserStatus: 0x14 });
    const at = (id: number) => room._vector_game_table[id].everybody().map(({ dwUserID }) => dwUserID);
    expect(at(2)).toEqual([8, 9]);
    changes(line, 9, { wTableID: 2, wChairID: 0, cbUserStatus: US_SIT });
    // User 9 now has chair 0 and is listed before user 8 on chair 1. The list of onlookers must be
    // empty, or 9 would be at the table twice.
    expect([at(2), room._vector_game_table[2]._list_table_look_user_data]).toEqual([[9, 8], []]);
    changes(line, 8, { wTableID: 4, wChairID: 0, cbUserStatus: US_SIT });
    // Status 0 means leaving for good: the seat is freed and the record is gone as well.
    changes(line, 9, { wTableID: 2, wChairID: 0, cbUserStatus: 0 });
    expect([at(2), at(4), room.select_user_data(9)]).toEqual([[], [8], null]);
  });

  test('asking for another table removes the other users, and new users get their records', () => {
    const line = inside({ wTableID: 2, wChairID: 0 });
    comes(line, 8, { wTableID: 5, wChairID: 1 });
    room.sit_down();
    // The request starts with 2, low byte first, which is the table where the own user sits.
    expect(Buffer.from(line.last.body).toString('hex')).toBe('02000000000000');
    expect(room._map_user_data.keys()).toEqual([String(ME)]);
    comes(line, 11, { wTableID: 6, wChairID: 3 });
    expect(room._vector_game_table[5].everybody()).toEqual([]);
    // Three names for two users: the entry of user 8 remains in the map of names after their
    // record has gone.
    expect(names()).toEqual(['', '', '']);
  });

  test('every table of the room is there, also those that nobody sits at', () => {
    const line = inside();
    comes(line, 8, { wTableID: 2, wChairID: 1 });
    const tables = room._vector_game_table;
    // Valid indexes run from 0 to 9, and an empty chair gives null, not undefined.
    expect([tables.length, tables[10], tables[9].get_user_data(0)]).toEqual([10, undefined, null]);
    // Reading a table twice gives the same object, so what is stored in it isn't lost.
    expect(tables[9]).toBe(room._vector_game_table[9]);
    expect(tables.map((table) => table.everybody().length)).toEqual([0, 0, 1, 0, 0, 0, 0, 0, 0, 0]);
    // A second server info replaces the whole list. User 8 no longer appears at table 2, although
    // that number still exists.
    line.say(MDM_GR_INFO, SUB_GR_SERVER_INFO, fill(CMD_GR_ServerInfo, { wTableCount: 3 }));
    expect(room._vector_game_table.map((table) => table.everybody())).toEqual([[], [], []]);
  });

  test('without the own record nothing is asked', () => {
    // The connection is accepted but no welcome is sent, so the room has no own record yet.
    enter();
    const line = lines[0].accept();
    const asked = [room.sit_down(), room.sit_and_ready(), room.look_user(8), room.sit_down_from_look(1, 1)];
    // The single packet received is the log-on; none of the four calls has added one.
    expect([asked, line.received.length]).toEqual([[false, false, false, false], 1]);
  });
});

test('scripts find what the room knows by its old names', () => {
  const line = inside({ wTableID: 2, wChairID: 1 });
  comes(line, 8);
  room.set_action_type(SUB_GR_USER_REQ_LOOK_USER, 9, '');
  room.set_action_type2(SUB_GR_USER_REQ_ENTER_MATCH_ROOM, fill(struct_match_req_data, { matchID: 5 }));
  expect(room).toMatchObject({
    _the_room_data_ext: { wTableCount: 10 },
    _the_match_data: { matchID: 5 },
    _int_action_param: 9,
    _clear_user_map_position: 1,
    _temp_come_user_id: 8,
  });
  const user = fill(tagUserData, { dwUserID: 11 });
  // Both fail without throwing: there is no record to insert, and nobody with the id 11 to delete.
  expect([room.insert_user_data(null, new tagUserDataEx()), room.delete_user_data(11)]).toEqual([
    false,
    false,
  ]);
  expect([room.insert_user_data(user, new tagUserDataEx()), room.select_user_data(11)]).toEqual([true, user]);
  expect([room.delete_user_data(11), room.select_user_data(11)]).toEqual([true, null]);

  const scene = new ListeningScene();
  // Without a scene there is nobody to take the message, and the sender learns this from the
  // false.
  expect(room.send_data_to_client(IPC_MAIN_CONCTROL, IPC_SUB_CLOSE_FRAME)).toBe(false);
  room.set_game_frame_callback(scene);
  // Empties the scene's list, so that what it heard on being set doesn't count below.
  scene.take();
  const close = (size: number) =>
    room.send_data_to_client2(IPC_MAIN_CONCTROL, IPC_SUB_CLOSE_FRAME, '停', size);
  // A size of 4097 is refused before the scene hears anything. With size 1 the same data arrives.
  expect([close(4097), scene.take(), close(1), scene.take()]).toEqual([false, [], true, [['close', '停']]]);
});

test('when the server closes the room during the entry, the owner gets the end of the connection', () => {
  const line = inside();
  const message = fill(CMD_GR_Message, { wMessageType: SMT_CLOSE_ROOM, wMessageLength: 1024 });
  line.say(MDM_GR_SYSTEM, SUB_GR_MESSAGE, message);
  // The announcement alone neither closes the connection nor tells the owner anything.
  expect([line.isClosed, heard]).toEqual([false, []]);
  // Five bytes are too few for a message, and a packet that can't be read does end the connection.
  line.say(MDM_GR_SYSTEM, SUB_GR_MESSAGE, new Uint8Array(5));
  expect(line.isClosed).toBe(true);
});

// With 1000 gold, room 2 fits because its minimum of 1000 is inclusive, and room 3 fails on its
// maximum of 999. Room 1 has no bounds and fits too, but the later match wins.
test('the last room of the list whose bounds the user meets', () => {
  const rooms = [
    { _int_room_id: 1, _int_port: 1 },
    { _int_room_id: 2, _int_port: 2, _int_limit_mask: 4, _int_min_gold: 1000 },
    { _int_room_id: 3, _int_port: 3, _int_limit_mask: 8, _int_max_gold: 999 },
  ];
  g_the_global_data._vector_room_data = rooms as never;
  g_the_global_data._the_user_data._long_gold = 1000;
  expect(room.init_game_room()).toBe(true);
  expect(room._the_room_data._int_room_id).toBe(2);
  g_the_global_data._vector_room_data = [];
  // With an empty list there is nothing to choose, and the result says so.
  expect(room.init_game_room()).toBe(false);
});
