/*
 * Runs a listening scene against a simulated server and checks both directions: what the scene
 * hears, and which bytes reach the far end. Before each test the user is signed in and seated and
 * the scene attached, so a test only has to let the server speak on `line` or call the scene, then
 * compare `scene.take()` or `line.received`. Later groups cover lost connections, time in the
 * background, the back key and the closing of the game. The tests share the room session, the
 * platform setting and the clock, which is why every test ends with a cleanup.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { stage } from '../../engine';
import { app } from '../../platform/app';
import { type PlatformName, runOn } from '../../platform/profile';
import { CMD_GR_Message, MDM_GR_SYSTEM, SMT_CLOSE_ROOM, SUB_GR_MESSAGE } from '../CMD_Game';
import {
  g_the_global_data,
  MSG_CLOSE_GAME,
  MSG_KEY_BACK_PRESS,
  SCENE_GAME,
  SCENE_LOGON,
  SCENE_ROOM,
} from '../class_global_data';
import { hex } from '../codec/testing';
import { US_LOOKON, US_NULL } from '../GlobalDef';
import {
  CMD_GF_Message,
  MDM_GF_FRAME,
  MDM_GF_GAME,
  SMT_CLOSE_GAME,
  SMT_EJECT,
  SUB_GF_MESSAGE,
  SUB_GF_OPTION,
  SUB_GF_SCENE,
  SUB_GF_USER_CHAT,
} from '../GlobalFrame';
import { NotificationCenter } from '../NotificationCenter';
import { fill } from '../record';
import { g_the_game_room as room } from '../room/class_game_room';
import { changes, comes, enter, finish, ME, signIn, welcome } from '../room/testing';
import type { FarEnd } from '../socket/testing';
import { toGbk } from '../tools/encodings';
import { ListeningScene } from './testing';

/**
 * `lines` gains an entry with each new connection, and `line` is the one in use; a test that
 * reconnects has to move `line` on.
 */
let lines: FarEnd[];
let line: FarEnd;
let scene: ListeningScene;

/** The user sits at table 2 with players 11, 12 and 13, in a scene that has loaded. */
beforeEach(() => {
  lines = signIn();
  enter();
  line = lines[0].accept();
  welcome(line, { wTableID: 2, wChairID: 0 });
  for (const chair of [1, 2, 3]) comes(line, 10 + chair, { wTableID: 2, wChairID: chair });
  scene = new ListeningScene();
  scene.onLoad();
  room.set_game_frame_callback(scene);
  // Throws away what attaching the scene reported, so that each test sees only its own events.
  scene.take();
});

afterEach(() => {
  // Takes the scene's handlers off the stage and the `NotificationCenter`, which outlive the test;
  // a scene left behind would still react in the next one.
  scene.onDestroy();
  runOn('browser');
  vi.useRealTimers();
});

const sent = (from: number) => line.received.slice(from).map(({ main, sub }) => `${main}/${sub}`);

describe('what the server says', () => {
  test('packets of the game go to the scene, with the size of their body', () => {
    // Each entry holds the sub number, the body size and the first byte of the body. A packet
    // without a body has size 0 and gives null.
    line.say(MDM_GF_GAME, 12, Uint8Array.of(5, 6));
    line.say(MDM_GF_GAME, 13);
    line.say(MDM_GF_GAME, 14, new Uint8Array(2048).fill(9));
    expect(scene.take()).toEqual([
      ['game', 12, 2, 5],
      ['game', 13, 0, null],
      ['game', 14, 2048, 9],
    ]);
  });

  test('how the table stands comes with the status told before', () => {
    // The two bytes are the status, 100, and the permission to look on, 1. The scene packet
    // carries neither, so the 100 expected below can only come from the stored option.
    line.say(MDM_GF_FRAME, SUB_GF_OPTION, Uint8Array.of(100, 1));
    line.say(MDM_GF_FRAME, SUB_GF_SCENE, new Uint8Array(3));
    expect(scene.take()).toEqual([['scene', 100, false, 3]]);
    expect(scene.is_allow_look()).toBe(true);
  });

  test.each([
    ['from somebody at the table', 11, 2, [['chat', 11, '104,105']]],
    ['from a stranger', 99, 2, []],
    ['of another length than it says', 11, 3, []],
  ])('chat %s', (_, sender, bytes, heard) => {
    // The head is 16 bytes long, with the text length 2 at byte 0 and the sender at byte 8. Two
    // bytes of text make 18 and fit; the third row sends 19 and is refused.
    const head = Uint8Array.of(2, 0, 0, 0, 0, 0, 0, 0, sender, 0, 0, 0, 0, 0, 0, 0);
    line.say(MDM_GF_FRAME, SUB_GF_USER_CHAT, head, Uint8Array.of(104, 105, 0).subarray(0, bytes));
    expect(scene.take()).toEqual(heard);
  });

  test('the game is over: the scene hears why, and the server that the user goes', () => {
    const before = line.received.length;
    const szContent = toGbk('服务器维护').padEnd(1024, '\0');
    const type = SMT_EJECT | SMT_CLOSE_GAME;
    const message = { wMessageType: type, wMessageLength: 1024, szContent };
    // The whole record goes out, 4 bytes and 1024 of text, so `wMessageLength` has to be 1024 to
    // pass the size check.
    line.say(MDM_GF_FRAME, SUB_GF_MESSAGE, fill(CMD_GF_Message, message));
    expect(scene.take()).toEqual([
      ['message', type, expect.stringMatching(/^-73,-2,/)],
      ['close', '服务器维护'],
    ]);
    // `close_frame(true)` sends its two requests in this order and then clears the lists, so chair
    // 1 is empty afterwards.
    expect([sent(before), scene.get_user_data(1)]).toEqual([['2/4', '2/3'], null]);
  });
});

describe('what the user asks of the table', () => {
  // Numbers are little-endian, and the own user id is 7. The chat body is 19 bytes: length 3,
  // which counts the closing zero, the id at byte 8, and the text from byte 16. The gift goes from
  // chair 0 to chair 2, where user 12 sits.
  test.each([
    ['chat', () => scene.send_user_chat('hi'), 200, '030000000000000007000000000000006869' + '00'],
    ['ask to dissolve the table', () => scene.send_req_diss(), 306, '07000000'],
    ['agree', () => scene.send_resp_diss(1), 307, '0700000001000000'],
    ['a voice clip', () => scene.send_voice('ab', 3), 309, '00000000070000000300000002000000616200'],
    ['let somebody look', () => scene.send_allow_look(9, 1), 304, '0900000001000000'],
    ['a gift', () => scene.send_gift(12, 3), 303, '000000000200000003000000070000000c000000'],
    ['be ready', () => scene.send_ready_data(null, 0), 2, ''],
  ])('%s', (_, ask, sub, body) => {
    expect(ask()).toBe(true);
    expect([line.last.main, line.last.sub, hex(line.last.body)]).toEqual([MDM_GF_FRAME, sub, body]);
  });

  test('a gift for everybody is one for each, and none if there is nobody else', () => {
    const before = line.received.length;
    const given = [scene.send_gift(0, 3)];
    for (const user of [11, 12, 13]) changes(line, user, { cbUserStatus: US_NULL });
    given.push(scene.send_gift(0, 3));
    // Byte 4 is the low byte of the receiver's chair. The second call adds no packet and still
    // returns true, because having nobody to give to is not a refusal.
    expect(line.received.slice(before).map(({ body }) => body[4])).toEqual([1, 2, 3]);
    expect(given).toEqual([true, true]);
  });

  // Each request fails another check: 501 characters exceed the limit of 500, user 99 is not at
  // the table, and the own user is a player, not an onlooker.
  test.each([
    ['a chat that is too long', () => scene.send_user_chat('x'.repeat(501))],
    ['a gift for a stranger', () => scene.send_gift(99, 3)],
    ['a player who wants to look on', () => scene.send_appply_look(1, 11)],
  ])('%s stays here', (_, ask) => {
    const before = line.received.length;
    expect([ask(), line.received.length]).toEqual([false, before]);
  });

  test('an onlooker may ask the player that they watch, and nobody else', () => {
    comes(line, ME, { wTableID: 2, wChairID: 1, cbUserStatus: US_LOOKON });
    room.set_game_frame_callback(scene);
    // Emptying the table also resets the look mode, so the true expected below has to come from
    // attaching the scene again.
    scene.close_frame(false);
    room.set_game_frame_callback(scene);
    expect([scene.is_look_mode(), scene.send_allow_look(9, 1)]).toEqual([true, false]);
    // The own user watches chair 1, so chair 2 is refused. For chair 1 the seated player 11 is
    // found before the onlooker, and the body holds chair 1 and user 11 (0b).
    expect([scene.send_appply_look(2, 12), scene.send_appply_look(1, 11)]).toEqual([false, true]);
    expect(hex(line.last.body)).toBe('010000000b000000');
  });
});

describe('a lost line', () => {
  // Reconnects as a scene would in `on_socket_close`. The new connection is the last in `lines`,
  // and the server gives back the same table and chair.
  const comeBack = () => {
    scene.re_enter_game(scene);
    line = lines.at(-1)!.accept();
    welcome(line, { wTableID: 2, wChairID: 0 });
  };

  test('the scene comes back to its seat', () => {
    const game = vi.spyOn(scene, 'StartGame').mockImplementation(() => room.set_game_frame_callback(scene));
    line.drop();
    expect(scene.take()).toEqual([['close', '网络连接已断开，请尝试重新进入房间。']]);
    comeBack();
    finish(line);
    expect(game).toHaveBeenCalledOnce();
    // Only the own user has been announced on the new connection, so players 11 to 13 are not
    // reported.
    expect(scene.take()).toEqual([
      ['enter', ME, 0, false],
      ['data', ME, 0],
    ]);
  });

  // The text is 停 in GBK, the reason expected in the rows below.
  const ending = (wMessageType: number) => ({ wMessageType, wMessageLength: 1024, szContent: '\xcd\xa3' });
  const closeGame = fill(CMD_GF_Message, ending(SMT_CLOSE_GAME));
  const closeRoom = fill(CMD_GR_Message, ending(SMT_CLOSE_ROOM));

  test.each<[string, () => void, string]>([
    ['the line', () => {}, '网络连接已断开，请尝试重新进入房间。'],
    ['the game, and then the line', () => line.say(MDM_GF_FRAME, SUB_GF_MESSAGE, closeGame), '停'],
    ['the room, and then the line', () => line.say(MDM_GR_SYSTEM, SUB_GR_MESSAGE, closeRoom), '停'],
  ])('while the scene loads %s ends: it hears why as soon as it is there', (_, end, reason) => {
    // With neither scene nor room callback attached, nobody can be told of the end yet, and the
    // update before attaching must not use the reason up.
    room.channel.scene = null;
    room.set_game_room_callback(null);
    end();
    line.drop();
    room.update();
    room.set_game_frame_callback(scene);
    scene.take();
    // Two updates show that the reason is told once only. Where the server gave one, it wins over
    // the text for the lost line that followed.
    room.update();
    room.update();
    expect(scene.take()).toEqual([['close', reason]]);
  });

  test('a server that falls silent', () => {
    vi.useFakeTimers();
    line.say(0, 1, new Uint8Array(8));
    // No packet arrives for 21 seconds of fake time, and the next update reports the timeout.
    vi.advanceTimersByTime(21_000);
    room.update();
    expect(scene.take()).toEqual([['close', '网络连接已超时，请尝试重新进入房间。']]);
  });

  test('a packet that breaks the scene every time is not worth coming back for', () => {
    const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
    vi.stubGlobal('alert', () => {});
    const lost = vi.spyOn(scene, 'on_socket_close').mockImplementation(() => {
      comeBack();
      room.set_game_frame_callback(scene);
    });
    vi.spyOn(scene, 'on_game_message').mockImplementation(() => JSON.parse('{'));
    scene.take();
    // `line` is read anew on each pass, so every packet goes to the latest connection. The first
    // two failures reconnect, which makes three connections; the third ends the game without
    // another call of `on_socket_close`.
    for (let i = 0; i < 3; i++) line.say(MDM_GF_GAME, 1);
    expect([lost.mock.calls.length, lines.length]).toEqual([2, 3]);
    expect(scene.take().at(-1)).toEqual(['close', '网络连接已断开，请尝试重新进入房间。']);
    errors.mockRestore();
    vi.unstubAllGlobals();
  });
});

describe('the app is put away and comes back', () => {
  const shown = vi.fn(async () => ({}) as never);
  stage.defineScene('LogonScene', shown);

  // Flag 0 goes by the time away: the browser limit lies between 59 and 61 seconds, the iOS one
  // between 599 and 601. Flag 1 keeps the scene after 61 seconds, and flag 2 starts again after
  // only 5. The browser reloads the page, while the other platforms open the log-on scene.
  test.each<[PlatformName, seconds: number, flag: number, reloads: number, restarts: number]>([
    ['browser', 59, 0, 0, 0],
    ['browser', 61, 0, 1, 0],
    ['browser', 61, 1, 0, 0],
    ['browser', 5, 2, 1, 0],
    ['ios', 599, 0, 0, 0],
    ['ios', 601, 0, 0, 1],
    ['minigame', 5, 2, 0, 1],
    ['android', 61, 0, 0, 1],
  ])('%s, %i seconds, flag %i', (platform, seconds, flag, reloads, restarts) => {
    vi.useFakeTimers();
    shown.mockClear();
    const reload = vi.spyOn(app, 'reload').mockImplementation(() => {});
    const sounds = [vi.spyOn(app, 'pauseSounds'), vi.spyOn(app, 'resumeSounds')];
    // The time limit is fixed in `onLoad` from the platform, so the scene has to be loaded again
    // after `runOn`.
    scene.onDestroy();
    runOn(platform);
    scene.onLoad();
    scene.reloadFlag = flag;
    stage.events.emit('hide');
    vi.advanceTimersByTime(seconds * 1000);
    stage.events.emit('show');
    expect([reload.mock.calls.length, shown.mock.calls.length]).toEqual([reloads, restarts]);
    expect(sounds.map((spy) => spy.mock.calls.length)).toEqual([1, 1]);
    vi.restoreAllMocks();
  });
});

test.each([
  [SCENE_GAME, ['leave game']],
  [SCENE_ROOM, ['leave lobby']],
  [SCENE_LOGON, ['end']],
])('the back key in scene %i', (current, heard) => {
  // `app.end` writes into the scene's own list, so all three rows can be compared in the same way.
  const end = vi.spyOn(app, 'end').mockImplementation(() => scene.heard.push('end'));
  g_the_global_data.set_curr_scene(current);
  NotificationCenter.postNotification(MSG_KEY_BACK_PRESS, 0);
  expect(scene.take()).toEqual(heard);
  end.mockRestore();
});

test('closing the game leaves the room without a word, leaving it says so; gone scenes hear nothing', () => {
  NotificationCenter.postNotification(MSG_CLOSE_GAME);
  // The last packet is still 101/1, so neither 2/4 nor 2/3 went out before the line closed.
  expect([line.isClosed, sent(line.received.length - 1)]).toEqual([true, ['101/1']]);
  scene.onDestroy();
  // The count covers all observers, so a scene left registered by an earlier test would show up
  // here too.
  expect(NotificationCenter.observerCount).toBe(0);
});
