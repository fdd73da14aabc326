/*
 * Checks the shared client data: the order of games, waiting broadcasts, room lookup,
 * notifications, the device serial and the share picture. Most tests build a `class_global_data`
 * of their own, so nothing carries over through the global one. Those that replace the platform or
 * the gate's channel put it back at the end.
 */
import { expect, test, vi } from 'vitest';
import type { PlatformName } from '../platform/profile';
import { pretend } from '../platform/testing';
import { class_global_data, MSG_UPDATE_SELF_GOLD, MSG_UPDATE_SELF_POSITION } from './class_global_data';
import { gate } from './gate/gate';
import { struct_broadcast_data, struct_room_data } from './globalData/lobbyRecords';
import { mergeRoomOrder } from './globalData/roomOrder';
import { NotificationCenter } from './NotificationCenter';
import { fill } from './record';

// The player's order wins for games that still exist. In the third row 999 is unknown and dropped,
// while 108 is new to the player and goes to the front.
test.each([
  ['205,121,108', '205,121,108'],
  ['108,205,121', '108,205,121'],
  ['121,999,205', '108,121,205'],
  ['205,121', '108,205,121'],
  ['', '205,121,108'],
])('the player had the games as %j and finds %j', (chosen, merged) => {
  expect(mergeRoomOrder('205,121,108', chosen)).toBe(merged);
});

test('the newest fifty broadcasts wait, and are handed out oldest first', () => {
  const data = new class_global_data();
  const said = (text: string) => fill(struct_broadcast_data, { _str_msg: text });
  for (let i = 0; i < 60; i++) data.add_broadcast_data(said(String(i)));
  // Texts 0 to 9 were pushed out by the later ones, leaving 10 to 59.
  expect(data.m_qBCData.Size()).toBe(50);
  expect(data.get_broadcast_data()?._str_msg).toBe('10');
  // Reading already took 10 out of the queue, so this drops 11 and the next read gives 12.
  data.remove_broadcast_data();
  expect(data.get_broadcast_data()?._str_msg).toBe('12');
});

// Station 5 is found only when friend rooms are wanted, stations 3 and 6 only when they are not.
// Mode 4 doesn't turn a room into a friend room.
test.each([
  [5, 0, true, true],
  [5, 0, false, false],
  [3, 0, false, true],
  [3, 4, true, false],
  [6, 4, false, true],
])('a room of station %i and mode %i, friend rooms wanted: %s', (station, mode, isFriendRoom, found) => {
  const data = new class_global_data();
  const room = { _int_game_id: 205, _int_station: station, _int_room_mode: mode };
  data._vector_room_data.push(fill(struct_room_data, room));
  expect(data.find_room_list(205, isFriendRoom)).toBe(found);
  expect(data.find_room_list(121, isFriendRoom)).toBe(false);
});

test("screens hear of the user's values each time, the gate only of a new place", () => {
  const data = new class_global_data();
  const hear = vi.fn();
  const before = gate.channel;
  const ReportPosition = vi.fn();
  // A copy with one method replaced leaves the real channel untouched.
  gate.channel = { ...before, ReportPosition };
  const names = [MSG_UPDATE_SELF_GOLD, MSG_UPDATE_SELF_POSITION];
  for (const name of names) NotificationCenter.addObserver(name, data, hear);
  data.set_self_gold(5);
  data.set_self_gold(5);
  data.set_self_position(205_001);
  data.set_self_position(205_001);
  for (const name of names) NotificationCenter.removeObserver(name, data);
  gate.channel = before;
  // Two values set twice give four notifications, but the repeated place is reported only once.
  expect([hear.mock.calls.length, ReportPosition.mock.calls.length]).toEqual([4, 1]);
});

test.each<[PlatformName, string]>([
  ['android', 'genDeviceID'],
  ['ios', 'get_udid'],
])('%s is asked for the serial of its device until it knows one', (platform, question) => {
  // The third serial would show up if the device were asked again after it had answered.
  const serials: unknown[] = [undefined, 'phone', 'another'];
  pretend(platform, { [question]: () => serials.shift() });
  const data = new class_global_data();
  expect([1, 2, 3].map(() => data.get_client_serial())).toEqual(['', 'phone', 'phone']);
  pretend('browser');
});

test('the share picture is made from the packaged one when it is missing', () => {
  const host = pretend('android', { getWxSharePath: (path: string) => `/card/${path}` });
  const data = new class_global_data();
  expect(data.share_pic_to_wx('1'), 'without any picture').toBe(false);
  host.files.set('assets/local/share.jpg', new Uint8Array());
  expect(data.share_pic_to_wx('1')).toBe(true);
  const path = '/card/download/share.jpg';
  // The path lookups are left out, so only the copy and the share that follows it are compared.
  expect(host.calls.filter(([method]) => method !== 'getWxSharePath')).toEqual([
    ['copyFile', 'assets/local/share.jpg', path],
    ['wxShareImg', path, '1'],
  ]);
  pretend('browser');
});
