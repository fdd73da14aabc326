/*
 * Checks what a scene hears about users while the room handles messages from a simulated server,
 * and how chairs map to views. Messages go in through `line`, pass through the shared game room
 * and come out in the event list of `scene`. Both variables are set anew before each test, and the
 * list then already holds the events of attaching, so tests that compare exact events call take()
 * first.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import {
  CMD_GR_TableStatus,
  MDM_GR_STATUS,
  MDM_GR_USER,
  SUB_GR_TABLE_STATUS,
  SUB_GR_USER_SCORE,
} from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import { INVALID_TABLE, US_FREE, US_LOOKON, US_NULL, US_OFFLINE, US_PLAY, US_SIT } from '../GlobalDef';
import { IPC_UserStatus } from '../GlobalFrame';
import { fill } from '../record';
import { g_the_game_room } from '../room/class_game_room';
import { changes, comes, enter, ME, signIn, welcome } from '../room/testing';
import type { FarEnd } from '../socket/testing';
import { ListeningScene } from './testing';

let line: FarEnd;
let scene: ListeningScene;

/** A scene at table 2: the user on the first chair, user 8 on the third, and user 9 watching user 8. */
beforeEach(() => {
  const lines = signIn();
  enter();
  line = lines[0].accept();
  welcome(line, { wTableID: 2, wChairID: 0 });
  comes(line, 8, { wTableID: 2, wChairID: 2 });
  comes(line, 9, { wTableID: 2, wChairID: 2, cbUserStatus: US_LOOKON });
  comes(line, 10, { wTableID: 3, wChairID: 1 });
  // The scene attaches after everyone has arrived, so these users reach it through the listing on
  // attach, not as arrivals. User 10 sits at table 3 and is there to show that other tables stay
  // unheard.
  scene = new ListeningScene();
  g_the_game_room.set_game_frame_callback(scene);
});

const at = (wChairID: number, cbUserStatus: number) => ({ wTableID: 2, wChairID, cbUserStatus });
const away = { wTableID: INVALID_TABLE, wChairID: 65535 };

// Nothing is taken before, so the list is exactly what attaching in beforeEach caused. Gold is
// reported for the own user alone, and user 10 is absent.
test('a scene that attaches hears of its own table, and asks the server how it stands', () => {
  expect(scene.take()).toEqual([
    ['enter', ME, 0, false],
    ['data', ME, 0],
    ['enter', 8, 2, false],
    ['enter', 9, 2, true],
  ]);
  expect(line.last).toMatchObject({ main: 101, sub: 1, body: Uint8Array.of(0) });
  expect(scene.get_server_data()).toMatchObject({ dwUserID: ME, wTableID: 2, wChairCount: 4 });
  expect([scene.get_user_data(2)?.dwUserID, scene.get_user_data(1), scene.get_self_chair_id()]).toEqual([
    8,
    null,
    0,
  ]);
});

// The expected order matters: user 8 leaves and turns free before anyone is entered again. The own
// user and the onlooker 9 get no event of leaving here, but both are listed anew.
test('attaching again removes the other users first, and then lists all users anew', () => {
  scene.take();
  g_the_game_room.set_game_frame_callback(scene);
  expect(scene.take()).toEqual([
    ['left', 8, 2, false],
    ['status', 8, 2, false, US_FREE],
    ['enter', ME, 0, false],
    ['data', ME, 0],
    ['enter', 8, 2, false],
    ['enter', 9, 2, true],
  ]);
});

// Each row holds a title, an action and the expected events. The actions are functions because the
// table is built before beforeEach has set `line`.
describe('changes of a user in the room, and what the scene gets of them', () => {
  test.each([
    ['comes to the table', () => comes(line, 11, { wTableID: 2, wChairID: 1 }), [['enter', 11, 1, false]]],
    ['comes to another table', () => comes(line, 11, { wTableID: 4, wChairID: 1 }), []],
    [
      'moves to the table',
      () => changes(line, 10, at(1, US_SIT)),
      [
        ['enter', 10, 1, false],
        ['status', 10, 1, false, US_SIT],
      ],
    ],
    ['is offline', () => changes(line, 8, at(2, US_OFFLINE)), [['status', 8, 2, false, US_OFFLINE]]],
    ['leaves the table', () => changes(line, 8, { ...away, cbUserStatus: US_FREE }), [['left', 8, 2, false]]],
    ['leaves the room', () => changes(line, 9, { ...away, cbUserStatus: US_NULL }), [['left', 9, 2, true]]],
    [
      'takes a seat after looking on',
      () => changes(line, 9, at(3, US_SIT)),
      [
        ['left', 9, 2, true],
        ['enter', 9, 3, false],
        ['status', 9, 2, false, US_SIT],
      ],
    ],
    [
      'stands back to look on',
      () => changes(line, 8, at(2, US_LOOKON)),
      [
        ['left', 8, 2, false],
        ['enter', 8, 2, true],
        ['status', 8, 2, true, US_LOOKON],
      ],
    ],
    ['changes at another table', () => changes(line, 10, { wTableID: 3, cbUserStatus: US_PLAY }), []],
  ])('%s', (_, say, heard) => {
    // Drops the events of attaching, so that only those of the row's action are compared.
    scene.take();
    say();
    expect(scene.take()).toEqual(heard);
  });
});

test('a hand begins and ends for players who are not offline', () => {
  // User 8 goes offline first, and that event is dropped. The hand then changes the status of the
  // own user alone: to US_PLAY at the start and back to US_SIT at the end.
  changes(line, 8, at(2, US_OFFLINE));
  scene.take();
  const status = fill(CMD_GR_TableStatus, { wTableID: 2, dwTablePlayRanderTimes: 3 });
  // Object.assign changes and returns the same record, so the second message differs from the
  // first in bPlayStatus only, and the count of 3 stays in both.
  line.say(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, Object.assign(status, { bPlayStatus: 1 }));
  line.say(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, Object.assign(status, { bPlayStatus: 0 }));
  expect(scene.take()).toEqual([
    ['status', ME, 0, false, US_PLAY],
    ['status', ME, 0, false, US_SIT],
  ]);
  expect(g_the_game_room._the_table_info2.wTablePlayRanderTimes).toBe(3);
});

// The amounts cross the 32-bit limits: 3,000,000,000 is above the signed maximum of 2,147,483,647,
// and 6,500,000,000 is above the unsigned one of 4,294,967,295.
test.each([5, 3_000_000_000, 6_500_000_000])('%i gold arrive as such', (gold) => {
  const body = new Uint8Array(136);
  // The gold is a little-endian 64-bit number at offset 8. The user's id is written as a single
  // byte at offset 0, so ME must stay below 256 here.
  new DataView(body.buffer).setBigInt64(8, BigInt(gold), true);
  body[0] = ME;
  line.say(MDM_GR_USER, SUB_GR_USER_SCORE, body);
  // The events of attaching are still in the list, so only the last one is compared.
  expect(scene.take().at(-1)).toEqual(['data', ME, gold]);
  expect(g_the_global_data.get_self_gold()).toBe(gold);
  // A scene that attaches afterwards must find the same amount, which shows that the room keeps it
  // beyond the one event.
  const later = new ListeningScene();
  g_the_game_room.set_game_frame_callback(later);
  expect(later.get_user_data(0)?.lGold).toBe(gold);
});

test('the own user leaves the table: it is over', () => {
  changes(line, ME, { ...away, cbUserStatus: US_FREE });
  expect([scene.get_user_data(2), scene.get_user_data_by_user_id(9)]).toEqual([null, null]);
  // Sitting down at table 3 fills the scene again: user 10, unheard until now, is found on chair
  // 1.
  changes(line, ME, { wTableID: 3, wChairID: 0, cbUserStatus: US_SIT });
  expect(scene.get_user_data(1)?.dwUserID).toBe(10);
});

test.each([
  ['no table', [away], [US_SIT]],
  ['another table, which is over with that', [], [US_FREE, US_SIT]],
])('the own user sits down, coming from %s', (_, before, told) => {
  for (const place of before) changes(line, ME, { ...place, cbUserStatus: US_FREE });
  // The spy is set after the moves in `before`, so the US_FREE of leaving beforehand isn't counted
  // in the first row. In the second row, the direct move itself brings US_FREE and then US_SIT. A
  // spy still calls the real method, so the scene goes on working.
  const heard = vi.spyOn(scene, 'on_channel_message');
  changes(line, ME, { wTableID: 3, wChairID: 0, cbUserStatus: US_SIT });
  const news = heard.mock.calls.map(([, data]) => data).filter((data) => data instanceof IPC_UserStatus);
  expect(news.map(({ cbUserStatus }) => cbUserStatus)).toEqual(told);
  expect(scene.get_user_data(1)?.dwUserID).toBe(10);
});

/** Views of all chairs, by the number of chairs and the own chair. */
test.each([
  [2, 0, [1, 0]],
  [3, 0, [1, 2, 0]],
  [3, 2, [2, 0, 1]],
  [4, 0, [2, 3, 0, 1]],
  [4, 1, [1, 2, 3, 0]],
  [5, 3, [4, 0, 1, 2, 3]],
  [6, 0, [3, 4, 5, 0, 1, 2]],
  [8, 7, [5, 6, 7, 0, 1, 2, 3, 4]],
  [10, 0, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
])('%i chairs seen from chair %i', (chairs, own, seats) => {
  // Sets the table size and own chair directly, without messages. For four chairs and own chair 1,
  // the own view is 4 / 2 = 2 and the others count on from it, which gives 1, 2, 3, 0. With ten
  // chairs the own view is 0.
  scene._the_server_info!.wChairCount = chairs;
  scene.get_self_user_data()!.wChairID = own;
  expect(seats.map((_, chair) => scene.switch_to_view_id(chair))).toEqual(seats);
  // The way back: the view of each chair must lead to that same chair again.
  expect(seats.map((seat) => scene.switch_to_chair_id(seat))).toEqual(seats.map((_, chair) => chair));
});

// This scene is never attached and the room is closed, so all three answers are -1, not a valid
// chair or view 0.
test('before the own chair is known there is no seat', () => {
  g_the_game_room.close_room();
  const early = new ListeningScene();
  expect([early.get_self_chair_id(), early.switch_to_view_id(0), early.switch_to_chair_id(0)]).toEqual([
    -1, -1, -1,
  ]);
});
